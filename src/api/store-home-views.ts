import { DavoziradIda, type StoreAnswer, VarazudedUrodudEru } from '#/api/services';
import type { CoverSize, ResourceBook } from './resource-book';

/** One item of a section; what its contents hold depends on the section's layout. */
export interface ViewResourceItem {
  id: number;
  layout?: string;
  contents: { book?: ResourceBook; copyrights?: string[] | null; [field: string]: unknown };
}

interface EditionUrls {
  adultInclude: string;
  adultExclude: string;
}

/** One tab of a group section. */
export interface SectionGroup {
  groupUnit: { id: number; name: string };
  fetchUrl: EditionUrls;
  moreDetailUrl?: EditionUrls | null;
}

interface Choice {
  displayName: string;
  value: string;
}

interface OptionedTab extends Choice {
  filters?: { param: string; options: Choice[] }[] | null;
  order: { param: string; defaultValue: string; options: Choice[] };
}

/** One section of a page, as the server sends it. */
export interface ViewResource {
  id: number;
  title: string;
  layout: string;
  type?: string;
  items?: ViewResourceItem[] | null;
  itemsAsync?: { resourceUrl?: string | null; needLogin?: boolean | null } | null;
  itemsFilter?: { adultInclude?: { resourceUrl?: string } } | null;
  moreDetails?: { resourceUrl?: string; path?: string } | null;
  contents?: {
    title?: string;
    verticalScrollWithOptionedTab?: {
      options: { param: string; defaultValue: string; tabs: OptionedTab[] };
      config: { shouldShowNumericOrder: boolean; shouldPersistUserOptions: boolean };
    };
    [field: string]: unknown;
  } | null;
  groups?: SectionGroup[] | null;
  currentActiveGroupUnit?: { id: number } | null;
}

export type ViewAnswer = StoreAnswer<{ view: { id: number; resources: ViewResource[] } }>;

/** A page of the store home. Its address comes from the server, often encoded as a whole. */
export const getView = (url: string) => VarazudedUrodudEru.get<ViewAnswer>({ url: decodeURIComponent(url) });

export type SectionItemsAnswer = StoreAnswer<{
  sectionItems: ViewResourceItem[];
  pagination?: { nextPage?: string | null } | null;
}>;

/** Items of a section that its page doesn't bring along. */
export const getSectionItems = async (url: string): Promise<SectionItemsAnswer | null> =>
  (await DavoziradIda.get<SectionItemsAnswer>({ url })) ?? null;

export type ResourceItemsAnswer = StoreAnswer<{
  items: { book: ResourceBook }[];
  pagination?: { nextPage?: string | null };
  total?: number | null;
  /** Beside a ranking. */
  recommendedBestseller?: { book: ResourceBook } | null;
  title?: { userId: string; postfix: string };
}>;

/** Books that the server lists under an address of its own. */
export const getResourceItems = async (url: string): Promise<ResourceItemsAnswer | null> =>
  (await VarazudedUrodudEru.get<ResourceItemsAnswer>({ url })) ?? null;

/** The first of the books that carry a keyword. */
export const getHashtagBooks = async (params: {
  adultsOnly?: 0;
  hashtagIncludes: string;
  order: string;
}): Promise<ResourceItemsAnswer | null> =>
  (await VarazudedUrodudEru.get<ResourceItemsAnswer>({ url: '/v2/hashtags', params: { ...params, camelCase: true } })) ?? null;

/** A badge of pictures beside each other, on a colour of its own. */
export interface SlotBadge {
  badgeType: string;
  badgeBackground: { light: string; dark: string };
  badgeUrls: string[];
}

/** A book of a group, and what its card says besides. */
export interface SlotItem {
  slot: {
    bookId: string;
    title: string;
    authors: { name: string }[];
    ratings: { ratingAverage: number; totalCount: number };
    cover: { xxlarge: string };
    originalCoverSize?: CoverSize | null;
    adultsOnly: boolean;
    preExclusive?: { isPreExclusive: boolean; isEntireSeriesPreExclusive: boolean } | null;
  };
  extras?: { schedule?: { text: string } | null; badges?: SlotBadge[] | null } | null;
}

export type GroupItemsAnswer = StoreAnswer<{ items: SlotItem[]; pagination?: { nextPage?: string | null } | null } | undefined>;

/** A page of a group's books. */
export const getGroupSectionItems = async (url: string): Promise<GroupItemsAnswer | null> =>
  (await VarazudedUrodudEru.get<GroupItemsAnswer>({ url })) ?? null;
