/*
 * Requests the pages of the store home and turns the server's answers into typed data. A page
 * arrives through `getView` as a list of sections, and a section may carry its items or only the
 * addresses from which to request them. Those addresses lead to `getSectionItems`,
 * `getResourceItems` or `getGroupSectionItems`, which differ in the shape of the items they read.
 * The readers are built from small ones to large ones, so each constant must stay below those it
 * uses. Decorative fields get defaults, while fields without which an item can't be used have
 * none.
 */
import { evenIfMissing, flag, key, list, number, optional, orElse, orField, record, some, text } from '#/api/readers';
import { DavoziradIda, type StoreAnswer, storeAnswer, VarazudedUrodudEru } from '#/api/services';
import { author, coverSize, type CoverSize, type ResourceBook, resourceBook } from './resource-book';

/** One item of a section; what its contents hold depends on the section's layout. */
export interface ViewResourceItem {
  /**
   * Falls back to 0, so several items may share this number and it can't serve as a unique key by
   * itself.
   */
  id: number;
  layout?: string;
  /**
   * The reader checks only that this is a record. Code that knows the layout must read the fields
   * with a reader of its own, such as `bookItem`.
   */
  contents: object;
}

/**
 * Addresses of the same list with and without adult titles. After reading, `adultExclude` is an
 * empty string if the server sent none, so check it before a request.
 */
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

/**
 * A tab is itself a choice, with a name and a value, and brings the filters and orders that apply
 * while it is selected. Each `param` names the query parameter that takes the `value` of the
 * chosen option.
 */
interface OptionedTab extends Choice {
  filters?: { param: string; options: Choice[] }[] | null;
  order: { param: string; defaultValue: string; options: Choice[] };
}

interface TabOptions {
  options: { param: string; defaultValue: string; tabs: OptionedTab[] };
  config: { shouldShowNumericOrder: boolean; shouldPersistUserOptions: boolean };
}

/** One section of a page, as the server sends it. */
export interface ViewResource {
  id: number;
  title: string;
  layout: string;
  type?: string;
  items?: ViewResourceItem[] | null;
  /**
   * Stands in for `items` when the section is loaded on its own; `needLogin` may be missing, which
   * is not the same as false to a strict comparison.
   */
  itemsAsync?: { resourceUrl?: string | null; needLogin?: boolean | null } | null;
  itemsFilter?: { adultInclude?: { resourceUrl?: string } } | null;
  moreDetails?: { resourceUrl?: string; path?: string } | null;
  contents?: {
    title?: string;
    verticalScrollWithOptionedTab?: TabOptions;
    defaultFilter?: string;
    isLogoVisible?: boolean;
    /** This field and the next four belong to a banner that fades into a colour. */
    landingPath?: string;
    bannerBgColor?: string;
    bannerImageUrl?: string;
    buttonArrowColor?: string;
    buttonBgColor?: string;
  } | null;
  groups?: SectionGroup[] | null;
  currentActiveGroupUnit?: { id: number } | null;
}

const pagination = record<{ nextPage?: string | null }>({ nextPage: optional(key) });
// The list without adult titles can replace a missing full list, but never the other way round.
const editionUrls = orField('adultInclude', 'adultExclude', record<EditionUrls>({ adultExclude: orElse(text, ''), adultInclude: key }));
/**
 * `value` is read with `text` and not with `key`, as the two readers accept different strings;
 * `displayName` uses the stricter-looking counterpart also used for names and addresses elsewhere.
 */
const choice = record<Choice>({ displayName: key, value: text });

const optionedTab = record<OptionedTab>({
  displayName: key,
  filters: optional(list(record<{ param: string; options: Choice[] }>({ options: list(choice), param: key }))),
  // A tab without orders is unusable, since its books are requested by order.
  order: record<OptionedTab['order']>({ defaultValue: orElse(text, ''), options: some(choice), param: key }),
  value: text,
});

