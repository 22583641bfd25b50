/*
 * Supplies the search screen before and during typing. The ranking goes through genres and their
 * categories and asks `listWorks` for the works in each. The landing banner shows one fixed event,
 * and suggestions come from `searchWorks` with the matching part of the title marked. The ranking
 * uses the shared envelope; the other two answer with plain bodies whose keys pass through
 * `toSnakeCase`.
 */
import { mainBook } from '../catalogue/books.ts';
import { CATEGORIES, GENRE_TITLES, type Genre } from '../catalogue/categories.ts';
import { eventByName } from '../catalogue/events.ts';
import { listWorks } from '../catalogue/lists.ts';
import { coverOf, toResourceWork } from '../catalogue/resource-book.ts';
import { type Found, searchWorks } from '../catalogue/search.ts';
import { allowed } from '../graphql/store-lists.ts';
import { addresses } from '../home/addresses.ts';
import { toSnakeCase } from '../key-case.ts';
import { createRouter, type Routes } from '../routes.ts';
import { success } from './envelope.ts';

/** Genres of the search ranking, with their titles in the store home. */
const GENRES: { genre: string; title: string; shelves: Genre[] }[] = [
  { genre: 'webtoon', title: GENRE_TITLES.webtoon, shelves: ['webtoon'] },
  { genre: 'webnovel', title: GENRE_TITLES.webnovel, shelves: ['webnovel'] },
  { genre: 'comic', title: GENRE_TITLES.comic, shelves: ['comic'] },
  { genre: 'book', title: GENRE_TITLES.general, shelves: ['general', 'romance', 'fantasy'] },
];

/**
 * Length of a ranking, and also the number of suggestions if the client asks for none.
 */
const RANKS = 10;

/**
 * The first entry has an empty query, so it covers the shelves as a whole. After it come top-level
 * categories; those with a parent are left out.
 */
const categoriesOn = (shelves: Genre[]) => [
  { category: 'all', title: '전체', query: {} },
  ...CATEGORIES.filter(({ genre, parentId }) => shelves.includes(genre) && !parentId).map(({ id, name }) => ({
    category: String(id),
    title: name,
    query: { category: id },
  })),
];

export const searchRoutes: Routes = {
  'GET /v2/search/frequently-searched-books': ({ query: { is_verified_adult }, place: { domain } }) => {
    // Adult works are excluded unless the value is exactly "true". Spreading `false` adds no key,
    // so for verified adults the filter is absent.
    const shown = { order: 'now', mix: 'search', ...(is_verified_adult !== 'true' && { adult: 0 }) };
    return success(
      GENRES.map(({ genre, title, shelves }) => ({
        genre,
        title,
        categoryItems: categoriesOn(shelves).flatMap(({ category, title: name, query }) => {
          // Several shelves are joined with commas, such as "general,romance,fantasy". The
          // category narrows the list further, except in the first entry.
          const works = listWorks({ ...shown, ...query, genre: shelves.join() }).slice(0, RANKS);
          // A category without works is dropped here, so that the client doesn't get an empty tab.
          return works.length ? [{ category, title: name, bookItems: works.map(work => ({ book: toResourceWork(domain, work) })) }] : [];
        }),
      })),
    );
  },
};

const ADVERTISED = 'love-letter';

export const webSearchRoutes: Routes = {
  'GET /api/banners/search-landing-page': ({ place }) => {
    // The `!` requires that the catalogue has an event of this name; renaming it there means
    // changing the constant too.
    const { title, note } = eventByName(ADVERTISED)!;
    const to = addresses(place.domain);
    const banner = { title, subTitle: note, landingUrl: to.event(ADVERTISED), imageUrl: to.art('event', ADVERTISED), copyright: '' };
    return { body: toSnakeCase({ banner }) };
  },
};

/**
 * The ampersand has to be replaced first. In the other order "<" would become "&lt;" and then
 * "&amp;lt;".
 */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

function highlight({ title, match }: Found, { highlight_pre: pre = '', highlight_post: post = '' }: Record<string, string>) {
  if (!match) return undefined;
  const { start, end } = match;
  // The title is cut before escaping, because `start` and `end` count characters of the plain
  // title. In "A&B" the letter B is at 2, but in the escaped text it is at 6.
  return escaped(title.slice(0, start)) + pre + escaped(title.slice(start, end)) + post + escaped(title.slice(end));
}

/** Suggests a few works while the user types. */
export const answerSearch = createRouter({
  'GET /search': ({ query, place: { domain } }) => {
    // A missing, zero or non-numeric size falls back to ten suggestions.
    const { keyword = '', size } = query;
    const books = searchWorks(keyword, allowed({ query }))
      .slice(0, Number(size) || RANKS)
      .map(found => {
        const { work, title } = found;
        // The suggestion leads to the main book of the work, while the title shown is the one that
        // `searchWorks` returned.
        const { id } = mainBook(work);
        return {
          bId: id,
          title,
          highlightTitle: highlight(found, query),
          isAdultOnly: work.isAdult,
          authorsInfo: work.authors.map(({ name, role }) => ({ name, role })),
          parentTab: GENRE_TITLES[work.genre],
          publisher: work.publisher,
          cover: coverOf(domain, id, false),
          originalCoverSize: work.coverSize,
        };
      });
    return { body: toSnakeCase({ books }) };
  },
});
