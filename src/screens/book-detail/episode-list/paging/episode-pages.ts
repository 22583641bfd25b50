import { getPrependOffset } from '#/addresses/store-pages';
import type { Pagination } from '#/api/products';
import type { MagicBook } from '#/models/book/magic-book';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';

/** The two ends at which a list of episodes grows, by the names of their addresses. */
export type PageSide = keyof Pagination;

/** The part of a series that a list holds: a stretch of its episodes in one order. */
export interface EpisodePages {
  items: readonly MagicBook[];
  pagination: Pagination;
  loading: Record<PageSide, boolean>;
  /** `loading` and `failed`: there are no rows yet in the order that the user chose. */
  state: 'failed' | 'loading' | 'ready';
  /** Counts up when the rows are asked for anew and when they are replaced: what was asked for before comes too late. */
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

/** The rows stay as they are until they are replaced. */
export const renewPages = (pages: EpisodePages): EpisodePages => ({ ...pages, loading: IDLE, turn: pages.turn + 1 });

/** The rows are of no use any more. */
export const emptyPages = (pages: EpisodePages): EpisodePages => ({ ...renewPages(pages), items: [], pagination: {}, state: 'loading' });

export const replacePages = (pages: EpisodePages, items: readonly MagicBook[], pagination: Pagination, start: number): EpisodePages => ({
  ...openPages(items, pagination, start),
  turn: pages.turn + 1,
});

export const setLoading = (pages: EpisodePages, side: PageSide, isLoading: boolean): EpisodePages => ({
  ...pages,
  loading: { ...pages.loading, [side]: isLoading },
});

/** An episode that is listed already moves to its place on the new page. */
export function addPage(pages: EpisodePages, side: PageSide, added: readonly MagicBook[], address: string | null): EpisodePages {
  const ids = new Set(added.map(({ bookId }) => bookId));
  const held = pages.items.filter(({ bookId }) => !ids.has(bookId));
  return {
    ...setLoading(pages, side, false),
    items: side === 'prevPage' ? [...added, ...held] : [...held, ...added],
    pagination: { ...pages.pagination, [side]: address },
  };
}

/** The end at which the list has to grow, scrolled to this offset. */
export function getDueSide({ items, loading, pagination, state }: EpisodePages, offset: number, viewHeight: number): PageSide | null {
  if (state !== 'ready' || items.length === 0) return null;
  if (offset <= 0 && pagination.prevPage && !loading.prevPage) return 'prevPage';
  const isNearEnd = PRODUCT_ITEM_HEIGHT * items.length - offset < 2 * viewHeight;
  return isNearEnd && pagination.nextPage && !loading.nextPage ? 'nextPage' : null;
}

/** Rows that begin in view. */
export const getRowsPerView = (viewHeight: number) => Math.ceil(viewHeight / PRODUCT_ITEM_HEIGHT);

/** Where in the series, as the server counts, the rows lie that are in view from the one at the top on, and those needed besides. */
export function getSpan({ items, pagination }: EpisodePages, top: number, viewHeight: number, isNeeded: (item: MagicBook) => boolean) {
  const before = getPrependOffset(decodeURIComponent(pagination.prevPage ?? ''));
  const needed = items.flatMap((item, row) => (isNeeded(item) ? [row] : []));
  return {
    first: before + Math.min(top, needed[0] ?? top),
    end: before + Math.max(top + getRowsPerView(viewHeight), (needed.at(-1) ?? 0) + 1),
  };
}

/** Among the first episodes the list opens at its top. */
const FEWEST_BEFORE_START = 5;

/** The row of the episode read last, or the one from which on the last rows fill the view. */
export function getStartRow(items: readonly MagicBook[], lastReadId: string | undefined, viewHeight: number): number {
  const place = lastReadId ? items.findIndex(({ bookId, ownership }) => bookId === lastReadId || ownership?.bookId === lastReadId) : -1;
  if (place < FEWEST_BEFORE_START) return 0;
  return Math.max(0, Math.min(place, items.length - getRowsPerView(viewHeight)));
}
