import { expect, test } from 'vitest';
import { camelize, decamelize, type KeyCaseOptions } from './key-case';

const day = new Date(0);

test.each<[typeof camelize, unknown, KeyCaseOptions | undefined, unknown]>([
  [camelize, { book_id: 1, BookID: 2, cover_url_2x: 3, HTMLParser: 4 }, {}, { bookId: 2, coverUrl2X: 3, htmlParser: 4 }],
  [camelize, [{ a_b: { c_d: 1 } }], {}, [{ aB: { c_d: 1 } }]],
  [camelize, { the_items: [{ book_id: day }] }, { recursive: true }, { theItems: [{ bookId: day }] }],
  [camelize, { 로맨스: 1, 판타지: 2, _: 3 }, {}, { 로맨스: 1, 판타지: 2, _: 3 }],
  [
    camelize,
    { raw_data: { a_b: 1 }, c_d: { e_f: 1 } },
    { recursive: true, excludes: ['raw_data'] },
    { raw_data: { a_b: 1 }, cD: { eF: 1 } },
  ],
  [camelize, { a_b: { c_d: 1 }, e_f: { g_h: 1 } }, { recursive: { excludes: ['a_b'] } }, { aB: { c_d: 1 }, eF: { gH: 1 } }],
  [decamelize, 'bookId', {}, 'bookId'],
  [decamelize, { userIdx: 1, page2: 2, already_snake: 3, ABC: 4 }, {}, { user_idx: 1, page_2: 2, already_snake: 3, ABC: 4 }],
  [decamelize, { ABC: 1, bookId: 2 }, { excludes: /Id$/g }, { abc: 1, bookId: 2 }],
  [decamelize, { bookId: 1, userId: 2, aB: 3 }, { exception: { bookId: 'b', userId: key => `${key}!` } }, { b: 1, 'userId!': 2, a_b: 3 }],
])('%o converts the keys of %o with the options %o', (operation, value, options, expected) => {
  const before = structuredClone(value);
  expect(operation(value, options)).toEqual(expected);
  expect(value).toEqual(before);
});
