import { findBook } from '../catalogue/books.ts';
import { listWorks, wobble, type ListQuery } from '../catalogue/lists.ts';
import type { Work } from '../catalogue/works.ts';
import type { Reader } from '../readers/reader.ts';

/** Text after the user's id in the titles of recommendations. */
export const RECOMMENDATIONS = {
  taste: '님을 위한 추천',
  next: '님의 다음 작품',
  tonight: '님 오늘 밤엔',
  finished: '님의 주말 정주행',
  paper: '님의 책장 옆에',
} as const;

export type RecommendationKind = keyof typeof RECOMMENDATIONS;

/** Rates how much a user likes keywords and categories, from the books read and viewed. */
function tasteOf({ reads, viewed }: Reader) {
  const taste = new Map<string | number, number>();
  const like = (trait: string | number, much: number) => taste.set(trait, (taste.get(trait) ?? 0) + much);
  for (const { book } of reads.values()) {
    like(book.work.category.tone, 2 / reads.size);
    for (const keyword of book.work.keywords) like(keyword, 1 / reads.size);
  }
  for (const id of viewed.keys()) like(findBook(id)!.work.category.tone, 0.5 / viewed.size);
  return taste;
}

function byTaste(reader: Reader, works: Work[], name: string) {
  const taste = tasteOf(reader);
  const chance = `${name}${reader.account?.idx}`;
  const value = (work: Work) =>
    [work.category.tone, ...work.keywords].reduce((sum, trait) => sum + (taste.get(trait) ?? 0), wobble(work, chance));
  return works
    .map(work => ({ work, value: value(work) }))
    .toSorted((a, b) => b.value - a.value)
    .map(({ work }) => work);
}

const allowed = (reader: Reader, query: ListQuery) => (reader.adult === 'VERIFIED' ? query : { ...query, adult: 0 });

/** Returns works that the user hasn't read yet, the best match first. */
export function recommend(reader: Reader, query: ListQuery, name: string) {
  const known = new Set([...reader.reads.values()].map(({ book }) => book.work));
  const unknown = listWorks(allowed(reader, query)).filter(work => !known.has(work));
  return byTaste(reader, unknown, name);
}

/** Returns works that users with the same taste read, even if the user has read them too. */
export const readersAlike = (reader: Reader, query: ListQuery, name: string) =>
  byTaste(reader, listWorks({ ...query, adult: 0 }), `alike${name}`);
