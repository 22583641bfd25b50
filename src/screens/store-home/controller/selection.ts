import { entryOf } from '#/base/entry-of';
import {
  type GenreHomeNavigation,
  generateSubTabKey,
  generateSubTabMapKey,
  type LastGenreHomeNavigation,
} from '#/models/store-home/navigation-record';

/** Returns the last used sub-tab of a tab, or else the first. `firstTab` replaces a tab that doesn't exist. */
export function pickSubTab(
  { subTabMap }: GenreHomeNavigation,
  last: LastGenreHomeNavigation,
  genre: string,
  tab: string,
  firstTab = tab,
): string {
  const key = generateSubTabMapKey(genre, tab);
  const firstOf = (subTabs: string) => entryOf(subTabMap, subTabs)?.[0]?.title;
  return entryOf(last.subTabMap, key) ?? firstOf(key) ?? firstOf(generateSubTabMapKey(genre, firstTab)) ?? 'unknown';
}

/** Whether a page begins with a cover, so that the header starts transparent over it. */
export const isOverCover = ({ subTabOverlayTransparencyMap }: GenreHomeNavigation, subTab: string, tabId: string | number): boolean =>
  entryOf(subTabOverlayTransparencyMap, generateSubTabKey(subTab, tabId)) === 1;

export interface StoreHomeLink {
  genre?: string;
  tab?: string;
  subTab?: string;
}

/** Finds the page that a link names. The first entry replaces unknown names. */
export function resolveLink({ subTabMap, tabBar, tabMap }: GenreHomeNavigation, link: StoreHomeLink) {
  const genre = tabBar.find(({ title }) => title === link.genre)?.title ?? tabBar[0]!.title;
  const tabs = tabMap[genre]!;
  const tab = (tabs.find(({ title }) => title === link.tab) ?? tabs[0]!).title;
  const subTabs = subTabMap[generateSubTabMapKey(genre, tab)]!;
  const index = Math.max(
    0,
    subTabs.findIndex(({ title }) => title === link.subTab),
  );
  return { genre, index, subTab: subTabs[index]!.title, tab };
}
