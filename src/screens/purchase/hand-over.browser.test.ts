import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { books, episodes } from '#host/testing/orders';
import { handOver } from './hand-over';

beforeEach(() => host.reset());

const success = { isFreeBook: false, message: '', requestBookId: 1 };

test.each([
  ['a book that is only bought', books, success, '결제가 완료되었습니다.'],
  ['a book that the user wants to read', { ...books, needsOpenBook: true }, success, true],
  ['a book that the checkout opens', books, { ...success, needsOpenBook: true }, true],
  ['a book of a series, not opened by the checkout', { ...books, isSerialBook: true }, { ...success, needsOpenBook: true }, false],
  ['episodes', episodes, { ...success, message: '완료' }, '완료'],
  ['episodes that the checkout opens', episodes, { ...success, needsOpenBook: true }, true],
  ['a success that names no book', books, { message: '완료' }, undefined],
])('download or toast after a purchase: %s', async (_, order, told, expected) => {
  const showToast = vi.fn();
  await handOver(order, told, showToast);
  const calls = host.calls('RNLibraryManager').filter(({ method }) => method === 'downloadBook');
  const opens = calls.map(({ args }) => args[2]);
  expect([...opens, ...showToast.mock.calls.flat()]).toEqual(expected === undefined ? [] : [expected]);
});
