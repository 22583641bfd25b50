/*
 * Lets the user pick recently read books and removes them through a mutation. The lines come from
 * the same loading hook as the list behind, and useLibraryEdit calls remove with the chosen option
 * and ids. Before the mutation, the ids of series are brought up to date, in a strict or a lenient
 * way depending on the option. On success the server's message goes into the store, where the
 * list's toast picks it up, and the recent read queries are removed.
 */
import { useQueryClient } from '@tanstack/react-query';
import { ReadRecordType, RemoveRecentReadsOption, RemoveRecentReadsStatus } from '#/api/graphql/enums';
import { useRecentReadQuery, useRemoveRecentReadsMutation } from '#/api/graphql/recently-read';
import { fire } from '#/bridges/host-module';
import { useRouteParams, useScreenName } from '#/context/route';
import { LibraryTabType } from '#/models/library/library-tabs';
import { FIRST_PAGE } from '#/models/library/pages';
import type { RecentRecordWithLibraryBook } from '#/models/library/recently-read/items';
import { getEntryKey, loadReadRecord } from '#/models/library/recently-read/renewal';
import { useLoadRecentRead } from '#/models/library/recently-read/useLoadRecentRead';
import { useResetRecentRead } from '#/models/library/recently-read/useResetRecentRead';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { ModalType } from '#/ui/dialog/contents';
import { tellFailure } from '#/ui/network-error/check-network';
import { EditItem } from '../edit/EditItem';
import { EditScreen } from '../edit/EditScreen';
import { useGrowingList } from '../edit/useGrowingList';
import { useLibraryEdit } from '../edit/useLibraryEdit';
import { describeRecord } from './describe-record';

/**
 * The count is the number of items that the removal would affect, as put into the question to the
 * user.
 */
const dialog = {
  getContent: (count: number) => `선택한 ${count}개 항목을 삭제하시겠습니까?`,
  type: ModalType.RemoveRecentReads,
};

const EditedRecord = ({ item }: { item: RecentRecordWithLibraryBook }) => <EditItem id={item.bookId} {...describeRecord(item)} />;
const renderItem = (item: RecentRecordWithLibraryBook) => <EditedRecord item={item} />;

export function RecentReadEditList() {
  const { categoryIncludes, initialScrollIndex } = useRouteParams('RecentReadEditList');
  const screenName = useScreenName();
  const client = useQueryClient();
  const pages = useLoadRecentRead({ categoryIncludes, enabled: false });
  // Lines are identified by their entry key and not by the book id, since the id of a series can
  // change between two loads.
  const { itemCount, items } = useGrowingList(pages, getEntryKey);
  // Disabled, so it loads nothing until loadNewest is called. With a gcTime of 0 the answer is not
  // kept in the cache once the query is unused.
  const { refetch: loadNewest } = useRecentReadQuery(
    { categoryIncludes: [...categoryIncludes], pagination: FIRST_PAGE },
    { enabled: false, gcTime: 0 },
  );

  const isSeries = (bookId: string) => items.some(item => item.bookId === bookId && item.type === ReadRecordType.Series);
  /** The store knows a series by the episode that was read last, which may have changed since it was listed here. */
  const findId = (bookId: string, records: readonly Parameters<typeof getEntryKey>[0][]) => {
    // A series listed under id 7 whose record now has the same entry key but id 9 yields 9. An id
    // that isn't listed, or has no matching record, is returned as it is.
    const listed = items.find(item => item.bookId === bookId);
    return records.find(record => listed && getEntryKey(record) === getEntryKey(listed))?.bookId ?? bookId;
  };
  /** Goes on without the newest records if they fail to load: an outdated id only leaves its book in the list. */
  const loadTickedIds = async (bookIds: readonly string[]) => {
    // Without a series among the ids, the request is skipped.
    const newest = bookIds.some(isSeries) ? (await loadNewest()).data?.recentRead.items : undefined;
    // The newest records go first because findId takes the first match. In the other order, the
    // outdated id from the loaded pages would win.
    const records = [...(newest ?? []), ...pages.books];
    return bookIds.map(id => findId(id, records));
  };
  /** Throws if the record of a series fails to load: an outdated id would remove a book that is to be kept. */
  const loadKeptIds = (bookIds: readonly string[]) =>
    Promise.all(
      bookIds.map(async id => {
        if (!isSeries(id)) return id;
        const latest = await loadReadRecord(client, findId(id, pages.books));
        if (!latest) throw new Error(`no read record: ${id}`);
        return latest.bookId;
      }),
    );
  const { write: setMessage } = useSlice('RemoveRecentReadsMessage');
  const { removeRecentReadQueries } = useResetRecentRead();
  const { mutateAsync } = useRemoveRecentReadsMutation();

  const edit = useLibraryEdit({
    categoryIncludes,
    dialog,
    filterCount: itemCount,
    items,
    remove: async variables => {
      // Taken before the first await, so that a change of user during either request is noticed.
      const isSameUser = followUser();
      // With Exclude the ids name the books that stay, otherwise the ones to remove.
      const loadIds = variables.option === RemoveRecentReadsOption.Exclude ? loadKeptIds : loadTickedIds;
      // A failure becomes undefined, which differs from an empty array: the latter is truthy and
      // still goes on to the mutation.
      const bookIds = await loadIds(variables.bookIds).catch(() => undefined);
      // Checked ahead of the failure, so that the next user doesn't get a message about someone
      // else's removal.
      if (!isSameUser()) return false;
      if (!bookIds) {
        fire(tellFailure());
        return false;
      }
      const answer = await mutateAsync({ ...variables, bookIds }).catch(() => undefined);
      // A rejected mutation arrives here as undefined and counts as a failure. After a change of
      // user, even a successful answer must not touch the message or the queries, which by then
      // serve the next user.
      if (answer?.removeRecentReads?.status !== RemoveRecentReadsStatus.Success || !isSameUser()) return false;
      setMessage(answer.removeRecentReads.message ?? '');
      // The list behind must reload even if the response has no message.
      removeRecentReadQueries();
      return true;
    },
    screenName,
    type: LibraryTabType.RecentHome,
  });
  return (
    <EditScreen
      edit={edit}
      initialScrollIndex={initialScrollIndex}
      isFetchingNextPage={pages.isFetchingNextPage}
      items={items}
      renderItem={renderItem}
      title="최근 본 편집"
      onEndReached={pages.onEndReached}
    />
  );
}
