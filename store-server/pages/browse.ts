/*
 * Answers the browsing addresses of the store: home, search, keyword finder and category pages,
 * plus the redirect after sign-in. The list pages take works from the catalogue, pass them through
 * the filter that `allowed(call)` builds for this reader, order them and hand them to `bookGrid`.
 * State between visits lives in the address: links copy the current query and replace the fields
 * they change, so other choices survive a click. Nothing here changes the reader or the catalogue.
 */
import { categoryOf, CATEGORIES, GENRE_TITLES, type Genre } from '../catalogue/categories.ts';
import { searchWorks } from '../catalogue/search.ts';
import { WORKS, type Work } from '../catalogue/works.ts';
import { isWithin } from '../graphql/category-tree.ts';
import { allowed } from '../graphql/store-lists.ts';
import type { Routes } from '../routes.ts';
import { html } from './html.ts';
import { bookGrid, goTo, ownAddress, page, picture, say } from './page.ts';

const byPopularity = (a: Work, b: Work) => b.popularity - a.popularity;

/**
 * When `isOn` is false the template writes nothing for it, so the class attribute stays empty.
 */
export const chip = (href: string, label: string, isOn: boolean) => html`<a class="${isOn && 'on'}" href="${href}">${label}</a>`;

const MOST_KEYWORDS = 30;

/** Returns the chosen keyword, then the most frequent ones of the works. */
function commonKeywords(works: Work[], chosen: string) {
  const counts = new Map<string, number>();
  // Each work adds one per keyword it lists, so the count is the number of mentions among the
  // given works, not in the whole catalogue.
  for (const name of works.flatMap(work => work.keywords)) counts.set(name, (counts.get(name) ?? 0) + 1);
  const common = [...counts].toSorted(([, a], [, b]) => b - a).map(([name]) => name);
  // A Set keeps the place of the first insertion, so the chosen keyword leads and its later
  // duplicate disappears: chosen "b" with common a, b, c gives b, a, c. It counts towards the
  // limit of 30 and is shown even when none of the works has it.
  return [...new Set([...(chosen ? [chosen] : []), ...common])].slice(0, MOST_KEYWORDS);
}

export const browsePages: Routes = {
  'GET /': call => {
    // Pages that give rewards return to this address. The app waits until `benefitcallback` is gone from it.
    if (call.query.benefitcallback) return goTo(call, '/');
    return page(
      call,
      { title: '쿠보' },
      html`<div class="between">
          <h1>쿠보</h1>
          <span class="between"><a class="more" href="/cart">카트</a><a class="more" href="/account/zedare">마이페이지</a></span>
        </div>
        <a href="/event/first-snow" aria-label="첫눈 기획전">${picture(call, '/banner/first-snow', 'banner')}</a>
        <h2>지금 많이 보는 작품</h2>
        ${bookGrid(call, WORKS.filter(allowed(call)).toSorted(byPopularity).slice(0, 18))}`,
    );
  },
  'GET /inapp/search': call => {
    const { q = '', adult_exclude = 'n' } = call.query;
    const works = searchWorks(q, allowed(call)).map(({ work }) => work);
    // The link leads to the opposite of the current state: with `n` or no value it carries `y`,
    // and its label offers to exclude adult works.
    const next = adult_exclude === 'y' ? 'n' : 'y';
    const choice = { adult_exclude: next, adult_option: next === 'y' ? 'exclude_adult' : 'none' };
    // `choice` is spread last so that it overrides the old values in the query.
    const address = `/inapp/search?${new URLSearchParams({ ...call.query, ...choice })}`;
    return page(
      call,
      { title: `${q} 검색 결과`, view: { location: `https://${call.host}/inapp/search`, location_q: q } },
      html`<div class="between">
          <h1>작품 <span class="soft">${works.length}</span></h1>
          <a class="more" href="${address}" data-send="changeAdultExclude" data-args="${JSON.stringify([{ value: next }])}"
            >${next === 'y' ? '성인 작품 제외' : '성인 작품 포함'}</a
          >
        </div>
        ${works.length ? bookGrid(call, works) : say(`‘${q}’에 대한 결과가 없습니다.`)}<button class="plain" data-send="close">
          검색 닫기
        </button>`,
    );
  },
  'GET /keyword-finder/:genre': call => {
    const genre = call.params.genre as Genre;
    const works = WORKS.filter(work => work.genre === genre && allowed(call)(work));
    // An empty keyword means no choice, which keeps all works of the genre in `found`.
    const chosen = call.query.keyword ?? '';
    const keywords = commonKeywords(works, chosen);
    // `keyword` comes after the spread query, so a click replaces the earlier keyword instead of
    // adding a second one.
    const href = (keyword: string) => `/keyword-finder/${genre}?${new URLSearchParams({ ...call.query, keyword })}`;
    const found = works.filter(work => !chosen || work.keywords.includes(chosen)).toSorted(byPopularity);
    return page(
      call,
      {
        title: `${GENRE_TITLES[genre] ?? ''} 키워드`,
        view: { location: `https://${call.host}${call.path}`, location_q: chosen },
      },
      html`<div class="chips">${keywords.map(keyword => chip(href(keyword), `#${keyword}`, keyword === chosen))}</div>
        <p class="soft">작품 ${found.length}</p>
        ${found.length ? bookGrid(call, found.slice(0, 60)) : say('찾는 작품이 없습니다. 다른 키워드를 골라 보세요.')}`,
    );
  },
  'GET /category/:id': call => {
    // An id that is not a number becomes NaN, which equals no category id, so the title falls back
    // to the general one.
    const id = Number(call.params.id);
    const works = WORKS.filter(work => allowed(call)(work) && isWithin(work, [id])).toSorted(byPopularity);
    return page(call, { title: CATEGORIES.some(category => category.id === id) ? categoryOf(id).name : '분류' }, bookGrid(call, works));
  },
  // The store signs users in here. This stand-in only redirects to the requested page.
  'GET /auth/authorize': call => {
    const { redirect_uri, return_url } = call.query;
    // `redirect_uri` wins over `return_url`, and an address outside the store becomes `/`.
    const target = ownAddress(redirect_uri ?? return_url);
    const isBoth = redirect_uri !== undefined && return_url !== undefined;
    // With both given, the second travels inside the first: `/cart` and `/books/1` give
    // `/cart?return_url=%2Fbooks%2F1`. Encoding keeps its own `?` and `&` from being read as part
    // of the outer address.
    return goTo(call, isBoth ? `${target}${target.includes('?') ? '&' : '?'}return_url=${encodeURIComponent(return_url)}` : target);
  },
};
