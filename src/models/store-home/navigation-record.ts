import type { NavigationNode } from '#/api/store-home-navigation';
import { entryOf } from '#/base/entry-of';
import { Genre, ViewLayout } from './genres';
import { FALLBACK_SKELETONS, SectionLayout } from './section-layouts';

type Id = string | number;

export interface SubTab {
  id: Id;
  title: string;
  resourceUrl: string | null;
  viewId: Id | null;
  viewLayout: string | null;
  sectionLayouts: { layout: string }[];
}

export interface GenreHomeNavigation {
  tabBar: { id: Id; key: string; title: string }[];
  /** Tabs by the genre's title. */
  tabMap: Record<string, { id: Id; title: string }[]>;
  /** Sub-tabs, keyed by `generateSubTabMapKey`. */
  subTabMap: Record<string, SubTab[]>;
  /** 1 if the header covers a cover carousel, otherwise 0. Keyed by `generateSubTabKey`. */
  subTabOverlayTransparencyMap: Record<string, 0 | 1>;
}

export interface LastGenreHomeNavigation {
  tabBar?: string;
  tabMap?: Record<string, string>;
  subTabMap?: Record<string, string | undefined>;
}

export const generateSubTabMapKey = (genre: string, tab: string): string => `${genre}-${tab}`;
export const generateSubTabKey = (subTab: string, tabId: Id): string => `${tabId}/${subTab}`;

const UNKNOWN = 'unknown';

/** Whether the server gave the entry no id. */
export const isUnknownId = (id: Id): boolean => String(id).startsWith(`${UNKNOWN}-`);

type Node = Omit<NavigationNode, 'children' | 'id'> & { children: Node[]; id: Id };

/** Gives entries without an id one from their place in the tree, since entries are told apart by id. */
const withIds = (nodes: NavigationNode['children'], above = UNKNOWN): Node[] =>
  (nodes ?? []).map((node, index) => {
    const place = `${above}-${index}`;
    return { ...node, children: withIds(node.children, place), id: node.id || place };
  });

const fillerOf = ({ id, title }: Node, viewLayout: string | null = null): Node => ({ children: [], id, title, viewLayout });
const childrenOf = ({ children }: Node, filler: () => Node) => (children.length ? children : [filler()]);

const NO_BUMP_BEFORE: (string | undefined)[] = [SectionLayout.QuickMenu, SectionLayout.ImageGradientBanner];

/** Whether a carousel at the top of a page needs a spacer below it. Some sections bring their own. */
export const needsBump = (first = '', second?: string): boolean => first.startsWith('TopCarousel') && !NO_BUMP_BEFORE.includes(second);

function toSubTab({ id, title, resourceUrl = null, viewId = null, viewLayout = null, sectionLayouts }: Node): SubTab {
  const [first, ...others] = sectionLayouts ?? FALLBACK_SKELETONS;
  const layouts = first === undefined ? [] : [first, ...(needsBump(first, others[0]) ? [`${first}Bump`] : []), ...others];
  return { id, title, resourceUrl, viewId, viewLayout, sectionLayouts: layouts.map(layout => ({ layout })) };
}

/**
 * Leaves out pages without an address, which would never load, and tabs and genres without pages. The `viewId` connects
 * the parts of a page: a missing one becomes a negative number, which the server never uses.
 */
function withPages({ children, ...genre }: Node, genreIndex: number): Node[] {
  const tabs = children.flatMap((tab, tabIndex) => {
    const pages = tab.children
      .filter(({ resourceUrl }) => resourceUrl)
      .map((page, index) => ({ ...page, viewId: Number(page.viewId) || -(1 + index + 100 * (tabIndex + 100 * genreIndex)) }));
    return pages.length ? [{ ...tab, children: pages }] : [];
  });
  // `Genre.Select` shows a website instead of pages.
  return tabs.length || genre.title === Genre.Select ? [{ ...genre, children: tabs }] : [];
}

/** Builds the store home's genres, tabs and sub-tabs from the server's tree. */
export function buildGenreHomeNavigation(data: { navigation: { children: NavigationNode[] } }): GenreHomeNavigation {
  const record: GenreHomeNavigation = { tabBar: [], tabMap: {}, subTabMap: {}, subTabOverlayTransparencyMap: {} };
  for (const genre of withIds(data.navigation.children).flatMap(withPages)) {
    record.tabBar.push({ id: genre.id, key: genre.title, title: genre.title });
    const tabs = childrenOf(genre, () => fillerOf(genre));
    record.tabMap[genre.title] = tabs.map(({ id, title }) => ({ id, title }));
    for (const tab of tabs) {
      const subTabs = childrenOf(tab, () => fillerOf(tab, ViewLayout.General));
      const key = generateSubTabMapKey(genre.title, tab.title);
      record.subTabMap[key] = [...(entryOf(record.subTabMap, key) ?? []), ...subTabs.map(toSubTab)];
      for (const { title, sectionLayouts } of subTabs) {
        const hasCover = sectionLayouts?.[0] === SectionLayout.TopCarouselCover;
        record.subTabOverlayTransparencyMap[generateSubTabKey(title, tab.id)] = hasCover ? 1 : 0;
      }
    }
  }
  return record;
}

/** Returns the user's last choice at each level of the store home, or the first entry if the server doesn't offer it. */
export function getCurrentGenreHomeNavigation(navigation: GenreHomeNavigation, last?: LastGenreHomeNavigation | null) {
  const isOffered = last?.tabBar !== undefined && Object.hasOwn(navigation.tabMap, last.tabBar);
  const currentGenre = isOffered ? last.tabBar! : navigation.tabBar[0]!.title;
  const tabs = navigation.tabMap[currentGenre]!;
  const currentTab = tabs.find(({ title }) => title === entryOf(last?.tabMap, currentGenre)) ?? tabs[0]!;
  const key = generateSubTabMapKey(currentGenre, currentTab.title);
  const subTabs = navigation.subTabMap[key]!;
  const currentSubTab = subTabs.find(({ title }) => title === entryOf(last?.subTabMap, key)) ?? subTabs[0]!;
  return { currentGenre, currentTab, currentSubTab, isLoaded: Boolean(last) };
}
