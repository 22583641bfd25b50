import { expect, test } from 'vitest';
import { readComment, readPage, readReply } from './comment-answers';

const comment = { bookId: 2, commentId: 7, content: '글', created: '2026-03-05', likeCount: 3, replyCount: 1, userIdx: 9 };

test('a record with a gap is filled in, and one without its ids costs its own row only', () => {
  const comments = [comment, { ...comment, created: null, likeCount: null, replyCount: {}, bookId: undefined, content: 5 }];
  const lost = [null, 'x', { ...comment, commentId: null }, { ...comment, userIdx: undefined }];
  const page = readPage({ limit: 7, comments: [...lost, ...comments] }, 'comments', record => readComment(record, '1'));
  expect(page).toMatchObject({ isLast: true, items: [comment, { bookId: '1', content: '', created: '', likeCount: 0, replyCount: 0 }] });
  expect(readReply({ created: null, replyId: 1, userIdx: 9 })).toMatchObject([{ content: '', created: '' }]);
});

test.each([null, {}, 'x', 4])('%j in place of the records is an empty page', comments => {
  expect(readPage({ limit: 50, comments }, 'comments', readReply)).toEqual({ isLast: true, items: [] });
});
