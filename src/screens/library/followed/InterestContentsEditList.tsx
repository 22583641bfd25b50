import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { RemoveUserInterestBookResponseStatus, useInfiniteUserInterestBookQuery, useRemoveUserInterestBookMutation } from '#/api/graphql';
import { useRouteParams, useScreenName } from '#/context/route';
import type { InterestContentsWithLibraryBook } from '#/models/library/followed-titles/items';
import { buildRenewInterestBooks } from '#/models/library/followed-titles/pages';
import { LibraryTabType } from '#/models/library/library-tabs';
import { forgetQueries } from '#/store/forget-queries';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { ModalType } from '#/ui/dialog/contents';
import { EditItem } from '../edit/EditItem';
import { EditScreen } from '../edit/EditScreen';
import { useLibraryEdit } from '../edit/useLibraryEdit';
import { useFollowedBook } from './useFollowedBook';
import { useLoadInterestContents } from './useLoadInterestContents';

type Item = InterestContentsWithLibraryBook;

const dialog = {
  getContent: (count: number) => `선택한 ${count}개 항목을 삭제하시겠습니까?\n삭제 시 업데이트 알림을 받을 수 없습니다.`,
  title: '관심 작품에서 삭제',
  type: ModalType.RemoveInterestContents,
};

const EditedTitle = ({ item }: { item: Item }) => <EditItem id={item.bookId} {...useFollowedBook(item)} />;
const renderItem = (item: Item) => <EditedTitle item={item} />;

/** What was listed once stays where it is, whatever is loaded meanwhile. */
function useGrowingList(books: readonly Item[]) {
  const grow = (list: readonly Item[], positions: ReadonlyMap<string, number>) => {
    const { newInterestBooks, newInterestBooksMap } = buildRenewInterestBooks({
      books,
      prevBooksMap: positions,
      prevInterestBooks: list,
    });
    return { books, list: newInterestBooks, positions: newInterestBooksMap };
  };
  const [known, setKnown] = useState(() => grow([], new Map()));
  if (known.books !== books) setKnown(grow(known.list, known.positions));
  return known.list;
}

/** Takes titles out of the followed ones. */
export function InterestContentsEditList() {
  const { categoryIncludes, initialScrollIndex } = useRouteParams('InterestContentsEditList');
  const screenName = useScreenName();
  const { data, isFetchingNextPage, itemCount, onEndReached } = useLoadInterestContents({
    categoryIncludes,
    enabled: false,
    isEditMode: true,
    screenName,
  });
  const items = useGrowingList(data);
  const { write: setMessage } = useSlice('RemoveInterestContentsMessage');
  const client = useQueryClient();
  const { mutateAsync } = useRemoveUserInterestBookMutation();

  const edit = useLibraryEdit({
    categoryIncludes,
    dialog,
    filterCount: itemCount,
    items,
    remove: async variables => {
      const isSameUser = followUser();
      const answer = await mutateAsync(variables).catch(() => undefined);
      if (answer?.removeUserInterestBook?.status !== RemoveUserInterestBookResponseStatus.Success || !isSameUser()) return false;
      setMessage('삭제되었습니다.');
      // The list behind loads anew, or has nothing to show: not what was deleted.
      forgetQueries(client, { queryKey: useInfiniteUserInterestBookQuery.getKey() });
      return true;
    },
    screenName,
    type: LibraryTabType.InterestContents,
  });
  return (
    <EditScreen
      edit={edit}
      initialScrollIndex={initialScrollIndex}
      isFetchingNextPage={isFetchingNextPage}
      items={items}
      renderItem={renderItem}
      title="관심 작품 편집"
      onEndReached={onEndReached}
    />
  );
}
