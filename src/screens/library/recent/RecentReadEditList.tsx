import { useQueryClient } from '@tanstack/react-query';
import { ReadRecordType, RemoveRecentReadsOption, RemoveRecentReadsStatus, useRemoveRecentReadsMutation } from '#/api/graphql';
import { fire } from '#/bridges/host-module';
import { useRouteParams, useScreenName } from '#/context/route';
import { LibraryTabType } from '#/models/library/library-tabs';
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

const dialog = {
  getContent: (count: number) => `선택한 ${count}개 항목을 삭제하시겠습니까?`,
  type: ModalType.RemoveRecentReads,
};

const EditedRecord = ({ item }: { item: RecentRecordWithLibraryBook }) => <EditItem id={item.bookId} {...describeRecord(item)} />;
const renderItem = (item: RecentRecordWithLibraryBook) => <EditedRecord item={item} />;

/** Takes books out of the recently read ones. */
export function RecentReadEditList() {
  const { categoryIncludes, initialScrollIndex } = useRouteParams('RecentReadEditList');
  const screenName = useScreenName();
  const client = useQueryClient();
  const pages = useLoadRecentRead({ categoryIncludes, enabled: false });
  const { itemCount, items } = useGrowingList(pages, getEntryKey);
  /** The store knows a series by the episode that was read last, which may have changed since it was listed here. */
  const loadLatestId = async (bookId: string, isKept: boolean) => {
    const listed = items.find(item => item.bookId === bookId);
    if (listed?.type !== ReadRecordType.Series) return bookId;
    const knownId = pages.books.find(book => getEntryKey(book) === getEntryKey(listed))?.bookId ?? bookId;
    const latest = await loadReadRecord(client, knownId);
    // An id that the store doesn't know removes nothing, but it keeps nothing either.
    if (!latest && isKept) throw new Error(`no read record: ${knownId}`);
    return latest?.bookId ?? knownId;
  };
  const { write: setMessage } = useSlice('RemoveRecentReadsMessage');
  const { removeRecentReadQueries } = useResetRecentRead();
  const { mutateAsync } = useRemoveRecentReadsMutation();

  const edit = useLibraryEdit({
    categoryIncludes,
    dialog,
    filterCount: itemCount,
    items,
    remove: async variables => {
      const isSameUser = followUser();
      const isKept = variables.option === RemoveRecentReadsOption.Exclude;
      const bookIds = await Promise.all(variables.bookIds.map(id => loadLatestId(id, isKept))).catch(() => undefined);
      if (!isSameUser()) return false;
      if (!bookIds) {
        fire(tellFailure());
        return false;
      }
      const answer = await mutateAsync({ ...variables, bookIds }).catch(() => undefined);
      if (answer?.removeRecentReads?.status !== RemoveRecentReadsStatus.Success || !isSameUser()) return false;
      setMessage(answer.removeRecentReads.message ?? '');
      // The list behind loads anew, whether or not there is something to tell.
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
