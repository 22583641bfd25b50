/*
 * Checks how an answer becomes a title and a list of books, including the shortened id and the
 * empty values for a refused or untitled answer.
 */
import { expect, test } from 'vitest';
import { readBooks } from './books-of-answer';

const titleOf = (userId: string, postfix: string) =>
  readBooks({ data: { items: [], title: { postfix, userId } }, message: '', success: true }).title;

// The postfix of the first two rows has 4 characters, which leaves 20 - 4 = 16 for the id: 16 fit
// whole, 17 are cut to 16 and get dots. The last postfix has 22, so the room is 0 and only the
// dots remain of the id.
test.each([
  ['a'.repeat(16), '님의 책', `${'a'.repeat(16)}님의 책`],
  ['a'.repeat(17), '님의 책', `${'a'.repeat(16)}...님의 책`],
  ['reader', '님이 오늘 밤 잠들기 전까지 읽을 이야기', '...님이 오늘 밤 잠들기 전까지 읽을 이야기'],
])('%s and %s make a title that fits', (userId, postfix, title) => expect(titleOf(userId, postfix)).toBe(title));

test('reads a refused response as an empty list, and a missing title as empty', () => {
  expect(readBooks({ success: false } as never)).toEqual({ items: [], title: '' });
  expect(readBooks({ data: { items: [] }, message: '', success: true })).toEqual({ items: [], title: '' });
});
