/*
 * Checks the texts that describe an episode: how it is owned, how long it is and how much of it
 * has been read. The ownership cases pass raw facts through `getOwnershipData` first, so they
 * cover both steps together.
 */
import { expect, test } from 'vitest';
import { getLastReadSerialSheetTitle } from '#/models/book/last-read-title';
import { getOwnershipData } from '#/models/book/ownership';
import { SelectableProductType } from '#/store/selectable-product-state';
import { getBookDescription } from './book-description';
import { checkOwnership, getOwnershipLabel } from './ownership';

/**
 * The table below calls this while the file loads, before the tests run. So 49.9 hours leaves
 * almost two hours to spare before the text would fall below two days.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

// A bought book keeps its label after withdrawal, although `getOwnershipLabel` checks
// `isNotForSale` first. `getOwnershipData` therefore must not set that flag for it.
test.each([
  ['withdrawn', { isOpened: false }, '판매 중지'],
  ['not owned', {}, undefined],
  ['bought', { ownership: { type: 'purchase' } }, '소장'],
  ['bought, then withdrawn', { isOpened: false, ownership: { type: 'purchase' } }, '소장'],
  ['rented', { ownership: { type: 'rental', expirationDate: inHours(49.9) } }, '2일 남음'],
  ['rented, not yet started', { ownership: { type: 'rental', expirationDate: '2999-06-30T00:00:00+09:00' } }, '대여중'],
  ['rented, expired', { ownership: { type: 'rental', expirationDate: inHours(-1) } }, '대여 만료'],
  ['subscribed', { ownership: { type: 'davavezizi', expirationDate: inHours(9) } }, '셀렉트'],
  ['subscribed, expired', { ownership: { type: 'davavezizi', expirationDate: inHours(-1) } }, undefined],
])('a row shows how the user owns the book: %s', (_, facts, label) => {
  expect(getOwnershipLabel(getOwnershipData(facts))).toBe(label);
});

// The first argument is the type of purchase the user is about to make, the second how the book is
// owned already.
test('a rented or subscribed book can still be bought', () => {
  const types = ['purchase', 'rental', 'flatrate', 'davavezizi', ''];
  expect(types.filter(type => checkOwnership(SelectableProductType.RENTAL, type))).toEqual(types.slice(0, 4));
  expect(types.filter(type => checkOwnership(SelectableProductType.PURCHASE, type))).toEqual(['purchase']);
});

// Each expected text starts with the separator, as the date always precedes it. The last case has
// no usable length and ends after the date.
test.each([
  [{ characterCount: 999, pageCount: 12, size: 500 }, ', 약 999자'],
  [{ characterCount: 10_000 }, ', 약 1.0만자'],
  [{ pageCount: 1234, size: 500 }, ', 1,234쪽'],
  [{ pageCount: 70, size: 12_340, webtoon: true }, ', 12.3MB'],
  [{ size: 2000 }, ', 2MB'],
  [{ pageCount: 70, webtoon: true, size: null }, ''],
])('a book shows its length in characters, pages or megabytes: %o', (file, length) => {
  expect(getBookDescription({ file, registrationDate: '2026-03-05T12:00:00' })).toBe(`2026.03.05${length}`);
});

// 30 of 120 pages make 25%. Page 0 is a known position and shows 0%, but a total of 0 or a missing
// page number hides the percentage.
test('shows how much of an episode has been read, if known', () => {
  const firstLine = (lastReadRecord?: object) => getLastReadSerialSheetTitle({ lastReadRecord }).split('\n')[0];
  expect(firstLine({ readPage: 30, totalPage: 120 })).toBe('보던 편(25% 읽음)의 대여 기간이 만료되었습니다.');
  expect(firstLine({ readPage: 0, totalPage: 9 })).toContain('(0% 읽음)');
  expect([{ readPage: 3, totalPage: 0 }, { totalPage: 9 }, undefined].map(firstLine)).toEqual(
    Array(3).fill('보던 편의 대여 기간이 만료되었습니다.'),
  );
});
