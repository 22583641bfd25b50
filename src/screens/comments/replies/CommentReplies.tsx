/*
 * Shows the replies of the comment named by the route. The comment and replies live in a shared
 * slice: one hook loads them and tells whether they belong to this screen, and the list component
 * renders them. A submitted text first passes a confirmation dialog, then goes to `write`, which
 * registers it, informs the input, scrolls to the new reply and logs the event.
 */
import { useRef } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { ModalType } from '#/ui/dialog/contents';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { KeyboardAvoidingView } from '#/ui/primitives/KeyboardAvoidingView';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { useComments } from '../actions/useComments';
import { useRegisterReply } from '../actions/useWriteReply';
import { CommentNavigationBar } from '../header/CommentNavigationBar';
import { COMMENT_INPUT_HEIGHT, type CommentInputHandle } from '../input/CommentInput';
import { confirmOnline } from '../item/dialogs';
import { useCommentReplies } from '../state/useCommentReplies';
import { SerialBookReplies } from './SerialBookReplies';
import { useNewReply } from './useNewReply';
import { useReplies } from './useReplies';
import { useReplyPresses } from './useReplyPresses';

export function CommentReplies() {
  const { bookId, commentId } = useRouteParams('CommentReplies');
  const screenName = useScreenName();
  const { bottom } = useSafeAreaInsets();
  const { comment, read } = useCommentReplies();
  const { hasFailed, isOn, isRefreshing, loadNext, refresh } = useReplies(bookId, commentId);
  const { onPressBack, onPressLike, onPressReply } = useComments(screenName);
  const replyPresses = useReplyPresses(screenName);
  const registerReply = useRegisterReply();
  // Reads the slice when called, not when rendered, so a reply registered after this render is
  // already found as the last one.
  const { listRef, onContentSizeChange, onScroll, showNewReply } = useNewReply(() => read().replies?.at(-1));
  const input = useRef<CommentInputHandle>(null);

  const write = async (content: string) => {
    const answered = await registerReply(content);
    // Without a comment id as the result, the input hears of no success, and nothing is scrolled
    // or logged.
    if (!answered) return;
    input.current?.onSubmitSuccess(content);
    // Must come after the registration: it follows the last reply in the slice, and only if that
    // reply is the user's own.
    showNewReply();
    Analytics.logEvent(screenName, 'add', 'reply', { commentId: answered });
  };
  // Toasts are raised by the input's height plus the bottom inset, so that they appear above the
  // input. The subtitle stays empty while the slice holds another screen's comment.
  return (
    <ScreenFrame hasBottomBar toastPosition={{ bottom: COMMENT_INPUT_HEIGHT + bottom }}>
      <CommentNavigationBar title="답글" subtitle={isOn && comment ? String(comment.replyCount) : ''} onPressBack={onPressBack} />
      <KeyboardAvoidingView>
        <NetworkErrorBoundary isRefreshing={isRefreshing} isServiceError={hasFailed} onRefresh={() => void refresh()}>
          <SerialBookReplies
            {...replyPresses}
            commentInputRef={input}
            isOn={isOn}
            listRef={listRef}
            loadNext={loadNext}
            screenName={screenName}
            onContentSizeChange={onContentSizeChange}
            onPressLike={onPressLike}
            onPressReply={onPressReply}
            onScroll={onScroll}
            onSubmit={content => void confirmOnline({ type: ModalType.AddReply, answer: '등록', onConfirm: () => write(content) })}
          />
        </NetworkErrorBoundary>
      </KeyboardAvoidingView>
    </ScreenFrame>
  );
}
