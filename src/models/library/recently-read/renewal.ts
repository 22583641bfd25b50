import type { QueryClient } from '@tanstack/react-query';
import {
  type Pages,
  type ReadRecord,
  RecentReadRecordByBookIdDocument,
  type RecentReadRecordByBookIdQuery,
  ReadRecordType,
  type RecentReadQuery,
  type RecentReadQueryVariables,
  useInfiniteRecentReadQuery,
  useRecentReadRecordByBookIdQuery,
} from '#/api/graphql';
import { fetcher } from '#/api/GraphQLApi';
import type { SyncedBook } from '#/bridges/LibraryBridge';
import { getRemoveLibraryBooksVariables } from '#/models/library/library-tabs';

/** A series is listed once, whatever episode of it was read last. */
const getEntryKey = ({ bookId, bookShell: { book }, type }: ReadRecord) =>
  type === ReadRecordType.Series && book.categories.some(({ isSeries }) => isSeries) ? (book.series?.id ?? bookId) : bookId;

/** Pages may repeat a record that has moved on the server since the one before. */
export function listOnce(records: readonly ReadRecord[]): ReadRecord[] {
  const keys = new Set<string>();
  return records.filter(record => keys.size < keys.add(getEntryKey(record)).size);
}

/** The list with the renewed record of a closed book in its old place: for an episode that is the entry of its series. */
export const replaceRecord = (records: readonly ReadRecord[], closed: SyncedBook, renewed: ReadRecord): ReadRecord[] => {
  const replaced = renewed.type === ReadRecordType.Series ? [closed.id, closed.seriesId] : [closed.id];
  return records.map(record => (replaced.includes(getEntryKey(record)) ? renewed : record));
};

/** Shows in every list how far a book was read, once the store knows it. */
export async function renewRecentRead(client: QueryClient, closed: SyncedBook): Promise<void> {
  const variables = { bookId: closed.id };
  const { recentReadRecordByBookId: renewed } = await client.fetchQuery({
    gcTime: 0,
    queryFn: fetcher<RecentReadRecordByBookIdQuery>(RecentReadRecordByBookIdDocument, variables),
    queryKey: useRecentReadRecordByBookIdQuery.getKey(variables),
    staleTime: 0,
  });
  if (!renewed) return;
  const renewPages = (known?: Pages<RecentReadQuery, RecentReadQueryVariables>) =>
    known && {
      ...known,
      pages: known.pages.map(({ recentRead }) => ({
        recentRead: { ...recentRead, items: replaceRecord(recentRead.items, closed, renewed) },
      })),
    };
  const lists = client.getQueryCache().findAll({ queryKey: useInfiniteRecentReadQuery.getKey() });
  await Promise.all(
    lists.map(async list => {
      // A page on its way brings the others back as they were.
      await list.promise?.catch(() => {});
      client.setQueryData(list.queryKey, renewPages, { updatedAt: list.state.dataUpdatedAt });
    }),
  );
}

/** Both library lists remove by the same rule. */
export const getRemoveRecentReadVariables = getRemoveLibraryBooksVariables;
