/*
 * Blocks or unblocks a writer on the server, then applies the change to the open lists. Unlike a
 * like, it is shown after the server has accepted it, so a failure leaves nothing to undo.
 */
import { postScreenWriter, postUnscreenWriter } from '#/api/comment-writers';
import { Logger } from '#/base/Logger';
import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { block, noteAccepted } from '../state/changes';
import { type Lists, showChange, useLists } from './lists';

async function setBlocked(lists: Lists, writer: number, isBlocked: boolean): Promise<void> {
  const isSameUser = followUser();
  try {
    await (isBlocked ? postScreenWriter : postUnscreenWriter)(writer);
  } catch (error) {
    Logger.error('User block error', error);
    if (isSameUser()) await tellFailure();
    return;
  }
  // The block belongs to the user who pressed. After a change of user, it must not hide comments
  // in the new user's lists.
  if (!isSameUser()) return;
  const change = block(writer, isBlocked);
  noteAccepted(change);
  showChange(lists, change);
  ToastHandler.showToast(isBlocked ? ToastType.UserBlocked : ToastType.UserUnblocked);
}

/** Blocks a writer, given by the account's index, or lifts the block. */
export function useUserBlock() {
  const lists = useLists();
  return (writer: number, isBlocked: boolean) => setBlocked(lists, writer, isBlocked);
}
