import { useEffect } from 'react';
import type { ClosedBook } from '#/bridges/host-contract';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { isSameContentsHome } from './is-same-contents-home';

/** Calls `onClosed` when the host's reader closes a book of the page. The store then knows its progress and rental period. */
export function useClosedBook(book: MagicBook, onClosed: () => void): void {
  const tell = useStableCallback((closed: ClosedBook) => {
    if (isSameContentsHome(book, closed)) onClosed();
  });
  useEffect(() => LibraryBridge.addBookCloseEventListener(closed => tell(closed)), [tell]);
}
