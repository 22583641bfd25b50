import { useEffect } from 'react';
import { type ClosedBook, LibraryBridge } from '#/bridges/LibraryBridge';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import { isSameContentsHome } from './is-same-contents-home';
import { type PageOfBook, usePageReloads } from './usePageReloads';

/** Renews the page when the reader closes one of its books. */
export function useRefetchProductListOnBookClose(page: PageOfBook): void {
  const { reloadBook, reloadProducts, reloadReadingRecord } = usePageReloads(page);
  const { isOpened } = page.book;

  const renew = useEffectEvent((closed: ClosedBook) => {
    if (!isSameContentsHome(page.book, closed)) return;
    reloadBook();
    reloadProducts();
    reloadReadingRecord();
  });
  useEffect(() => {
    if (!isOpened) return;
    const listen = (closed: ClosedBook) => renew(closed);
    LibraryBridge.addBookCloseEventListener(listen);
    return () => LibraryBridge.removeBookCloseEventListener(listen);
  }, [isOpened]);
}
