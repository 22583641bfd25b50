/*
 * Turns the raw items of a store-home section into the typed items that its layout draws.
 * `buildSectionItems` finds the layout's entry in `CONVERSIONS`, cuts the items to the entry's
 * limit, flattens each one and runs the entry's reader over them. The readers are built from small
 * field readers, where `optional` and `orElse` mark what an item can do without. Books go through
 * `convertStoreHomeBook`, so every layout applies the same rule for showing a book or its series.
 */
import { flag, key, list, number, oneOf, optional, orElse, type Reader, record, text, withAny } from '#/api/readers';
import { coverSize, type ResourceBook, resourceBook } from '#/api/resource-book';
import type { ViewResourceItem } from '#/api/store-home-views';
import { entryOf } from '#/base/entry-of';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { getIsProduct } from './category-tables';
import { SectionItemLayout, SectionLayout } from './section-layouts';

/** Target of a press on an item that doesn't open a book. */
export interface LandingItem {
  id: number;
  title: string;
  landingUrl?: string | null;
  /** Layout of the app's own list that opens instead of `landingUrl`. */
  resourceLayout?: string | null;
  resourceUrl?: string | null;
}

/** A slide of a cover or banner carousel at the top of a page. */
export interface CarouselItem extends LandingItem {
  /**
   * Can be empty, since `toBanner` puts an empty text in place of a missing picture.
   */
  mainImageUrl: string;
  gradationColor?: string | null;
  hookingSentence?: string | null;
  badges?: { badgeType: string; badgeUrl: string }[] | null;
  copyrights: string[];
}

export interface SelectionCarouselItem extends LandingItem {
  book: MagicBook;
  bgColor?: string | null;
  bgImageUrl?: string | null;
  /** Shown instead of the book's own cover. */
  mainImageUrl?: string | null;
  hookingSentence?: string | null;
  copyrights: string[];
  /**
   * Taken from the item itself, not from its contents, by `buildSectionItems`.
   */
  layout?: SectionItemLayout;
}

/** A book with its own artwork. Only one of the pictures in `setContents` is shown. */
export interface ArtworkItem {
  book: MagicBook;
  setContents: { mainImageUrl: string; gradationColor?: string | null; hookingSentence?: string | null; subSentence?: string | null }[];
  titleImageUrl?: string | null;
  isUpdated?: boolean;
  /**
   * One text with a line for each credit, unlike the arrays of the other items.
   */
  copyrights: string;
}

export interface KeywordItem {
  name: string;
  resourceUrl: string;
  tagId: number;
}

export interface QuickMenuItem extends LandingItem {
  mainImageUrl: { light: string; dark?: string };
}

export interface EventItem extends LandingItem {
  mainImageUrl: string;
  bgColor?: string | null;
  copyrights?: string[] | null;
}

export interface OnePickItem {
  id: number;
  contents: {
    bookId: string;
    title: string;
    author: { name: string };
    description: string;
    tags: string[];
    ratingScore: number;
    ratingCount: number;
    cover: { xxlarge: string };
    isAdultOnly: boolean;
    originalCoverSize?: { height: number; width: number };
    event?: { title: string; landingUrl?: string } | null;
  };
}

/**
 * Layouts whose items have a shape of their own. An addition here also demands an entry in
 * `CONVERSIONS`.
 */
interface ItemsByLayout {
  TopCarouselCover: CarouselItem;
  TopCarouselBanner: CarouselItem;
  SelectionCarousel: SelectionCarouselItem;
  SelectionOriginal: ArtworkItem;
  SelectionCover: ArtworkItem;
  SelectionMultiline: { book: MagicBook };
  Keyword: KeywordItem;
  QuickMenu: QuickMenuItem;
  EventHorizontal: EventItem;
  EventVertical: EventItem;
  OnePick: OnePickItem;
}

/**
 * Layouts whose items are reduced to the book itself. `SelectionMultiline` isn't among them, as it
 * keeps the book inside an object.
 */
type BookRow =
  | 'AiRecommendation'
  | 'Bestseller'
  | 'NewRelease'
  | 'PreExclusive'
  | 'ReadingBook'
  | 'Selection'
  | 'SelectionHookingSentence'
  | 'TopCarouselBook';

/**
 * Picks the item type from the layout's name: 'Keyword' gives `KeywordItem[]`, 'Selection' gives
 * `MagicBook[]`, and a name in neither group gives `never[]`. A layout typed as plain `string`
 * also gives `never[]`, so callers need the literal type to use the items.
 */
export type SectionItems<Layout extends string> = Layout extends keyof ItemsByLayout
  ? ItemsByLayout[Layout][]
  : Layout extends BookRow
    ? MagicBook[]
    : never[];

