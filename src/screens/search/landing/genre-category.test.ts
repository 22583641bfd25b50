import { expect, test } from 'vitest';
import { buildGenreHomeNavigation } from '#/models/store-home/navigation-record';
import type { SearchChoice } from '#/store/slices';
import { buildGenreCategory, buildSection, chooseCategory, chooseGenre, getDefaultChoice, getNeighbourGenre } from './genre-category';

const genre = (id: string, title: string, categories: string[]) => ({
  genre: id,
  title,
  categoryItems: categories.map(name => ({ category: `${id}-${name}`, title: name, bookItems: [] })),
});
const lists = buildGenreCategory([genre('webtoon', '웹툰', ['전체', '로맨스']), genre('book', '도서', ['소설'])]);
const storeHome = (title: string, tab: string) =>
  buildGenreHomeNavigation({
    navigation: {
      children: [{ id: 1, title, children: [{ id: 2, title: tab, children: [{ id: 3, title: '추천', resourceUrl: '/v2/views/1' }] }] }],
    },
  });

test('starts with the genre and category of the store home, if they are offered', () => {
  const startOf = (title: string, tab: string) => {
    const { category, genre: chosen } = buildSection(lists, getDefaultChoice(lists, storeHome(title, tab)));
    return [chosen.id, category.id];
  };
  expect(startOf('웹툰', '로맨스')).toEqual(['webtoon', 'webtoon-로맨스']);
  expect(startOf('웹툰', '소설')).toEqual(['webtoon', 'webtoon-전체']);
  expect(startOf('셀렉트', '소설')).toEqual(['book', 'book-소설']);
  expect(buildSection(lists, getDefaultChoice(lists, null)).genre.id).toBe('book');
});

test('keeps a category for each genre, and replaces choices that are not offered', () => {
  const romance = { id: 'webtoon-로맨스', title: '로맨스' };
  const chosen = buildSection(lists, { genre: { id: 'gone', title: '' }, categoryMap: { webtoon: romance, book: romance } });
  expect([chosen.genre.id, chosen.categoryMap.webtoon, chosen.category.id]).toEqual(['book', romance, 'book-소설']);
  expect(() => buildSection(buildGenreCategory([]), { genre: romance, categoryMap: {} })).toThrow();
});

test('restores the category when a genre is chosen again, and stops at the first and last genre', () => {
  const [webtoon, book] = lists.genreList as [SearchChoice, SearchChoice];
  const romance = { id: 'webtoon-로맨스', title: '로맨스' };
  const start = buildSection(lists, { genre: webtoon, categoryMap: {} });
  const there = chooseGenre(chooseCategory(start, romance), book);
  expect([there.genre, there.category.id, chooseGenre(there, webtoon).category]).toEqual([book, 'book-소설', romance]);
  const near = (genre: SearchChoice) => [getNeighbourGenre(lists.genreList, genre, -1), getNeighbourGenre(lists.genreList, genre, 1)];
  expect([near(webtoon), near(book)]).toEqual([
    [webtoon, book],
    [webtoon, book],
  ]);
});
