import { GENRE_TITLES } from '../../catalogue/categories.ts';
import { bookTabs } from './books.ts';
import { comicTabs } from './comic.ts';
import type { Page, Tab } from './page.ts';
import { VIEW_HOMES } from './view-homes.ts';
import { webnovelTabs } from './webnovel.ts';
import { webtoonTabs } from './webtoon.ts';

export const GENRES: readonly { title: string; tabs: readonly Tab[] }[] = [
  { title: GENRE_TITLES.webtoon, tabs: webtoonTabs },
  { title: GENRE_TITLES.webnovel, tabs: webnovelTabs },
  { title: GENRE_TITLES.comic, tabs: comicTabs },
  { title: GENRE_TITLES.general, tabs: bookTabs },
  // The subscription service has no tabs, since the app shows a web page in their place.
  { title: '셀렉트', tabs: [] },
];

export const PAGES: readonly Page[] = [...GENRES.flatMap(({ tabs }) => tabs.flatMap(({ pages }) => pages)), ...VIEW_HOMES];

const FIRST_VIEW = 301;

/** Returns a page's id in the navigation and in its view. */
export const viewId = (page: Page) => FIRST_VIEW + PAGES.indexOf(page);
