import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import type { SyncedBook } from '#/bridges/host-contract';
import { fire } from '#/bridges/host-module';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import { renewRecentRead } from '#/models/library/recently-read/renewal';

interface Options {
  /** Whether the list is in front. */
  isCurrent: boolean;
  onBookOpened: () => void;
  /** Called when the user returns from a book that was opened in the list. */
  onReturn: () => void;
  /** Called after a book was opened elsewhere, since it may now come first. */
  onReload: () => void;
}

/** Updates the recently read books when a book is read. */
export function useFollowReader({ isCurrent, onBookOpened, onReturn, onReload }: Options) {
  const client = useQueryClient();
  const needsReload = useRef(false);
  const isOpenedElsewhere = useRef(false);
  /** Book whose progress is still to be loaded from the store. */
  const lastClosedBook = useRef<SyncedBook>(undefined);

  const open = useStableCallback(() => {
    isOpenedElsewhere.current = !isCurrent;
    if (isCurrent) onBookOpened();
  });
  const close = useStableCallback(() => {
    needsReload.current = !isCurrent;
    if (!isCurrent) return;
    // A quick user is back at the list before the host reports that the book was closed.
    if (isOpenedElsewhere.current) onReload();
    else onReturn();
  });
  const renew = useStableCallback(async (book: SyncedBook) => {
    lastClosedBook.current = book;
    const isRenewed = await renewRecentRead(client, book.id);
    if (isRenewed && lastClosedBook.current === book) lastClosedBook.current = undefined;
  });
  useEffect(() => LibraryBridge.addBookOpenEventListener(() => open()), [open]);
  useEffect(() => LibraryBridge.addBookCloseEventListener(() => close()), [close]);
  useEffect(() => LibraryBridge.addReadingProgressSyncCompletedEventListener(book => fire(renew(book))), [renew]);
  useEffect(() => {
    if (isCurrent && lastClosedBook.current) fire(renew(lastClosedBook.current));
  }, [isCurrent, renew]);

  const reload = useStableCallback(() => {
    if (!isCurrent || !needsReload.current) return;
    needsReload.current = false;
    onReload();
  });
  useEffect(() => reload(), [isCurrent, reload]);
}
