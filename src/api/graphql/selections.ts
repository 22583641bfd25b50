import type { CoverSize } from '#/api/resource-book';
import type { BadgeType } from './enums';

/** What operations of several families select alike. */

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

export const badges = 'badges { type urls text backgroundColors { light dark } }';

export type FilterNode<Range> = {
  children?: FilterNode<Range>[] | null;
  count: number;
  id: number | null;
  name: string;
  range: Range | null;
};

/** The root of a filter tree and four levels of children below it. */
export const filterTree = (fragment: string, depth = 4): string =>
  `...${fragment}${depth > 0 ? ` children { ${filterTree(fragment, depth - 1)} }` : ''}`;