/**
 * The defaults stand at two levels: a config with one missing flag keeps the other flag, and a
 * missing config gives both as false. The inner defaults alone wouldn't help if the whole record
 * were absent.
 */
const tabOptions = record<TabOptions>({
  config: orElse(
    record<TabOptions['config']>({ shouldPersistUserOptions: orElse(flag, false), shouldShowNumericOrder: orElse(flag, false) }),
    { shouldPersistUserOptions: false, shouldShowNumericOrder: false },
  ),
  options: record<TabOptions['options']>({ defaultValue: orElse(text, ''), param: key, tabs: some(optionedTab) }),
});

/**
 * The empty record demands an object for `contents` without naming its fields, because they vary
 * with the layout.
 */
const viewResourceItem = record<ViewResourceItem>({ contents: record({}), id: orElse(number, 0), layout: optional(text) });

/**
 * `layout` is the one field here without a fallback, since it decides how the section is shown. A
 * section without a title still passes, with an empty string.
 */
const viewResource = record<ViewResource>({
  contents: optional(
    record<NonNullable<ViewResource['contents']>>({
      bannerBgColor: optional(text),
      bannerImageUrl: optional(text),
      buttonArrowColor: optional(text),
      buttonBgColor: optional(text),
      defaultFilter: optional(text),
      isLogoVisible: optional(flag),
      landingPath: optional(text),
      title: optional(text),
      verticalScrollWithOptionedTab: optional(tabOptions),
    }),
  ),
  currentActiveGroupUnit: optional(record<{ id: number }>({ id: number })),
  groups: optional(
    list(
      record<SectionGroup>({
        fetchUrl: editionUrls,
        groupUnit: record<SectionGroup['groupUnit']>({ id: number, name: key }),
        moreDetailUrl: optional(editionUrls),
      }),
    ),
  ),
  id: orElse(number, 0),
  items: optional(list(viewResourceItem)),
  itemsAsync: optional(record<NonNullable<ViewResource['itemsAsync']>>({ needLogin: optional(flag), resourceUrl: optional(key) })),
  itemsFilter: optional(
    record<NonNullable<ViewResource['itemsFilter']>>({
      adultInclude: optional(record<{ resourceUrl?: string }>({ resourceUrl: optional(key) })),
    }),
  ),
  layout: key,
  moreDetails: optional(record<NonNullable<ViewResource['moreDetails']>>({ path: optional(key), resourceUrl: optional(key) })),
  title: orElse(text, ''),
  type: optional(text),
});

/** Replaces a missing page id, since 0 means that the page hasn't loaded yet. */
const UNNUMBERED = -1;

/**
 * After reading, `id` is never 0: an id of 12 stays 12, while 0 becomes -1 through the `||` in the
 * reader below.
 */
type View = { view: { id: number; resources: ViewResource[] } };
export type ViewAnswer = StoreAnswer<View>;
const viewAnswer = storeAnswer(
  record<View>({ view: record<View['view']>({ id: value => number(value) || UNNUMBERED, resources: some(viewResource) }) }),
);

/** The address comes from the server, often percent-encoded as a whole. */
export const getView = (url: string) => VarazudedUrodudEru.get({ url: decodeURIComponent(url), read: viewAnswer });

/**
 * The same item type as in a page, so items that come later can take the place of those that a
 * section left out.
 */
type SectionItems = { sectionItems: ViewResourceItem[]; pagination?: { nextPage?: string | null } | null };
export type SectionItemsAnswer = StoreAnswer<SectionItems>;
/**
 * `nextPage` can be absent at two levels, without a `pagination` record or inside it, and callers
 * have to handle both.
 */
const sectionItems = storeAnswer(record<SectionItems>({ pagination: optional(pagination), sectionItems: list(viewResourceItem) }));

/** Returns the items of a section whose page comes without them. */
export const getSectionItems = (url: string) => DavoziradIda.get({ url, read: sectionItems });