/** Maximum number of items in a horizontal row, for layouts with a limit. */
const GENRE_HOME_HORIZONTAL_LIST_LENGTH = 20;

/** Converts a store-home book, which is shown as itself or as its series. */
const convertStoreHomeBook = (book: ResourceBook): MagicBook => convertResourceBookToMagicBook({ book, isProduct: getIsProduct({ book }) });

/**
 * For items whose books are already typed: it converts them without running a reader.
 */
export const convertStoreHomeBooks = (items: readonly { book: ResourceBook }[]): MagicBook[] =>
  items.map(({ book }) => convertStoreHomeBook(book));

/**
 * Reads and converts in one step. An unreadable book stays undefined, so the conversion never gets
 * one.
 */
const storeHomeBook: Reader<MagicBook> = value => {
  const book = resourceBook(value);
  return book && convertStoreHomeBook(book);
};

const bookContents = record<{ book: MagicBook }>({ book: storeHomeBook });
const toBook: Reader<MagicBook> = value => bookContents(value)?.book;

const hookingSentence = record<{ hookingSentence?: string }>({ hookingSentence: optional(text) });
/**
 * Reads the same value twice, once for the book and once for the sentence. `||` makes an empty
 * sentence fall back to the book's own title, just like a missing one. The spread leaves the
 * converted book itself unchanged.
 */
const toHookedBook: Reader<MagicBook> = value => {
  const book = toBook(value);
  return book && { ...book, displayTitle: hookingSentence(value)?.hookingSentence || book.displayTitle };
};

/**
 * Fields shared by the items that extend `LandingItem`. The title has a fallback, but the id has
 * none.
 */
const landing = {
  id: number,
  landingUrl: optional(text),
  resourceLayout: optional(text),
  resourceUrl: optional(text),
  title: orElse(text, ''),
};

/**
 * Keeps the first `most` credits: with `credits(3)`, five become three. If the list can't be read,
 * the result is undefined and not an empty array.
 */
const credits =
  (most: number): Reader<string[]> =>
  value =>
    list(key)(value)?.slice(0, most);

const toBanner = withAny(
  ['mainImageUrl', 'title'],
  record<CarouselItem>({
    ...landing,
    badges: optional(list(record<{ badgeType: string; badgeUrl: string }>({ badgeType: orElse(text, ''), badgeUrl: key }))),
    copyrights: credits(3),
    gradationColor: optional(text),
    hookingSentence: optional(text),
    mainImageUrl: orElse(text, ''),
  }),
);

const coverPictures = record<{ mobileMainImageUrl?: string; pcMainImageUrl?: string; zelkanImageUrl?: string }>({
  mobileMainImageUrl: optional(key),
  pcMainImageUrl: optional(key),
  zelkanImageUrl: optional(key),
});
/**
 * Chooses the picture before the common banner reader runs: `zelkanImageUrl` if there is one,
 * otherwise `mobileMainImageUrl`. The destructuring keeps the three source fields out of the
 * result, and `pcMainImageUrl` is never used as the picture. With neither picture, `toBanner` gets
 * an undefined `mainImageUrl`.
 */
const toCover: Reader<CarouselItem> = value => {
  const { mobileMainImageUrl, pcMainImageUrl: _, zelkanImageUrl, ...others } = coverPictures(value) ?? {};
  return toBanner({ ...others, mainImageUrl: zelkanImageUrl ?? mobileMainImageUrl });
};

const toSelectionCarouselItem = record<SelectionCarouselItem>({
  ...landing,
  bgColor: optional(text),
  bgImageUrl: optional(text),
  book: storeHomeBook,
  copyrights: credits(2),
  hookingSentence: optional(text),
  layout: optional(oneOf(SectionItemLayout)),
  mainImageUrl: optional(text),
});

const toArtwork = record<ArtworkItem>({
  book: storeHomeBook,
  copyrights: value => list(key)(value)?.join('\n'),
  isUpdated: optional(flag),
  setContents: list(
    record<ArtworkItem['setContents'][number]>({
      gradationColor: optional(text),
      hookingSentence: optional(text),
      mainImageUrl: key,
      subSentence: optional(text),
    }),
  ),
  titleImageUrl: optional(text),
});

const toEvent = record<EventItem>({
  ...landing,
  bgColor: optional(text),
  copyrights: optional(list(key)),
  mainImageUrl: orElse(text, ''),
});

/**
 * Has two fallbacks: an empty `light` address within a readable picture object, and a whole `{
 * light: '' }` if the object itself can't be read.
 */
const toQuickMenuItem = record<QuickMenuItem>({
  ...landing,
  mainImageUrl: orElse(record<QuickMenuItem['mainImageUrl']>({ dark: optional(key), light: orElse(text, '') }), { light: '' }),
});

