/*
 * Checks the texts shown for a book: author names, rating, title and introduction, with the empty
 * inputs of each.
 */
import { expect, test } from 'vitest';
import { convertIntroduction, getAuthorNames, getDisplayTitle, getRating } from './book-text';

test('authors are shortened to the first and the number of others', () => {
  const authors = [{ name: '김하나' }, { name: '이둘' }, { name: '박셋' }];
  // The cases are no list, one author, three in short and three in full. The short form counts the
  // others only, so three names give 2.
  expect([getAuthorNames(), getAuthorNames(authors.slice(0, 1)), getAuthorNames(authors), getAuthorNames(authors, false)]).toEqual([
    '',
    '김하나',
    '김하나 외 2명',
    '김하나, 이둘, 박셋',
  ]);
});

test('the rating is the mean of the votes with one decimal', () => {
  // 5 × 1 + 4 × 2 makes 13 stars for 3 votes, and 4.33 is rounded to 4.3.
  expect(
    getRating([
      { rating: 5, count: 1 },
      { rating: 4, count: 2 },
    ]),
  ).toEqual({ count: 3, score: 4.3 });
  expect(getRating(null)).toEqual({ count: 0, score: 0 });
  // Without votes the mean would be 0 / 0, which is NaN.
  expect(getRating([{ rating: 5, count: 0 }])).toEqual({ count: 0, score: 0 });
});

test.each([
  [{ needsTitlePrefix: true, isProduct: true, serialTitle: '시리즈' }, '[대여] 1화'],
  [{ needsTitlePrefix: true, serialTitle: '시리즈' }, '[대여] 시리즈'],
  [{ needsTitlePrefix: true, serialTitle: '', webTitle: '' }, '1화'],
  [{ isProduct: true, serialTitle: '시리즈', layout: 'genre-ebook' }, '1화'],
  [{ setTitle: '세트' }, '세트'],
  [{ serialTitle: '', setTitle: '' }, '1화'],
  [{ serialTitle: '시리즈', layout: 'webtoon-webnovel' }, '시리즈'],
  [{ serialTitle: '시리즈', layout: 'default-ebook', setTitle: '세트' }, '1화'],
])('%o is titled %s', (titles, expected) => {
  // Each row overrides these defaults. The prefix shows only with `needsTitlePrefix`, and an empty
  // `webTitle` leaves no space before the title.
  expect(getDisplayTitle({ title: '1화', webTitle: '[대여]', ...titles })).toBe(expected);
});

test('keeps only the string fields of an introduction', () => {
  expect(convertIntroduction({ authorBio: '', description: '소개', tableOfContents: null, trailerImage: 3 })).toEqual({
    authorBio: '',
    description: '소개',
  });
  expect(convertIntroduction()).toEqual({});
});
