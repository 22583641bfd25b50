import { useEffect, useRef, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { PRODUCT_LIST_DEFAULT_LIMIT, ProductsSortType } from '#/api/product-list-params';
import { getMoreProducts, type Pagination } from '#/api/products';
import { sleep } from '#/base/timing';
import { useDebounceCallback } from '#/hooks/useDebounceCallback';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';
import { loadProducts } from '../../data/products/load-products';
import { getSellingBooks } from '../../data/products/selling-books';
import {
  addPage,
  emptyPages,
  type EpisodePages,
  getDueSide,
  getRowsPerView,
  getSpan,
  getStartRow,
  openPages,
  type PageSide,
  renewPages,
  replacePages,
  setLoading,
} from './episode-pages';

/** Delay before a new sort order loads, so that quick changes cause one request. */
const SORT_DELAY_MS = 200;
/** Pause after a failed page before scrolling can request it again. */
const RETRY_PAUSE_MS = 1000;

/** The loaded rows, null after a failure, or undefined if they were requested again meanwhile. */
type Loaded = readonly MagicBook[] | null | undefined;

const isNone = () => false;

interface Options {
  book: Pick<MagicBook, 'delegateId' | 'selectorKey'>;
  opened: { pagination: Pagination; productItems: readonly MagicBook[]; sortType: ProductsSortType };
  screenName: string;
  viewHeight: number;
}

/** Loads the episodes of a series for a list that grows at both ends and can change its sort order. */
export function useEpisodePages({ book: { delegateId: bookId, selectorKey }, opened, screenName, viewHeight }: Options) {
  // `renewRows` calls itself, which the compiler can't handle. The returned functions keep their identity without it.
  'use no memo';
  const { read: readLastRead } = useSlice('LastReadContentsMap');
  const [hasLastRead] = useQuerySelector('LastReadContentsMap', map => map[selectorKey] !== undefined);
  const [chosenOrder, setSortType] = useState(opened.sortType);
  // The episode that one user has read last is forgotten when another one signs in.
  const isLastReadForgotten = !hasLastRead && chosenOrder === ProductsSortType.LAST_READ;
  const sortType = isLastReadForgotten ? ProductsSortType.FIRST : chosenOrder;
  const [pages, setPages] = useState(() => {
    const lastReadId = opened.sortType === ProductsSortType.LAST_READ ? readLastRead()[selectorKey]?.bookId : undefined;
    return openPages(opened.productItems, opened.pagination, getStartRow(opened.productItems, lastReadId, viewHeight));
  });
  /** The current pages, since several scroll events may arrive before the next render. */
  const latest = useRef(pages);
  const offset = useRef(pages.start * PRODUCT_ITEM_HEIGHT);
  const change = (next: EpisodePages) => {
    latest.current = next;
    setPages(next);
  };

  const loadPage = async (side: PageSide, address: string) => {
    const { turn } = latest.current;
    change(setLoading(latest.current, side, true));
    const answer = await getMoreProducts(address).catch(() => null);
    const items = answer?.data && (await getSellingBooks(answer.data.sellingBooks));
    if (!items) await sleep(RETRY_PAUSE_MS);
    if (latest.current.turn !== turn) return;
    change(items ? addPage(latest.current, side, items, answer.data.pagination?.[side] ?? null) : setLoading(latest.current, side, false));
  };

  const onScroll = useStableCallback((scrolledTo: number) => {
    offset.current = scrolledTo;
    const side = getDueSide(latest.current, scrolledTo, viewHeight);
    if (side) void loadPage(side, latest.current.pagination[side]!);
  });

  /** Loads the first page in the current sort order. */
  const load = useStableCallback(async (): Promise<Loaded> => {
    change(emptyPages(latest.current));
    const { turn } = latest.current;
    const loaded = await loadProducts({ bookId, order: sortType }).catch(() => null);
    const items = loaded && (await getSellingBooks(loaded.answer.data.sellingBooks));
    if (latest.current.turn !== turn) return undefined;
    if (!items) {
      change({ ...latest.current, state: 'failed' });
      return null;
    }
    const { lastReadBook, pagination } = loaded.answer.data;
    const lastReadId = sortType === ProductsSortType.LAST_READ ? lastReadBook?.book.bookId : undefined;
    const start = getStartRow(items, lastReadId, viewHeight);
    offset.current = start * PRODUCT_ITEM_HEIGHT;
    change(replacePages(latest.current, items, pagination ?? {}, start));
    return items;
  });
  const loadSoon = useDebounceCallback(load, SORT_DELAY_MS);

  const changeSortType = useStableCallback((next: ProductsSortType) => {
    Analytics.logEvent(screenName, 'select', 'sort', { value: next });
    setSortType(next);
    change(emptyPages(latest.current));
    loadSoon();
  });

  /** Counts the rows scrolled past. The remaining ones always fill the view. */
  const countPast = () => {
    const most = latest.current.items.length - getRowsPerView(viewHeight);
    return Math.max(0, Math.min(Math.floor(offset.current / PRODUCT_ITEM_HEIGHT), most));
  };

  /** Reloads the rows from the top of the view on, and all that `isNeeded` selects. The visible rows don't move. */
  const renew = useStableCallback(async function renewRows(isNeeded: (item: MagicBook) => boolean = isNone): Promise<Loaded> {
    if (latest.current.state !== 'ready') return load();
    const wasGrowing = latest.current.loading.prevPage;
    change(renewPages(latest.current));
    const { turn } = latest.current;
    const { first, end } = getSpan(latest.current, countPast(), viewHeight, isNeeded);
    const limit = PRODUCT_LIST_DEFAULT_LIMIT;
    const parts = Array.from({ length: Math.ceil((end - first) / limit) }, (_, part) =>
      loadProducts({ bookId, limit, offset: first + part * limit, order: sortType }),
    );
    const answers = (await Promise.all(parts).catch(() => null))?.map(({ answer }) => answer.data);
    const items = answers && (await getSellingBooks(answers.flatMap(({ sellingBooks }) => sellingBooks)));
    if (latest.current.turn !== turn) return undefined;
    if (!items) return null;
    // The user has scrolled to rows that the response doesn't contain.
    const now = getSpan(latest.current, countPast(), viewHeight, isNeeded);
    if (now.first < first || now.end > first + parts.length * limit) return renewRows(isNeeded);
    const pagination = { nextPage: answers.at(-1)!.pagination?.nextPage, prevPage: answers[0]!.pagination?.prevPage };
    change(replacePages(latest.current, items, pagination, latest.current.start));
    // A list at its top sends no further scroll event, so the previous page is requested here.
    const { prevPage } = latest.current.pagination;
    if (wasGrowing && prevPage) void loadPage('prevPage', prevPage);
    return items;
  });

  const updateItems = useStableCallback((update: (items: readonly MagicBook[]) => MagicBook[]) =>
    change({ ...latest.current, items: update(latest.current.items) }),
  );

  const getItems = useStableCallback(() => latest.current.items);

  const startOver = useStableCallback(() => {
    setSortType(sortType);
    change(emptyPages(latest.current));
  });
  // The screen loads the rows again, as for every new user.
  useEffect(() => {
    if (isLastReadForgotten) startOver();
  }, [isLastReadForgotten, startOver]);

  const begin = useStableCallback(() => {
    // The previous screen may have failed to load any rows.
    if (latest.current.items.length === 0) void load();
  });
  useEffect(() => begin(), [begin]);

  return { changeSortType, getItems, hasLastRead, load, offset, onScroll, pages, renew, sortType, updateItems };
}
