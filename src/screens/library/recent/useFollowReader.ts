import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import type { SyncedBook } from '#/bridges/host-contract';
import { fire } from '#/bridges/host-module';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import { renewRecentRead } from '#/models/library/recently-read/renewal';

interface Options {
  /** The list is in front. */
  isCurrent: boolean;
  onBookOpened: () => void;
  /** The reader was closed, and the list is in front again. */
  onReturn: () => void;
  /** Something was read from elsewhere, which may stand first now. */
  onReload: () => void;
}

/** Keeps the recently read books in step with what is read. */
export function useFollowReader({ isCurrent, onBookOpened, onReturn, onReload }: Options) {
  const client = useQueryClient();
  const needsReload = useRef(false);
  const isOpenedElsewhere = useRef(false);
  /** Until the store has told how far it was read. */
  const lastClosedBook = useRef<SyncedBook>(undefined);

  const open = useStableCallback(() => {
    isOpenedElsewhere.current = !isCurrent;
    if (isCurrent) onBookOpened();
  });
  const close = useStableCallback(() => {
    needsReload.current = !isCurrent;
    if (!isCurrent) return;
    // Whoever is quick is back at the list before the phone tells that the reader was closed.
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
