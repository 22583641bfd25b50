import { HOUR, isSeries, openedAt } from './books.ts';
import { createRandom } from './random.ts';
import { WORKS, type Work } from './works.ts';

/**
 * Filters and order of a list, as in its address. A shelf in the store home and its full list share the query, so both
 * show the same works.
 */
export type ListQuery = Partial<Record<keyof typeof FILTERS | 'order' | 'mix' | 'audience' | 'limit', string | number>>;

const isYes = (value: string) => value === '1';

/** Each filter keeps the works that match its value. Flags are "1" or "0"; "all" turns a filter off. */
const FILTERS = {
  genre: ({ genre }: Work, value: string) => value.split(',').includes(genre),
  category: ({ category }: Work, value: string) => value.split(',').some(id => [category.id, category.parentId].includes(Number(id))),
  tone: ({ category }: Work, value: string) => value.split(',').includes(category.tone),
  keyword: ({ keywords }: Work, value: string) => keywords.some(keyword => value.split(',').includes(keyword)),
  day: (work: Work, value: string) => work.genre === 'webtoon' && !work.isComplete && weekdayOf(work) === Number(value),
  adult: ({ isAdult }: Work, value: string) => isAdult === isYes(value),
  complete: ({ isComplete }: Work, value: string) => isComplete === isYes(value),
  exclusive: ({ isExclusive }: Work, value: string) => isExclusive === isYes(value),
  original: ({ isOriginal }: Work, value: string) => isOriginal === isYes(value),
  only: ({ isOnly }: Work, value: string) => isOnly === isYes(value),
  select: ({ isSelect }: Work, value: string) => isSelect === isYes(value),
  set: ({ isSet }: Work, value: string) => isSet === isYes(value),
  wait_free: ({ waitHours }: Work, value: string) => waitHours > 0 === isYes(value),
  rent: ({ rental }: Work, value: string) => (rental !== null) === isYes(value),
  discount: ({ discount }: Work, value: string) => discount >= Number(value),
  free: ({ freeCount }: Work, value: string) => freeCount >= Number(value),
  longest: ({ total }: Work, value: string) => total <= Number(value),
  shortest: ({ total }: Work, value: string) => total >= Number(value),
};

/** Weekday on which a webtoon's new episodes appear. Sunday is 0. */
export const weekdayOf = ({ code }: Work) => code % 7;

const sumOf = (text: string) => [...text].reduce((sum, letter) => (Math.imul(sum, 31) + letter.charCodeAt(0)) | 0, 7);

/** A random number for a work in the list of this name, always the same. */
export const wobble = ({ code }: Work, name: string) => createRandom(code ^ sumOf(name)).next();

const near = (share: number) => (work: Work, mix: string) => work.popularity * (1 - share) + wobble(work, mix) * share;

/** Extra popularity of a category among readers of one age and gender. */
const liking = ({ category }: Work, audience: string) =>
  audience === 'all' ? 0 : createRandom(category.id ^ sumOf(audience)).next() * 0.6;

/** The higher a work's value, the earlier it comes. */
const ORDERS: Record<string, (work: Work, mix: string) => number> = {
  popular: near(0.15),
  now: near(0.6),
  daily: near(0.5),
  weekly: near(0.35),
  monthly: near(0.2),
  steady: near(0),
  rating: ({ score }) => score,
  review: near(0.3),
  recent: (work, mix) => Number(openedAt({ work, number: work.total })) + wobble(work, mix) * HOUR,
  debut: (work, mix) => Number(openedAt({ work, number: isSeries(work) ? 1 : work.total })) + wobble(work, mix) * HOUR,
  /** The editors' choice, which is mostly random. */
  pick: near(0.9),
};

/** Works on sale that match the query, in its order. Unknown query fields are ignored. */
export function listWorks(query: ListQuery | Record<string, string>): Work[] {
  const wanted = Object.entries(query).flatMap(([name, value]) =>
    Object.hasOwn(FILTERS, name) && value !== '' && value !== 'all'
      ? [{ fits: FILTERS[name as keyof typeof FILTERS], value: String(value) }]
      : [],
  );
  const { order = 'popular', mix = '', audience = 'all' } = query;
  const rank = Object.hasOwn(ORDERS, order) ? ORDERS[order]! : ORDERS.popular!;
  return WORKS.filter(work => work.isOpen && wanted.every(({ fits, value }) => fits(work, value)))
    .map(work => ({ work, value: rank(work, `${order}${mix}`) + liking(work, String(audience)) }))
    .toSorted((a, b) => b.value - a.value)
    .map(({ work }) => work);
}
