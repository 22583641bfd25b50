import { useEffect, useState } from 'react';
import type { DownloadedItem } from '#/bridges/host-contract';
import { fire } from '#/bridges/host-module';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { isCancelAvailable } from '#/models/library/library-request';
import { useVisit } from '#/store/late-answers';

/** Follows a book's download. The list is only notified when the download's state changes. */
export function useDownloadPercent(
  bookId: string,
  known: DownloadedItem | null,
  updateProductItem?: (record: DownloadedItem) => void,
): number {
  const [percent, setPercent] = useState<number>();
  const [isResumed] = useState(() => isCancelAvailable(known?.downloadTask?.state));

  const untold = useVisit();
  useEffect(() => {
    const isUntold = untold.begin();
    const follow = (record: DownloadedItem, isStateChanged: boolean) => {
      untold.end();
      if (record.downloadTask) setPercent(record.downloadTask.progress);
      if (isStateChanged) updateProductItem?.(record);
    };
    const stopFollowing = LibraryBridge.addBookDownloadEventListener(bookId, follow);

    // A row that was scrolled out of a long list may have missed the end of its download.
    if (isResumed && updateProductItem) {
      const catchUp = (records: Record<string, DownloadedItem>) => {
        const record = records[bookId];
        if (isUntold() && record) follow(record, true);
      };
      fire(LibraryBridge.fetchBooks([bookId]).then(catchUp));
    }
    return stopFollowing;
  }, [bookId, isResumed, untold, updateProductItem]);

  return percent ?? known?.downloadTask?.progress ?? 0;
}
