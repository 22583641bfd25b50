/*
 * Builds the sections made of links instead of chosen books: weekday and keyword groups, keyword
 * lists, menu buttons and the footer. None of them asks the scene for works, so they don't
 * influence what other shelves show. Groups carry addresses from which their books are fetched, in
 * one version with adults-only works and one without.
 */
import type { Genre } from '../../catalogue/categories.ts';
import type { ListQuery } from '../../catalogue/lists.ts';
import type { MenuName } from '../../catalogue/signs.ts';
import { MENUS } from '../menus.ts';
import type { Section } from '../scene.ts';
import { today, WEEKDAYS } from '../schedules.ts';
import { numbered } from './books.ts';

/**
 * The callback must spread its argument into its query, or both addresses come out the same.
 */
const bothWays = (url: (query: ListQuery) => string) => ({ adultInclude: url({}), adultExclude: url({ adult: 0 }) });

/** The webtoons of each weekday, from Monday on. */
export const daily = (title: string): Section => ({
  layout: 'Group',
  title,
  // Groups are numbered 1 to 7, but today() gives 0 on Sunday, so 0 becomes 7.
  build: ({ to }) => ({
    type: 'DailyWebtoon',
    contents: { title: '요일별 웹툰' },
    currentActiveGroupUnit: { id: today() || 7 },
    groups: [1, 2, 3, 4, 5, 6, 7].map(id => {
      // The remainder turns group 7 back into day 0, Sunday, as WEEKDAYS counts; group 1 stays
      // Monday.
      const url = (adult: ListQuery) => to.slots({ genre: 'webtoon', day: id % 7, order: 'popular', ...adult });
      return { groupUnit: { id, name: WEEKDAYS[id % 7] }, fetchUrl: bothWays(url), moreDetailUrl: null };
    }),
  }),
});

export const keywordGroups = (title: string, genre: Genre, keywords: readonly string[]): Section => ({
  layout: 'Group',
  title,
  // Ids follow the same scheme as numbered, so section 4 opens with group 401, its first keyword.
  build: ({ id, to }) => ({
    type: 'Keyword',
    contents: { title },
    currentActiveGroupUnit: { id: id * 100 + 1 },
    groups: keywords.map((keyword, index) => ({
      groupUnit: { id: id * 100 + index + 1, name: `#${keyword}` },
      fetchUrl: bothWays(adult => to.slots({ genre, keyword, order: 'weekly', ...adult })),
      moreDetailUrl: {
        adultInclude: to.keyword(genre, { keyword }),
        adultExclude: to.keyword(genre, { keyword, adult_exclude: 'y' }),
      },
    })),
  }),
});

export const keywords = (title: string, genre: Genre, names: readonly string[]): Section => ({
  layout: 'Keyword',
  title,
  // The tagId repeats the id that numbered gives the same item.
  build: scene => ({
    items: numbered(
      scene,
      names.map((name, index) => ({
        name,
        tagId: scene.id * 100 + index + 1,
        resourceUrl: scene.to.keyword(genre, { keyword: name }),
      })),
    ),
    moreDetails: { path: scene.to.keyword(genre) },
  }),
});

/** Round buttons near the top of a page. */
export const menu = (names: readonly MenuName[]): Section => ({
  layout: 'QuickMenu',
  title: '바로가기',
  build: scene => ({
    items: numbered(
      scene,
      names.map(name => {
        const picture = scene.to.art('menu', name);
        // The entry from MENUS is spread last, so its fields win over the title and picture set
        // here.
        return { title: name, mainImageUrl: { light: picture, dark: `${picture}?theme=dark` }, ...MENUS[name](scene.to) };
      }),
    ),
  }),
});

export const footer: Section = { layout: 'Footer', title: '쿠보', build: () => ({ items: [] }) };
