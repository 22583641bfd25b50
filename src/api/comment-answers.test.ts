/*
 * Feeds damaged answers to the comment readers and checks which records survive and with what
 * defaults. A comment without a book id takes the one given to `commentOn`, here '1'.
 */
import { expect, test } from 'vitest';
import { commentOn, pageOf, reply } from './comment-answers';

const comment = { bookId: 2, commentId: 7, content: '글', created: '2026-03-05', likeCount: 3, replyCount: 1, userIdx: 9 };

test('missing fields of a comment get defaults, and only a comment without its ids is left out', () => {
  const comments = [comment, { ...comment, created: null, likeCount: null, replyCount: {}, bookId: undefined, content: {} }];
  const lost = [null, 'x', { ...comment, commentId: null }, { ...comment, userIdx: undefined }];
  // Six records are sent, of which two are usable. `isLast` compares the limit with the six, so 7
  // makes this the last page and 6 would not.
  const page = pageOf('comments', commentOn('1'))({ limit: 7, comments: [...lost, ...comments] });
  expect(page).toMatchObject({ isLast: true, items: [comment, { bookId: '1', content: '', created: '', likeCount: 0, replyCount: 0 }] });
  expect(reply({ created: null, replyId: 1, userIdx: 9 })).toMatchObject({ content: '', created: '' });
});

test.each([null, {}, 'x', 4])('%j instead of a list of comments is read as an empty page', comments => {
  expect(pageOf('comments', reply)({ limit: 50, comments })).toEqual({ isLast: true, items: [] });
});
