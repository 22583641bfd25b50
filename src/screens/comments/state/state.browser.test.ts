/*
 * Tests the comment and reply operations together with the changes they apply, on slices held in
 * plain variables. The first tests cover order, undo and resets. The last one covers responses
 * that were requested before, during and after a user's change, with the test itself deciding when
 * the change is accepted or refused.
 */
import { beforeEach, expect, test } from 'vitest';
import type { CommentItem } from '#/api/comment-records';
import { type CommentRepliesState, type CommentState, initialCommentRepliesState, initialSlices } from '#/store/slices';
import { deletion, followChanges, isShown, like, noteUntilRefused, replyCount, replyDeletion } from './changes';
import { createCommentOperations } from './comment-slice';
import { createReplyOperations } from './replies-slice';

/**
 * A minimal store. Like a React state setter, `write` takes either a value or a function of the
 * current state.
 */
function slice<State>(initial: State) {
  let state = initial;
  return {
    read: () => state,
    write: (update: State | ((current: State) => State)) =>
      void (state = typeof update === 'function' ? (update as (current: State) => State)(state) : update),
  };
}

/**
 * The defaults matter to the expectations below: both counts start at 2, so one like gives 3 and
 * one deleted reply gives 1.
 */
const comment = (commentId: string, traits: Partial<CommentItem> = {}): CommentItem => ({
  bookId: '1',
  commentId,
  content: '',
  created: '',
  likeCount: 2,
  replyCount: 2,
  userIdx: 7,
  ...traits,
});
const reply = (replyId: string) => ({ content: '', created: '', replyId, userIdx: 7 });

let list = slice<CommentState>(initialSlices.Comment);
let comments = createCommentOperations(list);
let answers = slice<CommentRepliesState>(initialCommentRepliesState);
let replies = createReplyOperations(answers);
// New slices keep state from passing between tests. Changes noted in the changes module are not
// reset here, so they outlive the test that noted them.
beforeEach(() => {
  comments = createCommentOperations((list = slice<CommentState>(initialSlices.Comment)));
  replies = createReplyOperations((answers = slice<CommentRepliesState>(initialCommentRepliesState)));
});
/**
 * Deleted comments stay in the slice with a mark, so they have to be filtered out here.
 */
const shownIds = () => list.read().comments?.flatMap(item => (isShown(item) ? [item.commentId] : []));

test('a new comment stands below the best ones, and a deletion can be undone', () => {
  // Before anything has loaded, a change must leave the state as it is and not create an empty
  // list.
  comments.changeComments(deletion('a', true));
  expect(list.read()).toEqual(initialSlices.Comment);
  comments.updateComments([comment('b1', { isBest: true }), comment('c1'), comment('b2', { isBest: true }), comment('c2')]);
  // The best comments are gathered first, so c1, which stood between b1 and b2, ends up below the
  // new comment.
  comments.registerCommentItem(comment('new'));
  expect(shownIds()).toEqual(['b1', 'b2', 'new', 'c1', 'c2']);
  expect(list.read()).toMatchObject({ myComment: { commentId: 'new' } });

  // The user's own comment is held both in the list and as `myComment`, and the change has to
  // reach both.
  comments.changeComments(deletion('new', true));
  expect([shownIds(), list.read().myComment?.isDeleted]).toEqual([['b1', 'b2', 'c1', 'c2'], true]);
  // A page arriving between the deletion and its undo makes no difference: the comment was only
  // marked, so it returns to third place, and c3 stays last.
  comments.updateComments([comment('c3')]);
  comments.changeComments(deletion('new', false));
  expect(shownIds()).toEqual(['b1', 'b2', 'new', 'c1', 'c2', 'c3']);
  expect(list.read()).toMatchObject({ myComment: { commentId: 'new', isDeleted: false } });
});

test('a restarted list keeps its sort order and the data about the book', () => {
  const known = { bookId: '1', commentsCount: 3, sortType: 'RECENT_FIRST' } as const;
  comments.updateState({ ...known, isLast: true, offset: 50 });
  comments.updateComments([comment('a')]);
  // Compare the two resets: this one returns the offset from 50 to 0 but keeps the book, count and
  // sort type, while `resetState` drops those as well.
  comments.resetComments();
  expect(list.read()).toEqual({ ...known, comments: undefined, isLast: false, isLoading: false, offset: 0 });
  comments.resetState();
  expect(list.read()).toMatchObject({ sortType: 'MOST_LIKED' });
  expect([list.read().bookId, list.read().commentsCount]).toEqual([undefined, undefined]);
});

test('a deleted reply can be restored, and a comment id matches as a number or a string', () => {
  replies.updateState({ comment: comment('1'), replies: [reply('a'), reply('b')] });
  replies.changeReplies(replyDeletion('a', true));
  // The number 1 finds the comment with the id `1` because ids are compared as strings. Its count
  // falls from 2 to 1.
  replies.changeReplies(replyCount(1, count => count - 1));
  expect(answers.read()).toMatchObject({ comment: { replyCount: 1 }, replies: [{ isDeleted: true }, { replyId: 'b' }] });
  replies.changeReplies(replyDeletion('a', false));
  expect(answers.read().replies!.every(isShown)).toBe(true);
});

test('a response gets the changes that its server did not know yet', async () => {
  const earlier = followChanges();
  // The promises below put their own resolve and reject functions here. This happens at once, as
  // `noteUntilRefused` calls `send` before it first waits.
  let [accept, refuse] = [() => {}, () => {}];
  const accepted = noteUntilRefused(deletion('a', true), () => new Promise<void>(resolve => (accept = resolve)));
  const refused = noteUntilRefused(like('b', true), () => new Promise((_, reject) => (refuse = () => reject(new Error('refused')))));
  const during = followChanges();
  const load = ({ toComments }: ReturnType<typeof followChanges>) => {
    const loaded = toComments([comment('a'), comment('b')]);
    return [loaded.filter(isShown).map(({ commentId }) => commentId), loaded[1]!.likeCount];
  };
  // Both changes are still pending and count as newer than any request, so a is hidden and b's
  // likes rise from 2 to 3.
  expect(load(during)).toEqual([['b'], 3]);
  accept();
  refuse();
  // Both promises must settle before the next check, since the change is numbered or dropped only
  // after `send` has finished.
  await accepted;
  await expect(refused).rejects.toThrow('refused');
  // The refused like is gone, so b is back at 2 everywhere. The deletion was accepted as number 1.
  // The first two followers asked at 0, and 1 > 0, so they still hide a. The last one asked at 1,
  // so the deletion is not applied, as its response would already include it.
  expect([earlier, during, followChanges()].map(load)).toEqual([
    [['b'], 2],
    [['b'], 2],
    [['a', 'b'], 2],
  ]);
});
