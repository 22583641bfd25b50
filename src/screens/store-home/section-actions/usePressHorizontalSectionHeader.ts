/*
 * Decides what opens when a section's header is pressed. A group section opens its own list screen
 * with the groups it already holds; other sections need a resource address, which is either a
 * deeplink to open or the source for a list screen chosen by layout. For some deeplinks, an event
 * naming the linked sub-tab is sent first.
 */
import { useNavigation } from '@react-navigation/native';
import { isDeeplink, resolveDeeplink } from '#/addresses/deeplinks';
import { parseUrl } from '#/addresses/urls';
import type { SectionGroup } from '#/api/store-home-views';
import { entryOf } from '#/base/entry-of';
import { RouteName } from '#/base/route-names';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { push } from '#/context/navigate';
import { useLoadNavigation } from '#/context/store-home/useLoadNavigation';
import { openOutside } from '#/links/open-outside';
import { type GenreHomeNavigation, generateSubTabMapKey } from '#/models/store-home/navigation-record';
import { SectionLayout } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';

/**
 * Layouts that are not listed here open `GenreHomeVerticalBookList`.
 */
const LISTS = {
  [SectionLayout.Bestseller]: RouteName.GenreHomeRankingList,
  [SectionLayout.ReadingBook]: RouteName.GenreHomeRankingList,
  [SectionLayout.OnePick]: RouteName.GenreHomeVerticalOnePickList,
} as const;

/**
 * Checked only if the section's address is a deeplink.
 */
const LISTS_UNDER_TABS: readonly string[] = [SectionLayout.Bestseller, SectionLayout.NewRelease];

/** Finds the view id of the sub-tab that a store-home link names by title, or returns an empty string. */
function findLinkedViewId(navigation: GenreHomeNavigation | null, link: string): string {
  try {
    // The path `/a/b/c` splits into an empty string, `a`, `b` and `c`, so the first element is
    // skipped. Decoding after the split keeps an encoded slash inside a title from adding a part.
    const [, genre = '', tab = '', subTab = ''] = parseUrl(link).pathname.split('/').map(decodeURIComponent);
    const subTabs = entryOf(navigation?.subTabMap, generateSubTabMapKey(genre, tab));
    return String(subTabs?.find(({ title }) => title === subTab)?.viewId ?? '');
  } catch {
    // `decodeURIComponent` throws on a malformed escape. A bad link must not stop the press, so it
    // counts as naming no sub-tab.
    return '';
  }
}

/** Opens the whole list behind a section's header. */
export function usePressHorizontalSectionHeader() {
  const navigation = useNavigation();
  const { data: storeHome } = useLoadNavigation();

  return (section: GenreHomeSection, group?: SectionGroup): void => {
    if (section.layout === SectionLayout.Group) {
      const { contentsTitle = '', groups, layout } = section;
      // A header pressed without a chosen group opens the first one. If `groups` is empty, nothing
      // opens.
      const currentActiveGroup = group ?? groups[0];
      if (currentActiveGroup)
        push(navigation, RouteName.GenreHomeGroupVerticalSlotList, { contentsTitle, currentActiveGroup, groups, layout });
      return;
    }
    const { layout, title } = section;
    // Not every section type has this property, hence the `in` check. A missing or empty address
    // makes the press do nothing.
    const resourceUrl = 'moreDetailsResourceUrl' in section && section.moreDetailsResourceUrl;
    if (!resourceUrl) return;
    if (isDeeplink(resourceUrl)) {
      // The list is a section of the store home. The event resets the tab selected in it.
      if (LISTS_UNDER_TABS.includes(layout)) {
        // Until the navigation data has loaded, no sub-tab can be found and the event carries an
        // empty string.
        ScreenBridge.emitGenreHomeVerticalScrollWithOptionedTabChanged(findLinkedViewId(storeHome, resourceUrl));
      }
      return void openOutside(resolveDeeplink(resourceUrl));
    }
    const list = entryOf(LISTS, layout) ?? RouteName.GenreHomeVerticalBookList;
    push(navigation, list, { layout, resourceUrl, title });
  };
}
