/*
 * Finds the episode that the user read last and converts it for the page. The store and the phone
 * describe it differently, so both forms are first brought to one shape. The phone's record of the
 * book is then added, whichever source the episode came from.
 */
import type { ProductsResponse } from '#/api/products';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { isSignedIn } from '#/models/account/sign-in';
import { convertLastReadContentToMagicContent, type LastReadContent } from '#/models/book/last-read-content';
import type { MagicContent } from '#/models/book/magic-book';

type LastReadBook = ProductsResponse['data']['lastReadBook'];

function toContent({ book, ownership }: NonNullable<LastReadBook>): LastReadContent {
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

async function findOnPhone(delegateId: string): Promise<LastReadContent | undefined> {
  // A failed call counts as nothing read, so the page still loads.
  const known = await LibraryBridge.getLastReadBook(delegateId).catch(() => null);
  if (!known) return undefined;
  const { id: bookId, ownership, ...traits } = known;
  return { ...traits, bookId, isOpened: true, ownership: ownership ?? undefined };
}

export async function toLastReadContents(content: LastReadContent): Promise<MagicContent> {
  // If the records can't be read, the episode is converted without one instead of being dropped.
  const records = await LibraryBridge.fetchBooks([content.bookId]).catch(() => undefined);
  return convertLastReadContentToMagicContent(content, records?.[content.bookId]);
}

/** Takes the last read episode from the store for signed-in users, otherwise from the phone. */
export async function findLastRead(delegateId: string, lastReadBook: LastReadBook): Promise<MagicContent | undefined> {
  // The phone isn't a fallback for signed-in users: if the store names no episode, the result is
  // `undefined`.
  const content = (await isSignedIn()) ? lastReadBook && toContent(lastReadBook) : await findOnPhone(delegateId);
  return content ? toLastReadContents(content) : undefined;
}
