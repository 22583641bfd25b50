import { deleteLikeComment, likeComment } from '#/api/comments';
import { AccountBridge } from '#/bridges/AccountBridge';
import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { like, noteUntilRefused } from '../state/changes';
import { findComment, type Lists, showChange, useLists } from './lists';

type Id = string | number;

interface Press {
  /** What the server last agreed to. */
  isLiked: boolean;
  /** The end of the requests sent so far. */
  sent: Promise<unknown>;
}

/** By the user and the comment. */
const presses = new Map<string, Press>();

/** Each press shows at once. Its request waits for those before it; after the last one the server's word holds. */
async function toggleLike(lists: Lists, commentId: Id) {
  const comment = findComment(lists, commentId);
  if (!comment) return;
  const isSameUser = followUser();
  const isLiked = !comment.isLikedComment;
  const key = `${AccountBridge.userIdx}/${commentId}`;
  const press = presses.get(key) ?? { isLiked: !isLiked, sent: Promise.resolve() };
  presses.set(key, press);
  const change = like(commentId, isLiked);
  showChange(lists, change);

  const { sent: before } = press;
  const send = async () => {
    await before;
    // It would count for whoever is signed in by then.
    if (!isSameUser()) throw new Error('The user has changed');
    await (isLiked ? likeComment : deleteLikeComment)(comment.bookId, commentId);
  };
  const sent = noteUntilRefused(change, send).then(
    () => void (press.isLiked = isLiked),
    () => {},
  );
  press.sent = sent;
  await sent;
  if (press.sent !== sent) return;
  presses.delete(key);
  if (press.isLiked === isLiked || !isSameUser()) return;
  showChange(lists, like(commentId, press.isLiked));
  await tellFailure();
}

/** Likes a comment on screen, or takes the like back. */
export function useClickLike() {
  const lists = useLists();
  return (commentId: Id) => toggleLike(lists, commentId);
}
