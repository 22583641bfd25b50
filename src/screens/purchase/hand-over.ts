import { Logger } from '#/base/Logger';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { isSignedIn } from '#/models/account/sign-in';
import type { PurchaseRequestData } from '#/models/book/purchase-request';
import { isCancelAvailable } from '#/models/library/library-request';
import { followUser } from '#/store/late-answers';

/** The checkout page's message about a successful purchase. */
export interface PurchaseSuccess {
  message?: string;
  needsOpenBook?: boolean;
  isFreeBook?: boolean;
  requestBookId?: string | number;
}

/** Whether the bought book is downloaded at once, and whether it then opens. */
function getReaction(request: PurchaseRequestData, needsOpenBook: boolean) {
  if (request.orderItemType === 'episode') return { downloads: needsOpenBook, opens: true };
  return {
    downloads: request.isSerialBook || request.needsOpenBook || needsOpenBook,
    opens: request.needsOpenBook || (needsOpenBook && !request.isSerialBook),
  };
}

async function isBeingDownloaded(bookId: string): Promise<boolean> {
  try {
    return isCancelAvailable((await LibraryBridge.fetchBooks([bookId]))[bookId]?.downloadTask?.state);
  } catch (error) {
    Logger.warn(error);
    return false;
  }
}

/** Downloads the bought book, or shows a toast about the purchase. */
export async function handOver(
  request: PurchaseRequestData,
  { message, needsOpenBook = false, isFreeBook, requestBookId }: PurchaseSuccess,
  showToast: (text: string) => void,
): Promise<void> {
  if (!requestBookId || typeof isFreeBook !== 'boolean') return;
  const bookId = String(requestBookId);
  LibraryBridge.resetDownloadState(bookId);
  const { downloads, opens } = getReaction(request, needsOpenBook);
  if (!downloads) return showToast(message || '결제가 완료되었습니다.');
  const isSameUser = followUser();
  if ((await isBeingDownloaded(bookId)) || !isSameUser()) return;
  LibraryBridge.downloadBook(bookId, isFreeBook && !(await isSignedIn()), opens, request.from);
}
