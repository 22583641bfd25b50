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

/** A series is listed once, whatever episode of it was read last. */
export const getEntryKey = ({ bookId, bookShell: { book }, type }: Pick<ReadRecord, 'bookId' | 'bookShell' | 'type'>) =>
  type === ReadRecordType.Series && book.categories.some(({ isSeries }) => isSeries) ? (book.series?.id ?? bookId) : bookId;

export const listEntriesOnce = (records: readonly ReadRecord[]): ReadRecord[] => listOnce(records, getEntryKey);

/** The list with a renewed record in the old place: for an episode that is the entry of its series. */
export const replaceRecord = (records: readonly ReadRecord[], renewed: ReadRecord): ReadRecord[] => {
  const replaced = [renewed.bookId, getEntryKey(renewed)];
  return records.map(record => (replaced.includes(getEntryKey(record)) ? renewed : record));
};

export type RecentReadPages = Pages<RecentReadQuery, RecentReadQueryVariables>;

const findLists = (client: QueryClient) => client.getQueryCache().findAll({ queryKey: useInfiniteRecentReadQuery.getKey() });

/** What the store knows now of a book that was read: for an episode, that is the record of its series. */
export async function loadReadRecord(client: QueryClient, bookId: string): Promise<ReadRecord | null> {
  const { recentReadRecordByBookId } = await client.fetchQuery({
    gcTime: 0,
    queryFn: fetcher(RecentReadRecordByBookIdDocument, { bookId }, readRecordAnswer),
    queryKey: useRecentReadRecordByBookIdQuery.getKey({ bookId }),
    staleTime: 0,
  });
  return recentReadRecordByBookId;
}

/** Shows it in every list. Tells whether the store had a record. */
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
      // A page on its way brings the others back as they were.
      await list.promise?.catch(() => {});
      if (isSameUser()) client.setQueryData(list.queryKey, renewPages, { updatedAt: list.state.dataUpdatedAt });
    }),
  );
  return true;
}

/** Lists say of each book how it is owned. */
export async function renewOwnedBooks(client: QueryClient, bookIds: readonly string[]): Promise<void> {
  const listed = findLists(client).flatMap(
    ({ state }) => (state.data as RecentReadPages | undefined)?.pages.flatMap(({ recentRead }) => recentRead.items) ?? [],
  );
  const renewed = bookIds.filter(id => listed.some(({ bookId }) => bookId === id));
  await Promise.all(renewed.map(id => renewRecentRead(client, id)));
}
