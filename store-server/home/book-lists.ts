import { listWorks, type ListQuery } from '../catalogue/lists.ts';
import { toResourceWork } from '../catalogue/resource-book.ts';
import type { Work } from '../catalogue/works.ts';
import type { Answer, Call } from '../exchange.ts';
import { success } from '../rest/envelope.ts';
import { pageSize, pageStart } from '../rest/paging.ts';

/** Lists leave out the introduction, which only the page of a book shows. */
export const toListBook = ({ place }: Pick<Call, 'place'>, work: Work) => ({ ...toResourceWork(place.domain, work), introduction: null });

const PAGE = 30;
const LARGEST_PAGE = 100;

/** Cuts a list to the requested offset and limit, and adds the address of the next page. */
export function cutPage<T>(call: Call, items: readonly T[]) {
  const { host, path, query } = call;
  const offset = pageStart(call);
  const limit = pageSize(call, PAGE, LARGEST_PAGE);
  const end = offset + limit;
  const next = new URLSearchParams({ ...query, offset: String(end), limit: String(limit) });
  return {
    items: items.slice(offset, end),
    total: items.length,
    pagination: { nextPage: end < items.length ? `https://${host}${path}?${next}` : null },
  };
}

export function answerBooks(call: Call, works: readonly Work[], more: object = {}): Answer {
  const { items, ...page } = cutPage(call, works);
  return success({ items: items.map(work => ({ book: toListBook(call, work) })), ...page, ...more });
}

/** Recommends the best rated work outside the top 20, but only on the first page of a ranking. */
export function adviceFor(call: Call, works: readonly Work[]) {
  const work = works.slice(20).toSorted((a, b) => b.score - a.score)[0];
  return Number(call.query.offset) || !work ? {} : { recommendedBestseller: { book: toListBook(call, work) } };
}

export const worksOf = ({ query }: Call) => listWorks(query as ListQuery);