/**
 * Only `bookId` and `tags` have neither a fallback nor `optional`. A missing rating becomes 0, so
 * 0 can also mean that none was sent.
 */
const pick = record<OnePickItem['contents']>({
  author: orElse(record<{ name: string }>({ name: text }), { name: '' }),
  bookId: key,
  cover: orElse(record<{ xxlarge: string }>({ xxlarge: text }), { xxlarge: '' }),
  description: orElse(text, ''),
  event: optional(record<NonNullable<OnePickItem['contents']['event']>>({ landingUrl: optional(key), title: key })),
  isAdultOnly: orElse(flag, false),
  originalCoverSize: optional(coverSize),
  ratingCount: orElse(number, 0),
  ratingScore: orElse(number, 0),
  tags: list(key),
  title: orElse(text, ''),
});
/**
 * The id lies beside the contents after flattening, so it is read from the raw value. Picks
 * without a numeric id all get 0, which makes the id unfit as a unique key.
 */
const toOnePick: Reader<OnePickItem> = value => {
  const contents = pick(value);
  return contents && { contents, id: number(Object(value).id) ?? 0 };
};

const toKeyword = record<KeywordItem>({ name: key, resourceUrl: key, tagId: orElse(number, 0) });

/**
 * Both helpers pair a reader with its limit: 20 items here, no limit in `all`.
 */
const firstOnes = <Item>(convert: Reader<Item>) => ({ convert, most: GENRE_HOME_HORIZONTAL_LIST_LENGTH });
const all = <Item>(convert: Reader<Item>) => ({ convert, most: Infinity });

/** Demands an entry for each layout with items, since a section without one stays empty. */
type Conversions = { readonly [Layout in keyof ItemsByLayout | BookRow]: { convert: Reader<SectionItems<Layout>[number]>; most: number } };

/**
 * The limit belongs to the layout, not to the reader: `toBook` is cut to 20 for `NewRelease` but
 * not for `Bestseller`.
 */
const CONVERSIONS: Conversions = {
  [SectionLayout.AiRecommendation]: firstOnes(toBook),
  [SectionLayout.Bestseller]: all(toBook),
  [SectionLayout.EventHorizontal]: all(toEvent),
  [SectionLayout.EventVertical]: all(toEvent),
  [SectionLayout.Keyword]: all(toKeyword),
  [SectionLayout.NewRelease]: firstOnes(toBook),
  [SectionLayout.OnePick]: all(toOnePick),
  [SectionLayout.PreExclusive]: firstOnes(toBook),
  [SectionLayout.QuickMenu]: all(toQuickMenuItem),
  [SectionLayout.ReadingBook]: all(toBook),
  [SectionLayout.Selection]: firstOnes(toBook),
  [SectionLayout.SelectionCarousel]: all(toSelectionCarouselItem),
  [SectionLayout.SelectionCover]: all(toArtwork),
  [SectionLayout.SelectionHookingSentence]: firstOnes(toHookedBook),
  [SectionLayout.SelectionMultiline]: all(bookContents),
  [SectionLayout.SelectionOriginal]: all(toArtwork),
  [SectionLayout.TopCarouselBanner]: all(toBanner),
  [SectionLayout.TopCarouselBook]: all(toHookedBook),
  [SectionLayout.TopCarouselCover]: all(toCover),
};

/**
 * Lets `getFilling` tell a section that lacks its items from one that never has any, such as the
 * footer, which counts as full.
 */
export const showsItems = (layout: string): boolean => entryOf(CONVERSIONS, layout) !== undefined;

/** Returns a section's items in the server's order, or none for a layout without items. */
export function buildSectionItems<Layout extends string>(layout: Layout, items: readonly ViewResourceItem[]): SectionItems<Layout> {
  // The annotation widens the entry's type, since the compiler can't match a generic `Layout` to
  // one reader. The casts below rest on `Conversions`, which ties each layout to its item type.
  const conversion: { convert: Reader<unknown>; most: number } | undefined = entryOf(CONVERSIONS, layout);
  if (!conversion) return [] as SectionItems<Layout>;
  // Analytics gets every field of an item, and only these items have a layout of their own.
  const hasOwnLayout = layout === SectionLayout.SelectionCarousel;
  // The cut comes before the conversion: of 25 items in a limited row the reader sees the first
  // 20, and one that it can't read isn't replaced by the 21st. `id` follows the spread, so the
  // item's own id wins over an `id` in its contents.
  const flat = items.slice(0, conversion.most).map(item => ({
    ...item.contents,
    id: item.id,
    ...(hasOwnLayout && { layout: item.layout }),
  }));
  return list(conversion.convert)(flat) as SectionItems<Layout>;
}
