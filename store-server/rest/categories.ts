/*
 * Serves the category menu, the book lists of a category's tabs, and the search by hashtag. For
 * the tabs, `booksOfTab` turns the query into a full list of books, which one route cuts into
 * pages and another merely counts, so the total matches the list. Hashtag searches build their own
 * query and hand the works to `answerBooks`.
 */
import { bookOf, type Book, mainBook } from '../catalogue/books.ts';
import { CATEGORIES, type Genre } from '../catalogue/categories.ts';
import { listWorks, type ListQuery } from '../catalogue/lists.ts';
import { toResourceBook } from '../catalogue/resource-book.ts';
import type { Call } from '../exchange.ts';
import { addresses } from '../home/addresses.ts';
import { answerBooks, cutPage } from '../home/book-lists.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

/**
 * Keys are the values of `domain` in requests. One of them can cover several genres, whose top
 * categories then share a menu.
 */
const DOMAINS: Record<string, Genre[]> = {
  webtoonComics: ['webtoon', 'comic'],
  webtoon: ['webtoon'],
  comics: ['comic'],
  webNovel: ['webnovel'],
  books: ['general', 'romance', 'fantasy'],
};

/** Orders of book lists, by their names in requests. */
export const LIST_ORDERS: Record<string, string> = { sale: 'popular', rating: 'rating', latest: 'recent', sequential: 'debut' };

/** Number of works that a category lists as new. */
const NEWEST = 20;

/** The update tab of a category has the latest episode of each unfinished work. */
function booksOfTab({ query }: Call): Book[] {
  const { adults_only: adult, category_id: category = '0', order_by: order = 'popular', period = 'weekly', tab } = query;
  // Without the parameter, `adult` is left out of the query altogether instead of being set to
  // `undefined`.
  const edition: ListQuery = { category, ...(adult === undefined ? {} : { adult }) };
  // Bestsellers are ordered by `period`, and `order_by` has no effect on them.
  if (tab === 'bestsellers') return listWorks({ ...edition, order: period }).map(mainBook);
  const works = listWorks({ ...edition, order });
  // Here the work's total serves as the number of its latest episode.
  if (tab === 'update') return works.filter(({ isComplete }) => !isComplete).map(work => bookOf(work, work.total));
  if (tab !== 'new-releases') return works.map(mainBook);
  // The debut order decides which works are new, but the result keeps the requested order. Sorted
  // by rating, the tab still holds the 20 newest works, best rated first. The set compares by
  // identity, so both lists must hold the same work objects.
  const newest = new Set(listWorks({ ...edition, order: 'debut' }).slice(0, NEWEST));
  return works.filter(work => newest.has(work)).map(mainBook);
}

export const categoryRoutes: Routes = {
  'GET /v2/category/list': ({ place, query }) => {
    const domain = query.domain ?? '';
    // Refuses a missing domain as well as inherited names such as `constructor`, which a plain
    // lookup would find.
    if (!Object.hasOwn(DOMAINS, domain)) return failure(400, '없는 장르입니다.');
    const to = addresses(place.domain);
    const tops = CATEGORIES.filter(({ genre, parentId }) => !parentId && DOMAINS[domain]!.includes(genre));
    return success({
      categoryList: tops.map(({ id, name }) => {
        const icon = to.art('menu', name);
        // The first child repeats the category's own id, so that the whole category can be chosen
        // beside its parts.
        return {
          title: name,
          icon: { light: { imageUrl: icon }, dark: { imageUrl: `${icon}?theme=dark` } },
          children: [
            { id, title: `${name} 전체` },
            ...CATEGORIES.filter(({ parentId }) => parentId === id).map(child => ({ id: child.id, title: child.name })),
          ],
        };
      }),
    });
  },
  'GET /v2/category/books': call => {
    const { items, pagination } = cutPage(call, booksOfTab(call));
    // `introduction` comes after the spread, so that `null` replaces the book's text.
    return success({
      items: items.map(book => ({ book: { ...toResourceBook(call.place.domain, book), introduction: null } })),
      pagination,
    });
  },
  'GET /v2/category/books/total-count': call => success({ totalCount: booksOfTab(call).length }),
  'GET /v2/hashtags': call => {
    const { hashtag_includes: keyword = '', order = 'sale', adults_only: adult } = call.query;
    // Order names are translated here, and an unknown one means `popular`. The tabs pass
    // `order_by` on as it is.
    const query: ListQuery = { order: LIST_ORDERS[order] ?? 'popular', ...(adult === undefined ? {} : { adult }) };
    // Without a keyword the answer is an empty list, not the whole catalogue.
    return answerBooks(call, keyword ? listWorks({ ...query, keyword }) : []);
  },
};
