import type { QueryClient } from '@tanstack/react-query';
import { ReadRecordType } from '#/api/graphql/enums';
import type { Pages } from '#/api/graphql/operation-hooks';
import {
  type ReadRecord,
  readRecordAnswer,
  type RecentReadQuery,
  type RecentReadQueryVariables,
  RecentReadRecordByBookIdDocument,
  useInfiniteRecentReadQuery,
  useRecentReadRecordByBookIdQuery,
} from '#/api/graphql/recently-read';
import { fetcher } from '#/api/GraphQLApi';
import { listOnce } from '#/models/library/stable-list';
import { followUser } from '#/store/late-answers';

/** Returns the key of a record's list entry, which all episodes of a series share. */
export const getEntryKey = ({ bookId, bookShell: { book }, type }: Pick<ReadRecord, 'bookId' | 'bookShell' | 'type'>) =>
  type === ReadRecordType.Series && book.categories.some(({ isSeries }) => isSeries) ? (book.series?.id ?? bookId) : bookId;

export const listEntriesOnce = (records: readonly ReadRecord[]): ReadRecord[] => listOnce(records, getEntryKey);

/** Puts a reloaded record in place of the old one. An episode replaces the entry of its series. */
export const replaceRecord = (records: readonly ReadRecord[], renewed: ReadRecord): ReadRecord[] => {
  const replaced = [renewed.bookId, getEntryKey(renewed)];
  return records.map(record => (replaced.includes(getEntryKey(record)) ? renewed : record));
};

export type RecentReadPages = Pages<RecentReadQuery, RecentReadQueryVariables>;

const findLists = (client: QueryClient) => client.getQueryCache().findAll({ queryKey: useInfiniteRecentReadQuery.getKey() });

/** Loads the store's read record of a book, or of its series for an episode. */
export async function loadReadRecord(client: QueryClient, bookId: string): Promise<ReadRecord | null> {
  const { recentReadRecordByBookId } = await client.fetchQuery({
    gcTime: 0,
    queryFn: fetcher(RecentReadRecordByBookIdDocument, { bookId }, readRecordAnswer),
    queryKey: useRecentReadRecordByBookIdQuery.getKey({ bookId }),
    staleTime: 0,
  });
  return recentReadRecordByBookId;
}

/** Reloads a book's read record in every list. Returns whether the store had one. */
export async function renewRecentRead(client: QueryClient, bookId: string): Promise<boolean> {
  const isSameUser = followUser();
  const renewed = await loadReadRecord(client, bookId);
  if (!renewed) return false;
  const renewPages = (known?: RecentReadPages) =>
    known && {
      ...known,
      pages: known.pages.map(({ recentRead }) => ({ recentRead: { ...recentRead, items: replaceRecord(recentRead.items, renewed) } })),
    };
  await Promise.all(
    findLists(client).map(async list => {
      // A page that is still loading would bring back the old record, so the update waits for it.
      await list.promise?.catch(() => {});
      if (isSameUser()) client.setQueryData(list.queryKey, renewPages, { updatedAt: list.state.dataUpdatedAt });
    }),
  );
  return true;
}

/** Reloads the listed records of these books, since a record contains the book's ownership. */
export async function renewOwnedBooks(client: QueryClient, bookIds: readonly string[]): Promise<void> {
  const listed = findLists(client).flatMap(
    ({ state }) => (state.data as RecentReadPages | undefined)?.pages.flatMap(({ recentRead }) => recentRead.items) ?? [],
  );
  const renewed = bookIds.filter(id => listed.some(({ bookId }) => bookId === id));
  await Promise.all(renewed.map(id => renewRecentRead(client, id)));
}
