import { flag, id, key, list, number, oneOf, optional, orElse, orField, orNull, type Reader, record, text } from '#/api/readers';
import { coverSize, type CoverSize } from '#/api/resource-book';
import { BadgeType } from './enums';

/** Types and fields that several groups of GraphQL operations share. */

export type UnFixedPageLimit = { limit: number; offset: number };
/** Pages count from 1. */
export type PageLimitInput = { limit: number; page: number };
export type PlainPrice = { fullPrice: number; sellingPrice: number };
export type QueryBadge = {
  backgroundColors: { dark: string; light: string } | null;
  text: string | null;
  type: BadgeType;
  urls: string[] | null;
};

/** The book fields that followed titles and read records share. */
export type QueryLibraryBook = {
  categories: { isSeries: boolean }[];
  file: { format: string | null; isStreamingAvailable?: boolean; size: number | null } | null;
  id: string;
  isAdultOnly: boolean;
  isDavavezizi: boolean;
  isOpened: boolean;
  originalCoverSize: CoverSize | null;
  priceInfo: { purchase: PlainPrice | null; rental: PlainPrice | null } | null;
  title: { main: string; sub: string | null };
};

// An offer without a selling price is dropped, not taken for free. An offer without a list price has no discount.
export const plainPrice = orField('fullPrice', 'sellingPrice', record<PlainPrice>({ fullPrice: number, sellingPrice: number }));

export const queryBadge = record<QueryBadge>({
  backgroundColors: orNull(record<NonNullable<QueryBadge['backgroundColors']>>({ dark: text, light: text })),
  text: orNull(text),
  type: oneOf(BadgeType),
  urls: orNull(list(key)),
});

export const libraryBook = {
  categories: list(record<QueryLibraryBook['categories'][number]>({ isSeries: orElse(flag, false) })),
  file: orNull(
    record<NonNullable<QueryLibraryBook['file']>>({
      format: orNull(text),
      isStreamingAvailable: optional(flag),
      size: orNull(number),
    }),
  ),
  id: key,
  isAdultOnly: orElse(flag, false),
  isDavavezizi: orElse(flag, false),
  // A book is on sale unless the server says otherwise.
  isOpened: orElse(flag, true),
  originalCoverSize: orNull(coverSize),
  priceInfo: orNull(record<NonNullable<QueryLibraryBook['priceInfo']>>({ purchase: orNull(plainPrice), rental: orNull(plainPrice) })),
  title: orElse(record<QueryLibraryBook['title']>({ main: text, sub: orNull(text) }), { main: '', sub: null }),
};

export type LibraryPage<Entry> = { items: Entry[]; totalItemCount: number };

/** A list ends at `totalItemCount`, so omitted entries are subtracted from it. An empty page sets it to 0. */
export const libraryPage = <Entry>(entry: Reader<Entry>): Reader<LibraryPage<Entry>> => {
  const read = record<LibraryPage<Entry>>({ items: list(entry), totalItemCount: orElse(number, 0) });
  return value => {
    const page = read(value);
    if (!page) return undefined;
    const sent = (value as { items?: unknown }).items ?? (page.totalItemCount ? undefined : []);
    if (!Array.isArray(sent)) return undefined;
    return { ...page, totalItemCount: page.items.length && page.totalItemCount - (sent.length - page.items.length) };
  };
};

export const largeCover = orElse(record<{ xxlarge: string }>({ xxlarge: text }), { xxlarge: '' });

const filterNode: Reader<FilterNode<string>> = record<FilterNode<string>>({
  children: optional(value => list(filterNode)(value)),
  count: orElse(number, 0),
  id: orNull(id),
  name: key,
  range: orNull(text),
});

/** Genres and categories without a name are left out of the filter tree. */
export const filterAnswer = <Name extends string>(name: Name) =>
  record<Partial<Record<Name, FilterNode<string> | null>>>({ [name]: optional(filterNode) } as never);

export const badges = 'badges { type urls text backgroundColors { light dark } }';

export type FilterNode<Range> = {
  children?: FilterNode<Range>[] | null;
  count: number;
  id: number | string | null;
  name: string;
  range: Range | null;
};

/** The root of a filter tree and four levels of children below it. */
export const filterTree = (fragment: string, depth = 4): string =>
  `...${fragment}${depth > 0 ? ` children { ${filterTree(fragment, depth - 1)} }` : ''}`;
