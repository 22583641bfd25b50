/*
 * Describes a handful of works by hand, fixing just the traits that matter for each. A work's
 * position decides its code: the third entry gets 2003 and its first book "20030001", an id that
 * the example books use. Inserting, removing or reordering entries therefore shifts the codes of
 * those after them and makes such ids point to other works.
 */
import type { Work } from './works.ts';

/**
 * Replaces the category object of `Work` by its number and makes the remaining fields optional.
 * `code` is left out because the position supplies it. An omitted field differs from `null`:
 * `rental: null` states that a work cannot be rented, while no `rental` states nothing.
 */
export type Featured = Pick<Work, 'genre' | 'title'> & { category: number } & Partial<Omit<Work, 'code' | 'genre' | 'title' | 'category'>>;

/**
 * Works with known ids and traits, for demonstrations and tests. The work at position n has the code 2001 + n,
 * and its first book the id of that code followed by "0001".
 */
export const FEATURED: Featured[] = [
  { genre: 'webtoon', category: 1110, title: '겨울 대공의 등대지기', total: 120, freeCount: 5, waitHours: 24, isOnly: true, isAdult: false, isOpen: true, isComplete: false, latestHours: 5, hasHeaderImage: true, hasPreview: true },
  { genre: 'webtoon', category: 1160, title: '느긋한 너구리 세탁소', total: 87, freeCount: 3, waitHours: 0, isAdult: false, isOpen: true, latestHours: 70, hasHeaderImage: true },
  { genre: 'webnovel', category: 1341, title: '탑 아래 국밥집', total: 412, freeCount: 25, waitHours: 12, isAdult: false, isOpen: true, isComplete: false, latestHours: 9 },
  { genre: 'romance', category: 1401, title: '온실의 고백', total: 4, discount: 20, isAdult: false, isOpen: true, isComplete: true },
  { genre: 'general', category: 1601, title: '여름의 발음', purchase: 11200, rental: 4200, discount: 10, isAdult: false, isOpen: true, isSet: false, hasPreview: true },
  { genre: 'general', category: 1642, title: '담장의 긴 역사', total: 12, isSet: true, purchase: 9800, rental: null, discount: 30, isAdult: false, isOpen: true },
  { genre: 'general', category: 1601, title: '절판된 계절', isOpen: false, isSet: false, isAdult: false },
  { genre: 'webtoon', category: 1150, title: '712호의 목격자', total: 64, isAdult: true, isOpen: true, isComplete: true, freeCount: 2, waitHours: 0 },
  { genre: 'general', category: 1661, title: '작은 팀의 회의', isIntroduced: false, isSet: false, isAdult: false, isOpen: true, isSelect: true, purchase: 12600 },
  { genre: 'comic', category: 1241, title: '만두 가게 삼대', total: 21, freeCount: 2, isAdult: false, isOpen: true, isComplete: false, latestHours: 20 },
  { genre: 'general', category: 1700, title: '이끼를 읽는 밤', isSet: false, purchase: 0, rental: null, discount: 0, isAdult: false, isOpen: true },
  { genre: 'fantasy', category: 1501, title: '얼음 항구의 마지막 열쇠공', total: 9, freeCount: 1, isAdult: false, isOpen: true, isComplete: true, discount: 10 },
];
