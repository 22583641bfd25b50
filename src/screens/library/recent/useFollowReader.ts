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
  useEffect(() => {
    const onOpened = () => open();
    const onClosed = () => close();
    const onSynced = ({ id }: SyncedBook) => fire(renewRecentRead(client, id));
    LibraryBridge.addBookOpenEventListener(onOpened);
    LibraryBridge.addBookCloseEventListener(onClosed);
    LibraryBridge.addReadingProgressSyncCompletedEventListener(onSynced);
    return () => {
      LibraryBridge.removeBookOpenEventListener(onOpened);
      LibraryBridge.removeBookCloseEventListener(onClosed);
      LibraryBridge.removeReadingProgressSyncCompletedEventListener(onSynced);
    };
  }, [client, open, close]);

  const reload = useStableCallback(() => {
    if (!isCurrent || !needsReload.current) return;
    needsReload.current = false;
    onReload();
  });
  useEffect(() => reload(), [isCurrent, reload]);
}
