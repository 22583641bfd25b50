import { pathSegment } from '#/addresses/path-segment';
import { BookApi, VarazudedUrodudEru } from '#/api/services';
import type { ResourceBook } from './resource-book';

/** The wrapping of every answer of the store server. */
export type StoreAnswer<Data> = { data: Data; message?: string; success: boolean };

/** The answer holds more than the book: callers name what they read of it. */
export const getBooks = async <More = unknown>(bookId: string) =>
  VarazudedUrodudEru.get<StoreAnswer<{ book: ResourceBook } & More>>({
    url: `/v1/books/${pathSegment(bookId)}`,
    params: { camelCase: true },
  });

/** What the book service knows of a book. */
interface BookRecord {
  property: { isAdultOnly: boolean };
}

/** The service takes ids with a comma behind each. */
export const getBookRecords = (ids: readonly string[]) =>
  BookApi.get<BookRecord[]>({ url: '/books', params: { bIds: ids.map(id => `${id},`).join('') } });
