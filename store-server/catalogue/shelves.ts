/*
 * Sets the size, units, prices and cover shapes of each genre's shelf. `createWorks` reads the
 * numbers of works to assign genres to codes, and `createWork` draws the details of each work from
 * the ranges and lists. Codes are handed out by position and also seed the random choices, so a
 * changed number of works alters the works that come after it.
 */
import type { Genre } from './categories.ts';

export type Layout = 'webtoon-webnovel' | 'genre-ebook' | 'default-ebook';

/** How the works of one genre are generated and sold. */
export interface Shelf {
  works: number;
  /** Number of works added later, whose codes follow those of the first `works`. */
  later: number;
  /**
   * 'webtoon-webnovel' also marks serials in `createWork`: these get no discount, start with more
   * free episodes and may offer waiting for free ones.
   */
  layout: Layout;
  /**
   * With `null`, a work counts as one book unless it is a set, whose size `createWork` draws
   * without using `total`.
   */
  unit: '화' | '권' | null;
  /** Fewest and most episodes or volumes. */
  total: [number, number];
  format: 'webtoon' | 'bom' | 'epub';
  /** Prices of one episode or volume, in won. */
  purchase: readonly number[];
  /**
   * An empty list means that no work of the genre gets a rental price by default. Otherwise the
   * price is still left out for some works.
   */
  rental: readonly number[];
  rentalDays: number;
  covers: readonly (readonly [width: number, height: number])[];
}

/**
 * Covers are picked at random from the list, so the repeated entry makes 1000 × 1450 twice as
 * likely as 1000 × 1500.
 */
const WEB: readonly (readonly [number, number])[] = [
  [1000, 1450],
  [1000, 1450],
  [1000, 1500],
];
const PAPER: readonly (readonly [number, number])[] = [
  [1000, 1460],
  [1000, 1500],
  [1000, 1450],
  [1000, 1380],
  [1000, 1540],
  [1000, 1300],
];

/**
 * The order of the keys matters, since `createWorks` follows it when it assigns codes.
 */
export const SHELVES: Record<Genre, Shelf> = {
  webtoon: {
    works: 66,
    later: 74,
    layout: 'webtoon-webnovel',
    unit: '화',
    total: [24, 260],
    format: 'webtoon',
    purchase: [500],
    rental: [300],
    rentalDays: 3,
    covers: WEB,
  },
  comic: {
    works: 40,
    later: 40,
    layout: 'genre-ebook',
    unit: '권',
    total: [2, 38],
    format: 'bom',
    purchase: [3500, 4500],
    rental: [900, 1200],
    rentalDays: 3,
    covers: WEB,
  },
  webnovel: {
    works: 74,
    later: 76,
    layout: 'webtoon-webnovel',
    unit: '화',
    total: [60, 640],
    format: 'epub',
    purchase: [100],
    rental: [],
    rentalDays: 0,
    covers: WEB,
  },
  romance: {
    works: 32,
    later: 20,
    layout: 'genre-ebook',
    unit: '권',
    total: [1, 6],
    format: 'epub',
    purchase: [2800, 3600],
    rental: [900],
    rentalDays: 7,
    covers: WEB,
  },
  fantasy: {
    works: 28,
    later: 20,
    layout: 'genre-ebook',
    unit: '권',
    total: [4, 22],
    format: 'epub',
    purchase: [3200],
    rental: [900],
    rentalDays: 1,
    covers: WEB,
  },
  general: {
    works: 120,
    later: 40,
    layout: 'default-ebook',
    unit: null,
    total: [1, 1],
    format: 'epub',
    purchase: [8400, 9800, 11200, 12600, 15400],
    rental: [4200, 5600],
    rentalDays: 90,
    covers: PAPER,
  },
};
