/*
 * Checks how the readers repair a single book, and how they treat unusable rows and whole
 * responses. Each row of the table replaces some fields of `sound`, so a difference in the result
 * comes from those fields alone.
 */
import { expect, test, vi } from 'vitest';
import { list, record } from './readers';
import { resourceBook } from './resource-book';
import { storeAnswer } from './services';

// No request is made here, so an empty class is enough to load `./services`.
vi.mock('#/api/RestfulApi', () => ({ RestfulApi: class {} }));

const sound = {
  adultsOnly: true,
  authors: [{ name: '함지율' }],
  bookId: '1',
  file: { size: 5 },
  purchase: { fullPrice: 300, salePrice: 0 },
  serial: { serialId: '1', title: '연재', total: 3, unit: '화' },
  style: { layout: 'webtoon-webnovel' },
  title: '책',
};

test.each([
  [{ bookId: 20 }, { bookId: '20' }],
  [{ purchase: { fullPrice: '300', salePrice: 0 } }, { purchase: { fullPrice: 300, salePrice: 0 } }],
  // A missing price doesn't mean that the book is free.
  [{ purchase: { fullPrice: 300, salePrice: null } }, { purchase: undefined }],
  [{ purchase: { salePrice: 300 } }, { purchase: { fullPrice: 300, salePrice: 300 } }],
  [{ rental: { fullPrice: null, pointback: {}, salePrice: 100 } }, { rental: { fullPrice: 100, pointback: {}, salePrice: 100 } }],
  [{ serial: { serialId: '1', rentalAll: { discountRate: 10 } } }, { serial: { rentalAll: { discountRate: 10 } } }],
  [
    { authors: null, title: undefined },
    { authors: [], title: '' },
  ],
  [{ authors: [null, { name: null }, { name: '온서린' }, '도해솔'] }, { authors: [{ name: '온서린' }] }],
  [{ serial: { title: '연재' } }, { serial: undefined }],
  [{ style: 'odd' }, { style: { layout: 'default-ebook' } }],
  [{ more: 1 }, { more: 1 }],
])('a book with %o is read as one with %o', (odd, expected) => {
  // Taking `serial` and `purchase` out and putting them back makes them present even if undefined,
  // as `toMatchObject` demands for an expected `undefined`.
  const { serial, purchase, ...book } = resourceBook({ ...sound, ...odd })!;
  expect({ purchase, serial, ...book }).toMatchObject(expected);
});

test('unusable rows are left out, and a response without its main record is unusable', () => {
  const read = storeAnswer(record<{ books: object[] }>({ books: list(resourceBook) }));
  const books = [sound, null, 'odd', [], { ...sound, bookId: null }, { ...sound, bookId: '2' }];
  // Of six rows only the first and the last have a usable `bookId`. `success` is missing from the
  // response and counts as true.
  expect(read({ data: { books } })).toMatchObject({ data: { books: [{ bookId: '1' }, { bookId: '2' }] }, success: true });
  expect(read({ data: null, success: true })).toBeUndefined();
  // Null marks a refusal, undefined a response that can't be used.
  expect(read({ data: null, success: false })).toBeNull();
});
