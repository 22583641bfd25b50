import { CATEGORIES, GENRE_TITLES, type Genre } from '../catalogue/categories.ts';
import { listWorks } from '../catalogue/lists.ts';
import { toResourceWork } from '../catalogue/resource-book.ts';
import type { Routes } from '../routes.ts';
import { success } from './envelope.ts';

/** The genres of the ranking, named as in the store home; every kind of book that isn't a serial is "book". */
const GENRES: { genre: string; title: string; shelves: Genre[] }[] = [
  { genre: 'webtoon', title: GENRE_TITLES.webtoon, shelves: ['webtoon'] },
  { genre: 'webnovel', title: GENRE_TITLES.webnovel, shelves: ['webnovel'] },
  { genre: 'comic', title: GENRE_TITLES.comic, shelves: ['comic'] },
  { genre: 'book', title: GENRE_TITLES.general, shelves: ['general', 'romance', 'fantasy'] },
];

const RANKS = 10;

const categoriesOn = (shelves: Genre[]) => [
  { category: 'all', title: '전체', query: {} },
  ...CATEGORIES.filter(({ genre, parentId }) => shelves.includes(genre) && !parentId).map(({ id, name }) => ({
    category: String(id),
    title: name,
    query: { category: id },
  })),
];

export const searchRoutes: Routes = {
  /** What is searched most just now, by genre and category. */
  'GET /v2/search/frequently-searched-books': ({ query: { is_verified_adult }, place: { domain } }) => {
    const shown = { order: 'now', mix: 'search', ...(is_verified_adult !== 'true' && { adult: 0 }) };
    return success(
      GENRES.map(({ genre, title, shelves }) => ({
        genre,
        title,
        categoryItems: categoriesOn(shelves).flatMap(({ category, title: name, query }) => {
          const works = listWorks({ ...shown, ...query, genre: shelves.join() }).slice(0, RANKS);
          return works.length ? [{ category, title: name, bookItems: works.map(work => ({ book: toResourceWork(domain, work) })) }] : [];
        }),
      })),
    );
  },
};
