/*
 * Turns presses on a genre or tab, and page changes in the pager, into a new last position, a new
 * place in the ref and analytics events. Each handler compares the ref with the requested place
 * and stops if nothing would change. The ref is written without waiting for a render, so a second
 * event that comes early is already compared with the new place.
 */
import { Analytics } from '#/analytics/Analytics';
import { Sentry } from '#/analytics/Sentry';
import { entryOf } from '#/base/entry-of';
import type { useLastGenreHomeNavigation } from '#/models/store-home/last-position';
import {
  type getCurrentGenreHomeNavigation,
  type GenreHomeNavigation,
  isUnknownId,
  type SubTab,
} from '#/models/store-home/navigation-record';
import { useNotifyRender } from '#/ui/screen/render-time';
import type { Entry } from '../header/EntryLabel';
import type { SubTabActionType } from '../pager/pager-props';
import { pickSubTab } from './selection';

/**
 * `useOpenEvents` ends the measurement under this same key once the new genre has rendered.
 */
export const GENRE_CHANGE_KEY = 'genre_home_change_genre';

interface Context {
  /** The user's current place. It is updated before the new selection has rendered. */
  analyticParamsRef: { current: { currentGenre: string; currentTab: string; currentSubTab: string } };
  last: ReturnType<typeof useLastGenreHomeNavigation>;
  navigation: GenreHomeNavigation;
  screenName: string;
  selection: ReturnType<typeof getCurrentGenreHomeNavigation>;
  subTabs: readonly SubTab[];
}

/** Returns the handlers for choosing a genre, tab or page of the store home. */
export function useSelectionChanges({
  analyticParamsRef,
  last,
  navigation,
  screenName,
  selection: { currentGenre, currentTab },
  subTabs,
}: Context) {
  const { notifyRenderStarted } = useNotifyRender();
  const log = (action: string, target: string, params: object) => Analytics.logEvent(screenName, action, target, { ...params });

  const onPressGenre = ({ title: genre }: Pick<Entry, 'title'>) => {
    const tabs = entryOf(navigation.tabMap, genre);
    const left = analyticParamsRef.current;
    if (!tabs || left.currentGenre === genre) return;
    notifyRenderStarted(GENRE_CHANGE_KEY);
    // Has to come first, because the tab and sub-tab are picked from the record that it returns.
    const next = last.updateLastGenreHomeTabBar(genre);
    const firstTab = tabs[0]!;
    const tab = entryOf(next.tabMap, genre) ?? firstTab.title;
    // If the saved tab is C but the genre now has only A and B, and nothing is saved or listed for
    // C, this gives the first sub-tab of A.
    const subTab = pickSubTab(navigation, next, genre, tab, firstTab.title);
    analyticParamsRef.current = { currentGenre: genre, currentSubTab: subTab, currentTab: tab };
    // The place that was left keeps its own names, such as `currentGenre`, so the event holds both
    // the old place and the new one.
    log('select', 'navigation_top', { subTab, tab, genre, ...left });
  };

  const onPressTab = ({ title: tab }: Entry, index: number) => {
    const left = analyticParamsRef.current;
    // After a genre press the ref already names the new genre, while this handler may still belong
    // to the old one's tabs. Such a press is ignored.
    if (left.currentGenre !== currentGenre || left.currentTab === tab) return;
    const next = last.updateLastGenreHomeTab(currentGenre, tab);
    const subTab = pickSubTab(navigation, next, currentGenre, tab);
    analyticParamsRef.current = { currentGenre, currentSubTab: subTab, currentTab: tab };
    log('select', 'tab', { subTab, ...left, genre: currentGenre, index, tab });
    // A tab change logs its own view. A genre change doesn't, since `useOpenEvents` logs one when
    // the current genre changes.
    log('view', '', { currentGenre, currentSubTab: subTab, currentTab: tab });
  };

  const onSubTabViewChanged = (index: number, actionType: SubTabActionType) => {
    const subTab = subTabs[index]?.title;
    if (subTab === undefined) return;
    if (isUnknownId(currentTab.id)) {
      Sentry.error(new Error(`onSubTabViewChanged 오류 (${subTab})`), {
        currentGenre,
        currentTab,
        lastTabMap: entryOf(last.lastGenreHomeNavigation?.tabMap, currentGenre),
        tabMap: navigation.tabMap[currentGenre],
      });
    }
    const left = analyticParamsRef.current;
    // Ignores late page changes in a genre or tab that the user has just left.
    if (left.currentGenre !== currentGenre || left.currentTab !== currentTab.title || left.currentSubTab === subTab) return;
    // Replaces the object instead of changing it, so `left` still names the previous page in the
    // event below.
    analyticParamsRef.current = { ...left, currentSubTab: subTab };
    const tab = currentTab.title;
    log('select', 'sub_tab', { actionType, ...left, genre: left.currentGenre, index, subTab, tab });
    log('view', '', { currentGenre: left.currentGenre, currentSubTab: subTab, currentTab: tab });
    last.updateLastGenreHomeTab(left.currentGenre, tab, subTab);
  };

  return { onPressGenre, onPressTab, onSubTabViewChanged };
}
