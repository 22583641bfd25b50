/*
 * Lays out a comment list screen: the bar, then the list or the error page, inside a frame that
 * makes room for the keyboard. The caller owns the list and passes in the result of
 * useCommentList, while the count and the sort order come from the comment state that stacked
 * screens share. Presses on the bar and on comments go to the handlers of useComments. Refreshing,
 * paging and restarting go back to the list object.
 */
import type { CommentSortType } from '#/api/comment-records';
import { getNumberWithComma } from '#/base/price-and-count-text';
import { useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { KeyboardAvoidingView } from '#/ui/primitives/KeyboardAvoidingView';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { useComments } from '../actions/useComments';
import { CommentNavigationBar } from '../header/CommentNavigationBar';
import { COMMENT_INPUT_HEIGHT } from '../input/CommentInput';
import { useComment } from '../state/useComment';
import { CommentList } from './CommentList';
import type { useCommentList } from './useCommentList';

interface Props {
  title: string;
  list: ReturnType<typeof useCommentList>;
  /** Whether new comments can be written. Existing ones can always be revised. */
  isShowInput: boolean;
  /** Whether the user can choose the sort order, which reloads the list. */
  hasSortTypes?: boolean;
}

/** A list of comments under its bar, or the error page in its place. */
export function CommentsBody({ title, list, isShowInput, hasSortTypes = false }: Props) {
  const screenName = useScreenName();
  const { bottom } = useSafeAreaInsets();
  const { commentsCount, sortType } = useComment();
  const { onPressBack, onPressLike, onPressReply, onPressSortType } = useComments(screenName);

  // The order of these calls matters. sortBy restarts the list at once, and the serial's page
  // request reads the sort order from the shared state, which sortBy does not write itself.
  // Restarting first would ask for the old order again.
  const chooseSortType = (choice: CommentSortType) => {
    onPressSortType(choice);
    list.sortBy(choice);
  };
  // With an input, toasts are raised by its height plus the bottom inset; without one, no position
  // is passed. The count appears only while this list is on, because the shared state may
  // otherwise describe another list.
  return (
    <ScreenFrame hasBottomBar toastPosition={isShowInput ? { bottom: COMMENT_INPUT_HEIGHT + bottom } : undefined}>
      <CommentNavigationBar
        title={title}
        subtitle={list.isOn && commentsCount !== undefined ? getNumberWithComma(commentsCount) : ''}
        sortType={hasSortTypes ? sortType : undefined}
        onPressBack={onPressBack}
        onPressSortType={chooseSortType}
      />
      <KeyboardAvoidingView>
        <NetworkErrorBoundary
          isRefreshing={list.isRefreshing}
          isServiceError={list.isServiceError}
          screenName={screenName}
          transformY={-NAVBAR_HEIGHT}
          onRefresh={() => void list.refresh()}
        >
          <CommentList
            isOn={list.isOn}
            isShowInput={isShowInput}
            loadNext={list.loadNext}
            restart={list.restart}
            onPressLike={onPressLike}
            onPressReply={onPressReply}
          />
        </NetworkErrorBoundary>
      </KeyboardAvoidingView>
    </ScreenFrame>
  );
}
