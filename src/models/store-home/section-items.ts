import type { ResourceBook } from '#/api/resource-book';
import type { ViewResourceItem } from '#/api/store-home-views';
import { entryOf } from '#/base/lists-and-records';
import { convertAll, convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { getIsProduct } from './category-tables';
import { type SectionItemLayout, SectionLayout } from './section-layouts';

/** What a press on an item opens, besides a book. */
export interface LandingItem {
  id: number;
  title: string;
  landingUrl?: string | null;
  /** A list of the app that stands for the address. */
  resourceLayout?: string | null;
  resourceUrl?: string | null;
}

/** A slide of a cover or banner carousel at the top of a page. */
export interface CarouselItem extends LandingItem {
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
  /** Without it the book's own cover is shown. */
  mainImageUrl?: string | null;
  hookingSentence?: string | null;
  copyrights: string[];
  layout?: SectionItemLayout;
}

/** A book with pictures made for it, of which one is shown. */
export interface ArtworkItem {
  book: MagicBook;
  setContents: { mainImageUrl: string; gradationColor?: string | null; hookingSentence?: string | null; subSentence?: string | null }[];
  titleImageUrl?: string | null;
  isUpdated?: boolean;
  copyrights: string;
}

export interface KeywordItem {
  name: string;
  resourceUrl: string;
  tagId: number;
}

export interface QuickMenuItem extends LandingItem {
  mainImageUrl: { light: string; dark: string };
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
    event?: { title: string; landingUrl: string } | null;
  };
}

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

type BookRow =
  | 'AiRecommendation'
  | 'Bestseller'
  | 'NewRelease'
  | 'PreExclusive'
  | 'ReadingBook'
  | 'Selection'
  | 'SelectionHookingSentence'
  | 'TopCarouselBook';

/** The items that a section of the layout shows. */
export type SectionItems<Layout extends string> = Layout extends keyof ItemsByLayout
  ? ItemsByLayout[Layout][]
  : Layout extends BookRow
    ? MagicBook[]
    : never[];

/** No row that scrolls sideways shows more. */
const GENRE_HOME_HORIZONTAL_LIST_LENGTH = 20;

/** A book of a store-home list: itself, or the series that it belongs to. */
const convertStoreHomeBook = (book: ResourceBook): MagicBook => convertResourceBookToMagicBook({ book, isProduct: getIsProduct({ book }) });

type Convert = (item: ViewResourceItem) => unknown;

/** The books of a list that has an address of its own. */
export const convertStoreHomeBooks = (items: readonly { book: ResourceBook }[]): MagicBook[] =>
  convertAll(items, ({ book }) => convertStoreHomeBook(book));

const toBook: Convert = ({ contents }) => convertStoreHomeBook(contents.book!);
const toHookedBook: Convert = ({ contents }) => {
  const book = convertStoreHomeBook(contents.book!);
  return { ...book, displayTitle: contents.hookingSentence || book.displayTitle };
};
const withId: Convert = ({ contents, id }) => ({ ...contents, id });

const toArtwork: Convert = ({ contents: { book, copyrights, ...contents } }) => ({
  ...contents,
  book: convertStoreHomeBook(book!),
  copyrights: (copyrights ?? []).join('\n'),
  setContents: contents.setContents ?? [],
});

const toOnePick: Convert = ({ contents, ...item }) => ({
  ...item,
  contents: {
    ...contents,
    author: contents.author ?? {},
    cover: contents.cover ?? {},
    ratingCount: contents.ratingCount ?? 0,
    ratingScore: contents.ratingScore ?? 0,
    tags: contents.tags ?? [],
  },
});

const toCover: Convert = ({ contents, id }) => {
  const { copyrights, mobileMainImageUrl, pcMainImageUrl: _, zelkanImageUrl, ...others } = contents;
  return { ...others, copyrights: (copyrights ?? []).slice(0, 3), id, mainImageUrl: zelkanImageUrl ?? mobileMainImageUrl };
};

const toBanner: Convert = ({ contents, id }) => ({ ...contents, copyrights: (contents.copyrights ?? []).slice(0, 3), id });

const toSelectionCarouselItem: Convert = ({ contents: { book, copyrights, ...contents }, id, layout }) => ({
  ...contents,
  book: convertStoreHomeBook(book!),
  copyrights: (copyrights ?? []).slice(0, 2),
  id,
  layout,
});

const firstOnes = (convert: Convert) => ({ convert, most: GENRE_HOME_HORIZONTAL_LIST_LENGTH });
const all = (convert: Convert) => ({ convert, most: Infinity });

const CONVERSIONS: { readonly [layout in SectionLayout]?: { convert: Convert; most: number } } = {
  [SectionLayout.AiRecommendation]: firstOnes(toBook),
  [SectionLayout.Bestseller]: all(toBook),
  [SectionLayout.EventHorizontal]: all(withId),
  [SectionLayout.EventVertical]: all(withId),
  [SectionLayout.Keyword]: all(({ contents: { name, resourceUrl, tagId } }) => ({ name, resourceUrl, tagId })),
  [SectionLayout.NewRelease]: firstOnes(toBook),
  [SectionLayout.OnePick]: all(toOnePick),
  [SectionLayout.PreExclusive]: firstOnes(toBook),
  [SectionLayout.QuickMenu]: all(withId),
  [SectionLayout.ReadingBook]: all(toBook),
  [SectionLayout.Selection]: firstOnes(toBook),
  [SectionLayout.SelectionCarousel]: all(toSelectionCarouselItem),
  [SectionLayout.SelectionCover]: all(toArtwork),
  [SectionLayout.SelectionHookingSentence]: firstOnes(toHookedBook),
  [SectionLayout.SelectionMultiline]: all(({ contents }) => ({ book: convertStoreHomeBook(contents.book!) })),
  [SectionLayout.SelectionOriginal]: all(toArtwork),
  [SectionLayout.TopCarouselBanner]: all(toBanner),
  [SectionLayout.TopCarouselBook]: all(toHookedBook),
  [SectionLayout.TopCarouselCover]: all(toCover),
};

/** Whether sections of the layout are made of items. */
export const showsItems = (layout: string): boolean => entryOf(CONVERSIONS, layout) !== undefined;

/** The items of a section of the layout, in the server's order; none for a layout without items. */
export function buildSectionItems<Layout extends string>(layout: Layout, items: readonly ViewResourceItem[]): SectionItems<Layout> {
  const conversion = entryOf(CONVERSIONS, layout);
  if (!conversion) return [] as SectionItems<Layout>;
  return convertAll(items.slice(0, conversion.most), conversion.convert) as SectionItems<Layout>;
}
