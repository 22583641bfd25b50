import { postScreenWriter, postUnscreenWriter } from '#/api/comment-writers';
import { Logger } from '#/base/Logger';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { useCommentOperations } from '../state/useComment';
import { useCommentRepliesOperations } from '../state/useCommentReplies';

type Item = { userIdx: number; isScreened?: boolean } | undefined;

/** All blocked writers of a list: those blocked before it was opened are known by their records alone. */
function changeBlockedIds(blockedIds: readonly number[] = [], items: readonly Item[], writer: number, isBlocked: boolean): number[] {
  const ids = new Set([...blockedIds, ...items.flatMap(item => (item?.isScreened ? [item.userIdx] : []))]);
  if (isBlocked) ids.add(writer);
  else ids.delete(writer);
  return [...ids];
}

/** Blocks a writer, given by the account's index, or lifts the block. */
export function useUserBlock() {
  const comments = useCommentOperations();
  const replies = useCommentRepliesOperations();

  const show = (writer: number, isBlocked: boolean) => {
    const list = comments.read();
    const answers = replies.read();
    comments.updateState({ blockedIds: changeBlockedIds(list.blockedIds, list.comments ?? [], writer, isBlocked) });
    const items = [answers.comment, ...(answers.replies ?? [])];
    replies.updateState({ blockedIds: changeBlockedIds(answers.blockedIds, items, writer, isBlocked) });
  };

  return (writer: number, isBlocked: boolean): Promise<void> =>
    (isBlocked ? postScreenWriter : postUnscreenWriter)(writer).then(
      () => {
        ToastHandler.showToast(isBlocked ? ToastType.UserBlocked : ToastType.UserUnblocked);
        show(writer, isBlocked);
      },
      (error: unknown) => {
        Logger.error('User block error', error);
        return tellFailure();
      },
    );
}
