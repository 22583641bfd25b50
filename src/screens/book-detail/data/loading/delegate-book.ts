import { type BookAnswer, getBooks, getSameBooks } from '#/api/books';
import { getCollectionBooksV2 } from '#/api/collections';
import { isSetSaleBook } from '#/models/book/book-traits';

async function findOpenBookOfCollection({ data: { collections } }: BookAnswer): Promise<string | undefined> {
  const [collection] = collections ?? [];
  if (!collection) return undefined;
  const answer = await getCollectionBooksV2({ collectionId: collection.collectionId });
  return answer?.data.items?.find(({ book }) => book.open)?.book.bookId;
}

/** Loads a book. One that isn't on sale is replaced by another edition or, for a set, by a book from its collection. */
export async function getDelegateBooks(bookId: string): Promise<BookAnswer | null> {
  const answer = await getBooks(bookId);
  if (answer?.data.book.open !== false) return answer;

  const same = await getSameBooks(bookId);
  const openId =
    same?.data.sameBooks?.find(({ open }) => open)?.bookId ?? (isSetSaleBook(bookId) ? await findOpenBookOfCollection(answer) : undefined);
  return openId === undefined ? answer : getBooks(openId);
}
