/*
 * Serves lists of works that start from an author, a ranking, a collection or another work.
 * Filters arrive as one text in the `query` parameter, which `termsOf` splits into named terms,
 * while recommendations read `adult_option` directly. `listWorks` filters and sorts, `cutList` or
 * a plain slice shortens the result where needed, and `toListBook` shapes the rows. Routes about a
 * single work share `withWork`, which finds the work and wraps the answer.
 */
import { findBook, mainBook } from '../catalogue/books.ts';
import { GENRE_TITLES } from '../catalogue/categories.ts';
import { COLLECTIONS } from '../catalogue/collections.ts';
import { adaptationsOf, animationsOf, sameBooks } from '../catalogue/editions.ts';
import { withParticle } from '../catalogue/korean.ts';
import { listWorks, wobble, type ListQuery } from '../catalogue/lists.ts';
import type { Work } from '../catalogue/works.ts';
import type { Call } from '../exchange.ts';
import { toListBook } from '../home/book-lists.ts';
import type { Routes } from '../routes.ts';
import { LIST_ORDERS } from './categories.ts';
import { failure, success } from './envelope.ts';
import { cutList, pageSize } from './paging.ts';

/** The terms of a search, such as "adult_option:none and author:123 and order:rating". */
export const termsOf = (query = '') => Object.fromEntries(query.split(' and ').map(term => term.split(':', 2)));

/**
 * Other options, and a missing one, add no filter at all, so adult works stay in the list.
 */
const adultsAs = (option: string | undefined): ListQuery => (option === 'exclude_adult' ? { adult: 0 } : {});

/** Returns similar works, which stand for those that buyers also buy. */
function boughtWith(work: Work, option: string | undefined) {
  // The same category adds 1 and each shared keyword 0.4, so three shared keywords (1.2) outweigh
  // the category. Popularity and `wobble` are added on top; the text given to `wobble` contains
  // the code of the work, so it differs from one work to the next.
  const closeness = (other: Work) =>
    (other.category === work.category ? 1 : 0) +
    other.keywords.filter(keyword => work.keywords.includes(keyword)).length * 0.4 +
    other.popularity +
    wobble(other, `with${work.code}`);
  return listWorks({ genre: work.genre, ...adultsAs(option) })
    .filter(other => other !== work && other.title !== work.title)
    .map(other => ({ other, value: closeness(other) }))
    .toSorted((a, b) => b.value - a.value)
    .slice(0, 20)
    .map(({ other }) => other);
}

const MISSING = failure(404, '없는 목록입니다.');
const LIST = 30;

const findCollection = ({ params }: Call) => COLLECTIONS.find(({ id }) => String(id) === params.id);

/** Returns the works on sale, in the requested order. */
function worksInOrder(works: readonly Work[], order: string | undefined) {
  const codes = new Set(works.map(({ code }) => code));
  return listWorks({ order: LIST_ORDERS[order ?? ''] ?? 'popular' }).filter(({ code }) => codes.has(code));
}

/**
 * Takes the id of any book that `findBook` knows and passes on its work. The handlers inside
 * return bare data, because the envelope is added here.
 */
const withWork = (answer: (call: Call, work: Work) => object) => (call: Call) => {
  const work = findBook(call.params.id!)?.work;
  return work ? success(answer(call, work)) : failure(400, '판매가 중지된 작품입니다.');
};

export const relatedBookRoutes: Routes = {
  'GET /v1/authors': call => {
    // Author ids are compared as text. Without an author term nothing matches, and the answer is
    // an empty list.
    const { author, adult_option } = termsOf(call.query.query);
    const works = listWorks({ order: 'rating', ...adultsAs(adult_option) }).filter(({ authors }) =>
      authors.some(({ id }) => String(id) === author),
    );
    const { items, pagination } = cutList(call, works, LIST);
    return success({ authorBooks: items.map(work => toListBook(call, work)), pagination });
  },
  'GET /v1/bestsellers': call => {
    const { category = 'all', period = 'weekly', adult_option } = termsOf(call.query.query);
    const works = listWorks({ category, order: period, ...adultsAs(adult_option) });
    // A ranking has no further pages: the limit counts, but an offset is ignored.
    return success({ bestsellers: works.slice(0, pageSize(call, LIST)).map(work => toListBook(call, work)) });
  },
  'GET /v1/books/:id/recommendations': withWork((call, work) => ({
    recommendation: boughtWith(work, call.query.adult_option).map(other => ({ book: toListBook(call, other) })),
  })),
  'GET /v1/collections/:id': call => {
    const collection = findCollection(call);
    if (!collection) return MISSING;
    const works = worksInOrder(collection.works(), termsOf(call.query.query).order);
    const { items, pagination } = cutList(call, works, LIST);
    // `total` counts the works of the whole collection that are listed, not those on this page.
    return success({ collectionBooks: items.map(work => toListBook(call, work)), pagination, total: works.length });
  },
  'GET /v2/collections/:id': call => {
    const collection = findCollection(call);
    // Unlike the first version of the route, this one returns the works in the collection's own
    // order and without pages.
    return collection ? success({ items: collection.works().map(work => ({ book: toListBook(call, work) })) }) : MISSING;
  },
  'GET /v1/same-books/:id': withWork((_, work) => ({
    sameBooks: sameBooks(work).map(other => ({ bookId: mainBook(other).id, open: other.isOpen })),
  })),
  'GET /v1/linked-contents/:id': withWork((call, work) => ({
    linkedContents: {
      books: adaptationsOf(work).map(other => ({
        ...toListBook(call, other),
        extraBookMetadata: { mappedCategory: { text: `${withParticle(GENRE_TITLES[other.genre], '으로')} 보기` } },
      })),
      animations: animationsOf(work),
    },
  })),
};
