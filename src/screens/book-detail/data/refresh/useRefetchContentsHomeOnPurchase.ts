import { useState } from 'react';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { useStableCallback } from '#/hooks/useStableCallback';
import { PurchaseHandler, type PurchaseResult } from '#/purchase/PurchaseHandler';
import { useLazyLoadSetBooks } from '../loading/useLazyLoadSetBooks';
import { type PageOfBook, usePageReloads } from './usePageReloads';

interface Options extends PageOfBook {
  /** Runs last, for what a list above the page shows. */
  updateProductItem?: () => void;
}

/**
 * Gives what makes the next purchase renew the page, be it made or refused: for `useProduct` and for
 * `PurchaseHandler.setCallbackForLatestContentsHome`. Registering twice for one purchase renews once.
 */
export function useRefetchContentsHomeOnPurchase({ updateProductItem, ...page }: Options) {
  const { reloadBook, reloadProducts, reloadReadingRecord } = usePageReloads(page);
  const { delegateId, isSetBook, layout } = page.book;
  const { refetchSetBooks } = useLazyLoadSetBooks(delegateId);

  const renew = useStableCallback(({ needsRefreshBook, requestData }: PurchaseResult, refreshesEpisodes: boolean) => {
    // A refusal renews too: the page may offer what was bought already, as when the checkout was left while it was paid.
    if (!requestData) return;
    if (needsRefreshBook) reloadBook();
    if (refreshesEpisodes) reloadProducts();
    if (layout === ContentsLayoutStyle.EBook && isSetBook) void refetchSetBooks();
    reloadReadingRecord();
    updateProductItem?.();
  });
  const [handlers] = useState(() => ({
    all: (result: PurchaseResult) => renew(result, true),
    allButEpisodes: (result: PurchaseResult) => renew(result, false),
  }));
  return useStableCallback((refreshesEpisodes = true): void =>
    PurchaseHandler.addEventHandler(refreshesEpisodes ? handlers.all : handlers.allButEpisodes),
  );
}
