/*
 * Describes a listing section that carries no books of its own. Its `build` returns an empty item
 * list, an address to load books from, and the options a reader can pick, each written as a
 * parameter name with its values. The caller's `query` fixes what is listed, while `isRanking`
 * decides the order choices, the default order, the numbering and whether the options are kept.
 */
import type { ListQuery } from '../../catalogue/lists.ts';
import type { Section } from '../scene.ts';

interface Option {
  displayName: string;
  value: string;
}

const option = (displayName: string, value: string): Option => ({ displayName, value });

/** Audiences of rankings: everybody, or one age group and gender. */
export const AUDIENCES: Option[] = [
  option('전체', 'all'),
  ...[10, 20, 30, 40, 50].flatMap(age => [option(`${age}대 여성`, `f${age}`), option(`${age}대 남성`, `m${age}`)]),
];

const ORDERS = [
  option('실시간', 'now'),
  option('일간', 'daily'),
  option('주간', 'weekly'),
  option('월간', 'monthly'),
  option('스테디', 'steady'),
];
const SHELF_ORDERS = [option('인기순', 'popular'), option('최신순', 'recent'), option('별점순', 'rating'), option('리뷰 많은순', 'review')];

/** A filter with two options: 1 lists only the matching works, 0 only the others. */
const choice = (param: string, only: string, without: string) => ({ param, options: [option(only, '1'), option(without, '0')] });

/**
 * The keys are the names that a section lists in its `filters`. Picking "완결작만" stands for
 * `complete=1`, and "연재작만" for `complete=0`.
 */
const FILTERS = {
  complete: choice('complete', '완결작만', '연재작만'),
  wait_free: choice('wait_free', '기다리면 무료만', '기다리면 무료 제외'),
  rent: choice('rent', '대여 가능만', '대여 제외'),
  set: choice('set', '세트만', '세트 제외'),
  select: choice('select', '셀렉트만', '셀렉트 제외'),
};

interface Tabs {
  query: ListQuery;
  param: string;
  /**
   * Needs at least one entry, because the first one's value becomes the default.
   */
  tabs: Option[];
  filters: (keyof typeof FILTERS)[];
  isRanking: boolean;
}

/** A page-long grid with tabs, an order and filters, which loads as it is scrolled. */
export const tabs = (title: string, { query, param, tabs: entries, filters, isRanking }: Tabs): Section => ({
  layout: 'VerticalScrollWithOptionedTab',
  title,
  build: ({ to, isFull }) => {
    // Must follow the same flag as the default order below: `weekly` exists only in `ORDERS`, and
    // `popular` only in `SHELF_ORDERS`.
    const orders = isRanking ? ORDERS : SHELF_ORDERS;
    return {
      items: [],
      itemsAsync: { resourceUrl: to.books({ ...(isFull ? {} : { adult: 0 }), ...query, limit: 30 }), needLogin: false },
      contents: {
        verticalScrollWithOptionedTab: {
          options: {
            param,
            defaultValue: entries[0]!.value,
            tabs: entries.map(entry => ({
              ...entry,
              filters: filters.map(name => FILTERS[name]),
              order: { param: 'order', defaultValue: isRanking ? 'weekly' : 'popular', options: orders },
            })),
          },
          config: { shouldShowNumericOrder: isRanking, shouldPersistUserOptions: isRanking },
        },
      },
    };
  },
});