export type BookItem = { book: ResourceBook };
/**
 * Exported on its own as well, so that the loosely read `contents` of a section item can be
 * checked as a book.
 */
export const bookItem = record<BookItem>({ book: resourceBook });

interface ResourceItems {
  items: BookItem[];
  pagination?: { nextPage?: string | null };
  total?: number | null;
  recommendedBestseller?: BookItem | null;
  title?: { userId: string; postfix: string };
}
export type ResourceItemsAnswer = StoreAnswer<ResourceItems>;
/**
 * `evenIfMissing` lets the record reader run although the answer has no `data`, so the defaults of
 * its fields can apply. The outer `storeAnswer` still turns a refusal into null before that
 * happens.
 */
export const resourceItems = storeAnswer(
  evenIfMissing(
    record<ResourceItems>({
      items: list(bookItem),
      pagination: optional(pagination),
      recommendedBestseller: optional(bookItem),
      title: optional(record<NonNullable<ResourceItems['title']>>({ postfix: text, userId: text })),
      total: optional(number),
    }),
  ),
);

/**
 * The address is used as it comes, without the decoding that `getView` does, and no params are
 * added to it.
 */
export const getResourceItems = (url: string) => VarazudedUrodudEru.get({ url, read: resourceItems });

/** Returns the first page of books with a keyword. */
export const getHashtagBooks = (params: { adultsOnly?: 0; hashtagIncludes: string; order: string }) =>
  VarazudedUrodudEru.get({ url: '/v2/hashtags', params: { ...params, camelCase: true }, read: resourceItems });

/** A badge made of several pictures in a row. */
export interface SlotBadge {
  badgeType: string;
  badgeBackground: { light: string; dark: string };
  badgeUrls: string[];
}

/** A book of a group, with extra facts for its card. */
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

/**
 * A missing colour becomes transparent, so the pictures of a badge can still be shown without a
 * background.
 */
const colour = orElse(key, 'transparent');

/**
 * Only `bookId` and the authors are read without a fallback or `optional` in `slot`. A missing
 * cover, rating or title becomes an empty or zero value, so one incomplete fact doesn't cost the
 * whole card. Zero ratings can therefore mean that none were sent, not just that nobody has rated
 * the book.
 */
const slotItem = record<SlotItem>({
  extras: optional(
    record<NonNullable<SlotItem['extras']>>({
      badges: optional(
        list(
          record<SlotBadge>({
            badgeBackground: evenIfMissing(record<SlotBadge['badgeBackground']>({ dark: colour, light: colour })),
            badgeType: text,
            badgeUrls: some(key),
          }),
        ),
      ),
      schedule: optional(record<{ text: string }>({ text })),
    }),
  ),
  slot: record<SlotItem['slot']>({
    adultsOnly: orElse(flag, false),
    authors: list(author),
    bookId: key,
    cover: orElse(record<{ xxlarge: string }>({ xxlarge: text }), { xxlarge: '' }),
    originalCoverSize: optional(coverSize),
    preExclusive: optional(
      record<NonNullable<SlotItem['slot']['preExclusive']>>({
        isEntireSeriesPreExclusive: orElse(flag, false),
        isPreExclusive: orElse(flag, false),
      }),
    ),
    ratings: orElse(record<SlotItem['slot']['ratings']>({ ratingAverage: number, totalCount: number }), {
      ratingAverage: 0,
      totalCount: 0,
    }),
    title: orElse(text, ''),
  }),
});

type GroupItems = { items: SlotItem[]; pagination?: { nextPage?: string | null } | null };
export type GroupItemsAnswer = StoreAnswer<GroupItems>;
/**
 * Shares the `pagination` reader with the other lists, but its items hold a `slot` where those
 * hold a `book`, so the two answers aren't interchangeable.
 */
const groupItems = storeAnswer(record<GroupItems>({ items: list(slotItem), pagination: optional(pagination) }));

export const getGroupSectionItems = (url: string) => VarazudedUrodudEru.get({ url, read: groupItems });
