/*
 * Builds the editors' collections and finds those that contain a given work. A collection keeps a
 * function instead of its works, so queries run only when someone asks for them. The reverse index
 * is built from all collections at the first lookup and then kept.
 */
import { listWorks, type ListQuery } from './lists.ts';
import { workByCode, type Work } from './works.ts';

export interface Collection {
  id: number;
  name: string;
  works: () => readonly Work[];
}

/**
 * Limits the results of queries; shelves with listed codes are not cut.
 */
const LARGEST = 40;

/**
 * The default adult: 0 comes before the spread, so a query that sets adult itself would override
 * it.
 */
const found = (query: ListQuery) => () => listWorks({ adult: 0, ...query }).slice(0, LARGEST);

/** The editors' shelves. Each holds the results of a query, or the listed works. */
const SHELVES: [id: number, name: string, works: ListQuery | number[]][] = [
  [301, '북부는 춥고 사랑은 뜨겁다', { tone: 'court', order: 'pick' }],
  [302, '퇴근 후에 시작되는 로맨스', { tone: 'love', order: 'pick' }],
  [303, '한 뼘 거리의 두 사람', { tone: 'bond', order: 'pick' }],
  [304, '검보다 국자, 생활형 판타지', { tone: 'dungeon', order: 'pick' }],
  [305, '강호에도 점심시간은 있다', { tone: 'murim', order: 'pick' }],
  [306, '불 켜고 읽는 미스터리', { tone: 'thriller', order: 'pick' }],
  [307, '하루 한 편, 마음 보송', { tone: 'daily', order: 'pick' }],
  [308, '식구가 생각나는 이야기', { tone: 'drama', order: 'pick' }],
  [309, '여운이 긴 소설', { tone: 'novel', order: 'pick' }],
  [310, '천천히 걷는 문장', { tone: 'essay,travel', order: 'pick' }],
  [311, '익숙한 것을 다시 묻다', { tone: 'humanities,science', order: 'pick' }],
  [312, '월요일이 가벼워지는 책장', { tone: 'business,growth', order: 'pick' }],
  [313, '잠들기 전 한 권', { tone: 'children', order: 'pick' }],
  [321, '독자가 고른 별점 높은 웹툰', { genre: 'webtoon', order: 'rating' }],
  [322, '독자가 고른 별점 높은 웹소설', { genre: 'webnovel', order: 'rating' }],
  [323, '세트로 한 번에', { set: 1 }],
  [331, '『사라진 서점의 지도』 새로 나온 책', [2643, 2644]],
];

export const COLLECTIONS: Collection[] = SHELVES.map(([id, name, works]) => ({
  id,
  name,
  works: Array.isArray(works) ? () => works.map(code => workByCode(code)!) : found(works),
}));

const MOST_SHOWN = 2;

let shelvesOf: Map<Work, Collection[]> | undefined;

/**
 * Works are matched by object identity, so callers must pass the same objects that the collections
 * return.
 */
export function collectionsWith(work: Work): Collection[] {
  shelvesOf ??= COLLECTIONS.reduce((map, collection) => {
    for (const one of collection.works()) map.set(one, [...(map.get(one) ?? []), collection]);
    return map;
  }, new Map<Work, Collection[]>());
  // Collections keep the order of SHELVES, so a work in 301, 321 and 323 gets only 301 and 321. A
  // work in none gets an empty list.
  return (shelvesOf.get(work) ?? []).slice(0, MOST_SHOWN);
}
