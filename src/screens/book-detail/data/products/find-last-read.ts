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
  const known = await LibraryBridge.getLastReadBook(delegateId).catch(() => null);
  if (!known) return undefined;
  const { id: bookId, ownership, ...traits } = known;
  return { ...traits, bookId, isOpened: true, ownership: ownership ?? undefined };
}

/** Adds the phone's library record to the last read episode. */
export async function toLastReadContents(content: LastReadContent): Promise<MagicContent> {
  const records = await LibraryBridge.fetchBooks([content.bookId]).catch(() => undefined);
  return convertLastReadContentToMagicContent(content, records?.[content.bookId]);
}

/** Finds the last read episode: in the store's response for a signed-in user, otherwise on the phone. */
export async function findLastRead(delegateId: string, lastReadBook: LastReadBook): Promise<MagicContent | undefined> {
  const content = (await isSignedIn()) ? lastReadBook && toContent(lastReadBook) : await findOnPhone(delegateId);
  return content ? toLastReadContents(content) : undefined;
}
