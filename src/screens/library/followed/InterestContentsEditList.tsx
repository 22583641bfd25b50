/*
 * Lets the user select followed titles and delete them. The rows come from the same loader and
 * category includes as the list behind this screen, and useLibraryEdit gets the remove function
 * that does the actual deletion. After a success, that function leaves a message for the list and
 * makes it forget its titles.
 */
import { RemoveUserInterestBookResponseStatus } from '#/api/graphql/enums';
import { useRemoveUserInterestBookMutation } from '#/api/graphql/followed-titles';
import { useRouteParams, useScreenName } from '#/context/route';
import type { InterestContentsWithLibraryBook } from '#/models/library/followed-titles/items';
import { useLoadInterestContents } from '#/models/library/followed-titles/useLoadInterestContents';
import { useResetInterestContents } from '#/models/library/followed-titles/useResetInterestContents';
import { LibraryTabType } from '#/models/library/library-tabs';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { ModalType } from '#/ui/dialog/contents';
import { EditItem } from '../edit/EditItem';
import { EditScreen } from '../edit/EditScreen';
import { useGrowingList } from '../edit/useGrowingList';
import { useLibraryEdit } from '../edit/useLibraryEdit';
import { useFollowedBook } from './useFollowedBook';

type Item = InterestContentsWithLibraryBook;

const dialog = {
  getContent: (count: number) => `선택한 ${count}개 항목을 삭제하시겠습니까?\n삭제 시 업데이트 알림을 받을 수 없습니다.`,
  title: '관심 작품에서 삭제',
  type: ModalType.RemoveInterestContents,
};

/**
 * Defined outside the component, so useGrowingList gets the same function on each render.
 */
const idOf = ({ bookId }: Item) => bookId;

/**
 * renderItem is a plain function and may not call hooks itself, so this component gives
 * useFollowedBook a place to run for each row.
 */
const EditedTitle = ({ item }: { item: Item }) => <EditItem id={item.bookId} {...useFollowedBook(item)} />;
const renderItem = (item: Item) => <EditedTitle item={item} />;

export function InterestContentsEditList() {
  const { categoryIncludes, initialScrollIndex } = useRouteParams('InterestContentsEditList');
  const screenName = useScreenName();
  // enabled is false because opening the editor should not ask for a load by itself. Further pages
  // still come through onEndReached.
  const pages = useLoadInterestContents({ categoryIncludes, enabled: false });
  const { itemCount, items } = useGrowingList(pages, idOf);
  const { write: setMessage } = useSlice('RemoveInterestContentsMessage');
  const { forgetFollowedTitles } = useResetInterestContents();
  const { mutateAsync } = useRemoveUserInterestBookMutation();

  const edit = useLibraryEdit({
    categoryIncludes,
    dialog,
    filterCount: itemCount,
    items,
    // Resolves to true only when the deletion is confirmed for the same user, otherwise to false.
    // A failed request does not reject.
    remove: async variables => {
      // Has to come before the request, as it marks the user to whom the answer will belong.
      const isSameUser = followUser();
      const answer = await mutateAsync(variables).catch(() => undefined);
      // A rejected request has become undefined and fails the status check like any other answer
      // that is not a success. If the user has changed meanwhile, even a success leaves the
      // message and the stored titles alone, since they now belong to someone else.
      if (answer?.removeUserInterestBook?.status !== RemoveUserInterestBookResponseStatus.Success || !isSameUser()) return false;
      setMessage('삭제되었습니다.');
      // The list behind must not show the deleted titles, even if it fails to reload.
      forgetFollowedTitles();
      return true;
    },
    screenName,
    type: LibraryTabType.InterestContents,
  });
  return (
    <EditScreen
      edit={edit}
      initialScrollIndex={initialScrollIndex}
      isFetchingNextPage={pages.isFetchingNextPage}
      items={items}
      renderItem={renderItem}
      title="관심 작품 편집"
      onEndReached={pages.onEndReached}
    />
  );
}
