import type { ProductsResponse } from '#/api/products';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { isSignedIn } from '#/models/account/sign-in';
import type { LastReadContent } from '#/models/book/last-read-content';

/** The server knows it of its users, the phone of whoever has no account. */
export async function findLastRead(
  delegateId: string,
  lastReadBook: ProductsResponse['data']['lastReadBook'],
): Promise<LastReadContent | undefined> {
  if (await isSignedIn()) {
    if (!lastReadBook) return undefined;
    const { book, ownership } = lastReadBook;
    const { adultsOnly, bookId, file, title, trial } = book;
    return {
      bookId,
      isAdultsOnly: adultsOnly,
      isComic: file.comic,
      isOpened: true,
      isTrial: trial,
      isWebtoon: file.webtoon,
      ownership: ownership ?? undefined,
      title,
    };
  }
  const known = await LibraryBridge.getLastReadBook(delegateId).catch(() => null);
  if (!known) return undefined;
  const { id: bookId, ownership, ...traits } = known;
  return { ...traits, bookId, isOpened: true, ownership: ownership ?? undefined };
}
