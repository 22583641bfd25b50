import type { QueryKey as Key } from '@tanstack/react-query';
import { useEffect } from 'react';
import { getResourceItems } from '#/api/store-home-views';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import type { MagicBook } from '#/models/book/magic-book';
import type { PlainSection } from '#/models/store-home/sections';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { onNetworkReturn } from '#/ui/network-error/on-network-return';
import { useNetworkConnected } from '#/ui/network-error/useNetworkConnected';
import { readBooks } from './books-of-answer';

type Late = PlainSection<'AiRecommendation' | 'PreExclusive' | 'SelectionMultiline'>;

const NO_BOOKS: MagicBook[] = [];

/** Loads a section's books when the user opens the screen, returns to the app, or signs in to an account that the books need. */
function useLateBooks({ itemsAsyncResourceUrl: url, needLoginForItemsAsync }: Late, queryKey: Key) {
  const isFocused = useSafeIsFocused();
  const isLoggedIn = useIsLoggedIn();
  const isBack = useIsAppBecomeActiveState();
  const { retryNetworkCheck } = useNetworkConnected();
  const [, { data, isFetched, refetch }] = useLazyQuery(queryKey, () => getResourceItems(url), { select: readBooks });

  const load = useStableCallback(async () => {
    if (url && (await retryNetworkCheck())) await refetch();
  });
  const isAllowed = isLoggedIn || !needLoginForItemsAsync;
  const isWanted = isFocused && isAllowed;
  useEffect(() => {
    if (isWanted) void load();
  }, [isWanted, url, load]);
  useEffect(() => {
    if (isBack) void load();
  }, [isBack, load]);
  const isMissing = isWanted && !data;
  useEffect(() => {
    if (isMissing) return onNetworkReturn(() => void load());
  }, [isMissing, load]);

  const items = data?.items ?? NO_BOOKS;
  // React key of the list. The same books keep the list and its scroll offset, others start a new list.
  const listKey = items.map(({ delegateId }) => delegateId).join();
  // A new list missed the page's last scroll offsets, so they are sent again.
  useEffect(() => {
    const timer = setTimeout(() => ScreenBridge.emitGenreHomeScrollOffsets(), 0);
    return () => clearTimeout(timer);
  }, [listKey]);
  return {
    /** Whether the first response or failure is pending. */
    isAwaited: url !== '' && isAllowed && !isFetched,
    items,
    listKey,
    title: data?.title,
  };
}

/** Loads the books and the title that the store picks for the reader. */
export function useAiRecommendation<Section extends Late>(section: Section) {
  const { items, title, ...state } = useLateBooks(section, QueryKey.AiRecommendation(section.itemsAsyncResourceUrl));
  return { ...state, section: { ...(section as Omit<Section, 'items'>), items, title: title || section.title } };
}

export function useAsyncSection<Section extends Late>(section: Section) {
  const { items, title: _, ...state } = useLateBooks(section, QueryKey.AsyncSection(section.itemsAsyncResourceUrl));
  return { ...state, section: { ...section, items } };
}
