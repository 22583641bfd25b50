import { useEffect } from 'react';
import type { ClosedBook } from '#/bridges/host-contract';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { isSameContentsHome } from './is-same-contents-home';

/** Tells when the reader closes a book that belongs to the page: by then the store knows how far it was read and how long it is rented. */
export function useClosedBook(book: MagicBook, onClosed: () => void): void {
  const tell = useStableCallback((closed: ClosedBook) => {
    if (isSameContentsHome(book, closed)) onClosed();
  });
  useEffect(() => LibraryBridge.addBookCloseEventListener(closed => tell(closed)), [tell]);
}
