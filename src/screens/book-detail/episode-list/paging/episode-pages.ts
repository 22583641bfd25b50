import { getPrependOffset } from '#/addresses/store-pages';
import type { Pagination } from '#/api/products';
import type { MagicBook } from '#/models/book/magic-book';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';

/** One end of an episode list, named after the field with its next page's address. */
export type PageSide = keyof Pagination;

/** The loaded part of a series: consecutive episodes in one sort order. */
export interface EpisodePages {
  items: readonly MagicBook[];
  pagination: Pagination;
  loading: Record<PageSide, boolean>;
  /** `loading` and `failed` mean that there are no rows yet in the chosen sort order. */
  state: 'failed' | 'loading' | 'ready';
  /** Increases when rows are reloaded or replaced, so that responses to earlier requests are ignored. */
  turn: number;
  /** The row at which the list opens. */
  start: number;
}

const IDLE = { nextPage: false, prevPage: false };

export const openPages = (items: readonly MagicBook[], pagination: Pagination, start: number): EpisodePages => ({
  items,
  pagination,
  loading: IDLE,
  state: 'ready',
  turn: 0,
  start,
});

/** Marks the start of a reload. The old rows stay until they are replaced. */
export const renewPages = (pages: EpisodePages): EpisodePages => ({ ...pages, loading: IDLE, turn: pages.turn + 1 });

/** Removes all rows until the first page has loaded. */
export const emptyPages = (pages: EpisodePages): EpisodePages => ({ ...renewPages(pages), items: [], pagination: {}, state: 'loading' });

export const replacePages = (pages: EpisodePages, items: readonly MagicBook[], pagination: Pagination, start: number): EpisodePages => ({
  ...openPages(items, pagination, start),
  turn: pages.turn + 1,
});

export const setLoading = (pages: EpisodePages, side: PageSide, isLoading: boolean): EpisodePages => ({
  ...pages,
  loading: { ...pages.loading, [side]: isLoading },
});

/** An episode that is already listed moves to its place on the added page. */
export function addPage(pages: EpisodePages, side: PageSide, added: readonly MagicBook[], address: string | null): EpisodePages {
  const ids = new Set(added.map(({ bookId }) => bookId));
  const held = pages.items.filter(({ bookId }) => !ids.has(bookId));
  return {
    ...setLoading(pages, side, false),
    items: side === 'prevPage' ? [...added, ...held] : [...held, ...added],
    pagination: { ...pages.pagination, [side]: address },
  };
}

/** Returns the end at which a page must load at this scroll offset, if any. */
export function getDueSide({ items, loading, pagination, state }: EpisodePages, offset: number, viewHeight: number): PageSide | null {
  if (state !== 'ready' || items.length === 0) return null;
  if (offset <= 0 && pagination.prevPage && !loading.prevPage) return 'prevPage';
  const isNearEnd = PRODUCT_ITEM_HEIGHT * items.length - offset < 2 * viewHeight;
  return isNearEnd && pagination.nextPage && !loading.nextPage ? 'nextPage' : null;
}

/** Counts the rows in view, including one that is cut off. */
export const getRowsPerView = (viewHeight: number) => Math.ceil(viewHeight / PRODUCT_ITEM_HEIGHT);

/** Returns the range of server offsets that contains all needed rows and those visible from row `top` on. */
export function getSpan({ items, pagination }: EpisodePages, top: number, viewHeight: number, isNeeded: (item: MagicBook) => boolean) {
  const before = getPrependOffset(decodeURIComponent(pagination.prevPage ?? ''));
  const needed = items.flatMap((item, row) => (isNeeded(item) ? [row] : []));
  return {
    first: before + Math.min(top, needed[0] ?? top),
    end: before + Math.max(top + getRowsPerView(viewHeight), (needed.at(-1) ?? 0) + 1),
  };
}

/** If fewer episodes than this precede the one read last, the list opens at its top. */
const FEWEST_BEFORE_START = 5;

/** Returns the row of the episode read last, or an earlier one if too few rows follow to fill the view. */
export function getStartRow(items: readonly MagicBook[], lastReadId: string | undefined, viewHeight: number): number {
  const place = lastReadId ? items.findIndex(({ bookId, ownership }) => bookId === lastReadId || ownership?.bookId === lastReadId) : -1;
  if (place < FEWEST_BEFORE_START) return 0;
  return Math.max(0, Math.min(place, items.length - getRowsPerView(viewHeight)));
}
