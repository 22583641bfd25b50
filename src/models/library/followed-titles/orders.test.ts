/*
 * Checks the sort key and the tie-break of each order. Ids compare as numbers, since '9' comes
 * before '10'.
 */
import { expect, test } from 'vitest';
import { UserInterestBookOrderFilter } from '#/api/graphql/enums';
import type { UserInterestBookEntry } from '#/api/graphql/followed-titles';
import { sortItems } from './orders';

const entry = (bookId: string, more: object = {}) =>
  ({
    bookId,
    bookShell: { book: {} },
    lastEnabledAt: '2026-01-01',
    lastRegDate: '2026-01-01',
    title: '가',
    type: 'SINGLE_BOOK',
    ...more,
  }) as UserInterestBookEntry;

test('each sort order breaks ties by book id', () => {
  const ids = (order: string, ...entries: UserInterestBookEntry[]) => sortItems(order, entries).map(item => item.bookId);
  // Differs in `lastEnabledAt` and `title` but not in `lastRegDate`.
  const late = { lastEnabledAt: '2026-02-01T00:00:00+09:00', title: '나' };
  const { RegDate, Title, Update } = UserInterestBookOrderFilter;
  // `Update` goes by `lastRegDate` and `RegDate` by `lastEnabledAt`, both with the newest first.
  expect(ids(Update, entry('10'), entry('9'), entry('30', { lastRegDate: '2026-01-02' }))).toEqual(['30', '9', '10']);
  expect(ids(RegDate, entry('10'), entry('9'), entry('30', late))).toEqual(['30', '9', '10']);
  expect(ids(Title, entry('1', late), entry('10'), entry('9'))).toEqual(['9', '10', '1']);
});
