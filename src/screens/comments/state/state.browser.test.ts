import { beforeEach, expect, test } from 'vitest';
import type { CommentItem } from '#/api/comment-records';
import { type CommentRepliesState, type CommentState, initialCommentRepliesState, initialSlices } from '#/store/slices';
import { createCommentOperations } from './comment-slice';
import { createReplyOperations } from './replies-slice';

function slice<State>(initial: State) {
  let state = initial;
  return {
    read: () => state,
    write: (update: State | ((current: State) => State)) =>
      void (state = typeof update === 'function' ? (update as (current: State) => State)(state) : update),
  };
}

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
beforeEach(() => {
  comments = createCommentOperations((list = slice<CommentState>(initialSlices.Comment)));
  replies = createReplyOperations((answers = slice<CommentRepliesState>(initialCommentRepliesState)));
});
const ids = () => list.read().comments?.map(({ commentId }) => commentId);

test('a new comment stands below the best ones, and a deletion can be undone', () => {
  comments.deleteCommentItem('a');
  expect(list.read()).toEqual(initialSlices.Comment);
  comments.updateComments([comment('b1', { isBest: true }), comment('c1'), comment('b2', { isBest: true }), comment('c2')]);
  comments.registerCommentItem(comment('new'));
  expect(ids()).toEqual(['b1', 'b2', 'new', 'c1', 'c2']);
  expect(list.read()).toMatchObject({ commentsCount: 1, myComment: { commentId: 'new' } });

  const before = list.read();
  comments.deleteCommentItem('new');
  expect([ids(), list.read().commentsCount, list.read().myComment]).toEqual([['b1', 'b2', 'c1', 'c2'], 0, undefined]);
  comments.updateComments([comment('c3')]);
  comments.restoreCommentItem('new', before, true);
  expect(ids()).toEqual(['b1', 'b2', 'new', 'c1', 'c2', 'c3']);
  expect(list.read()).toMatchObject({ commentsCount: 1, myComment: { commentId: 'new' } });
});

test('a list of blocked writers marks what is listed, and an empty one unmarks it', () => {
  comments.updateComments([comment('a'), comment('b', { isScreened: true, userIdx: 8 })]);
  const marks = () => list.read().comments?.map(({ isScreened }) => Boolean(isScreened));
  comments.updateState({ commentsCount: 3, comments: [] });
  expect(marks()).toEqual([false, true]);
  comments.updateState({ blockedIds: [7] });
  expect(marks()).toEqual([true, false]);
  comments.updateState({ blockedIds: [] });
  expect(marks()).toEqual([false, false]);
});

test('a list that begins anew keeps the order and what is known of the book', () => {
  const known = { bookId: '1', commentsCount: 3, sortType: 'RECENT_FIRST' } as const;
  comments.updateState({ ...known, isLast: true, offset: 50 });
  comments.updateComments([comment('a')]);
  comments.resetComments();
  expect(list.read()).toEqual({ ...known, comments: undefined, isLast: false, isLoading: false, offset: 0 });
  comments.resetState();
  expect(list.read()).toMatchObject({ sortType: 'MOST_LIKED' });
  expect([list.read().bookId, list.read().commentsCount]).toEqual([undefined, undefined]);
});

test('replies count with their comment', () => {
  replies.updateReplies([reply('a'), reply('b')]);
  replies.deleteReplyItem('a');
  replies.registerReplyItem(reply('c'));
  expect(answers.read().replies).toHaveLength(2);

  replies.updateState({ comment: comment('1') });
  replies.registerReplyItem(reply('c'));
  const before = answers.read();
  replies.deleteReplyItem('a');
  expect(answers.read()).toMatchObject({ comment: { replyCount: 2 }, replies: [{ replyId: 'b' }, { replyId: 'c' }] });
  replies.restoreReplyItem('a', before);
  expect(answers.read()).toEqual(before);
});
