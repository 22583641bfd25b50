/*
 * Picks the host request for a press on a book from its ownership, its download state and the
 * place of the press. The checks run in a fixed order, cancelling, purchase, opening and
 * downloading, so an earlier match hides the later ones.
 */
import { type DownloadedItem, DownloadState } from '#/bridges/host-contract';
import type { MagicBook } from '../book/magic-book';

/** Request to the host's library after a press on a book. */
export const LibraryBridgeRequest = {
  CancelDownload: 'CancelDownload',
  TryPurchase: 'TryPurchase',
  TryOpenBook: 'TryOpenBook',
  DownloadBook: 'DownloadBook',
} as const;
export type LibraryBridgeRequest = keyof typeof LibraryBridgeRequest;

type PressedItem = Pick<MagicBook, 'isExpired' | 'isPurchased' | 'isStreamingAvailable'> & {
  downloadedItem?: DownloadedItem | null;
};

/**
 * Typed wider than `DownloadState` so that `includes` accepts the undefined state of a book
 * without a download task.
 */
const runningStates: (string | undefined)[] = [DownloadState.downloading, DownloadState.waiting, DownloadState.pending];

export const isCancelAvailable = (state?: DownloadState): boolean => runningStates.includes(state);

/** `undefined` keeps the running download. */
export function getLibraryRequest(
  { downloadedItem, isExpired, isPurchased, isStreamingAvailable }: PressedItem,
  isClickDownloadButton = false,
): LibraryBridgeRequest | undefined {
  const state = downloadedItem?.downloadTask?.state;
  // Comes before the ownership check, so the button can still cancel the running download of an
  // expired rental.
  if (isClickDownloadButton && isCancelAvailable(state)) return LibraryBridgeRequest.CancelDownload;
  if (!isPurchased || isExpired) return LibraryBridgeRequest.TryPurchase;
  const isReadableMeanwhile = isStreamingAvailable && state === DownloadState.downloading && !isClickDownloadButton;
  if (downloadedItem?.isDownloaded || isReadableMeanwhile) return LibraryBridgeRequest.TryOpenBook;
  return isCancelAvailable(state) ? undefined : LibraryBridgeRequest.DownloadBook;
}
