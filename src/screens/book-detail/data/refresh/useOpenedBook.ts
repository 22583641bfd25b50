/*
 * Forwards the host's book-open events that `isSameContentsHome` matches to the page's book, along
 * with the opened book's data.
 */
import { useEffect } from 'react';
import type { OpenedBook } from '#/bridges/host-contract';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { isSameContentsHome } from './is-same-contents-home';

export function useOpenedBook(book: MagicBook, onOpened: (opened: OpenedBook) => void): void {
  const tell = useStableCallback((opened: OpenedBook) => {
    if (isSameContentsHome(book, opened)) onOpened(opened);
  });
  // What the listener call returns becomes the effect's cleanup.
  useEffect(() => LibraryBridge.addBookOpenEventListener(opened => tell(opened)), [tell]);
}
