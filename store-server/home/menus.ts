/*
 * Decides where each entry of the quick menu leads. An entry is a function that receives the
 * `Addresses` of the current domain, so the table itself holds no domain. Entries go to a page in
 * the app or on the web, or, through `list`, to a list with a web page beside it.
 */
import type { ListQuery } from '../catalogue/lists.ts';
import type { MenuName } from '../catalogue/signs.ts';
import type { Addresses } from './addresses.ts';

interface Landing {
  landingUrl: string;
  /** Layout of the list that the app opens instead of `landingUrl`. */
  resourceLayout?: string;
  /**
   * Where that list gets its books: rankings for `Bestseller`, the book list for the other
   * layouts.
   */
  resourceUrl?: string;
}

/**
 * The web page takes a single genre, so `webnovel,fantasy` lands on `webnovel` while the list asks
 * for both. The query is spread last and can replace `adult: 0`.
 */
const list =
  (layout: 'NewRelease' | 'Selection' | 'Bestseller', genre: string, query: ListQuery) =>
  (to: Addresses): Landing => ({
    landingUrl: to.keyword(genre.split(',')[0]!),
    resourceLayout: layout,
    resourceUrl: (layout === 'Bestseller' ? to.ranking : to.books)({ genre, adult: 0, ...query }),
  });

/** Targets of the quick menu's entries. Their icons are in `catalogue/signs.ts`. */
export const MENUS: Record<MenuName, (to: Addresses) => Landing> = {
  '웹툰 랭킹': to => ({ landingUrl: to.home('웹툰', '웹툰', '랭킹') }),
  요일별: to => ({ landingUrl: to.home('웹툰', '웹툰', '요일별') }),
  오리지널: to => ({ landingUrl: to.home('웹툰', '웹툰', '오리지널') }),
  '새 웹툰': list('NewRelease', 'webtoon', { order: 'debut' }),
  '완결 웹툰': list('Selection', 'webtoon', { complete: 1, order: 'rating' }),
  기다무: to => ({ landingUrl: to.event('wait-free') }),
  // This deep link has no part that depends on the domain, so it ignores `to`.
  독점작: () => ({ landingUrl: 'quvo://QuvoOnly/webtoon' }),
  이벤트: to => ({ landingUrl: to.view('events', '이벤트') }),
  쿠폰함: to => ({ landingUrl: to.web('/coupon') }),
  '소설 랭킹': to => ({ landingUrl: to.home('웹소설', '판타지', '랭킹') }),
  무협: list('Selection', 'webnovel,fantasy', { tone: 'murim', order: 'weekly' }),
  로판: list('Selection', 'webnovel', { tone: 'court', order: 'weekly' }),
  '새 소설': list('NewRelease', 'webnovel', { order: 'debut' }),
  '새 만화': list('NewRelease', 'comic', { order: 'recent' }),
  '만화 랭킹': list('Bestseller', 'comic', { order: 'weekly' }),
  '도서 베스트': to => ({ landingUrl: to.home('도서', '일반', '베스트') }),
  '새 책': list('NewRelease', 'general', { order: 'recent' }),
  '세트 할인': list('Selection', 'general', { set: 1, order: 'popular' }),
  '반값 책장': list('Selection', 'general', { discount: 50, order: 'rating' }),
  그림책: to => ({
    landingUrl: to.web('/category/1721', { genre: '도서', categoryTitle: '어린이/청소년', subCategoryTitle: '그림책' }),
  }),
  셀렉트: to => ({ landingUrl: to.home('셀렉트') }),
};
