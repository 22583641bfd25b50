import { categoryOf, CATEGORIES, GENRE_TITLES, type Genre } from '../catalogue/categories.ts';
import { createRandom } from '../catalogue/random.ts';
import { WORKS, type Work } from '../catalogue/works.ts';
import type { Call } from '../exchange.ts';
import { isWithin } from '../graphql/category-tree.ts';
import { passesAdult } from '../graphql/store-lists.ts';
import type { Routes } from '../routes.ts';
import { html } from './html.ts';
import { bookGrid, goTo, ownAddress, page, picture } from './page.ts';

const byPopularity = (a: Work, b: Work) => b.popularity - a.popularity;

/** What the page may show: the address can leave adults-only works out in two ways. */
const allowed =
  ({ query }: Call) =>
  (work: Work) =>
    work.isOpen && !(query.adult_exclude === 'y' && work.isAdult) && passesAdult(work, (query.adult_option ?? '').toUpperCase());

const chip = (href: string, label: string, isOn: boolean) => html`<a class="${isOn && 'on'}" href="${href}">${label}</a>`;

const searched = (call: Call, text: string) => {
  const wanted = text.replace(/\s/g, '');
  const has = (value: string) => value.replace(/\s/g, '').includes(wanted);
  return WORKS.filter(
    work => wanted && allowed(call)(work) && (has(work.title) || work.keywords.some(has) || work.authors.some(({ name }) => has(name))),
  ).toSorted(byPopularity);
};

const EVENTS: Record<string, string> = {
  'double-point': '주말 포인트 두 배',
  'first-snow': '첫눈 기획전',
  'coupon-day': '만 원 쿠폰 도착',
};

const eventTitle = (id: string) => {
  const work = WORKS.find(({ code }) => id.endsWith(`-${code}`));
  return EVENTS[id] ?? (work ? `${work.title} ${id.startsWith('goods') ? '굿즈' : '이벤트'}` : '이번 주 이야기');
};

export const browsePages: Routes = {
  'GET /': call => {
    // Pages that give rewards come back here; the app waits until the mark is gone from the address.
    if (call.query.benefitcallback) return goTo(call, '/');
    return page(
      call,
      { title: '쿠보' },
      html`${picture(call, '/banner/first-snow', 'banner')}
        <h2>지금 많이 보는 작품</h2>
        ${bookGrid(call, WORKS.filter(allowed(call)).toSorted(byPopularity).slice(0, 18))}`,
    );
  },
  'GET /inapp/search': call => {
    const { q = '', adult_exclude = 'n' } = call.query;
    const works = searched(call, q);
    const next = adult_exclude === 'y' ? 'n' : 'y';
    const address = `/inapp/search?${new URLSearchParams({ ...call.query, adult_exclude: next })}`;
    return page(
      call,
      { title: `${q} 검색 결과`, view: { location: `https://${call.host}/inapp/search`, location_q: q } },
      html`<div class="between">
          <h2>작품 ${works.length}</h2>
          <a class="more" href="${address}" data-send="changeAdultExclude" data-args="${JSON.stringify([{ value: next }])}"
            >${next === 'y' ? '성인 작품 제외' : '성인 작품 포함'}</a
          >
        </div>
        ${works.length ? bookGrid(call, works) : html`<p class="empty">‘${q}’에 대한 결과가 없습니다.</p>`}<button
          class="plain"
          data-send="close"
        >
          검색 닫기
        </button>`,
    );
  },
  'GET /keyword-finder/:genre': call => {
    const genre = call.params.genre as Genre;
    const works = WORKS.filter(work => work.genre === genre && allowed(call)(work));
    const chosen = call.query.keyword ?? '';
    const keywords = [...new Set(works.flatMap(work => work.keywords))];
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
        ${bookGrid(call, found.slice(0, 60))}`,
    );
  },
  'GET /category/:id': call => {
    const id = Number(call.params.id);
    const works = WORKS.filter(work => allowed(call)(work) && isWithin(work, [id])).toSorted(byPopularity);
    return page(call, { title: CATEGORIES.some(category => category.id === id) ? categoryOf(id).name : '분류' }, bookGrid(call, works));
  },
  'GET /event/:id': call => {
    const id = call.params.id!;
    const title = eventTitle(id);
    const tab = call.query.tab ?? '';
    const works = createRandom([...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0)).some(
      WORKS.filter(work => work.isOpen && !work.isAdult && work.genre !== 'general'),
      12,
    );
    const share = JSON.stringify([{ url: `https://${call.host}/event/${id}` }]);
    return page(
      call,
      { title, view: { eventId: id, eventName: title, genre: 'general' } },
      html`${picture(call, `/banner/${id}?theme=${call.query.in_app_theme ?? 'light'}`, 'banner')}
        <h1>${title}</h1>
        <p>이야기를 고르는 동안 겨울이 깊어집니다. 고른 작품을 읽고 댓글을 남겨 주세요.</p>
        <div class="chips">
          ${['', 'best', 'new'].map(name => chip(`/event/${id}?tab=${name}`, { '': '전체', best: '인기', new: '신작' }[name]!, name === tab))}
        </div>
        ${bookGrid(call, tab === 'best' ? works.toSorted(byPopularity).slice(0, 6) : tab === 'new' ? works.slice(6) : works)}<button
          data-send="openToast"
          data-args="${JSON.stringify(['응모가 완료되었습니다.', { hideTime: 2000 }])}"
        >
          응모하기</button
        >${call.query.features?.includes('cart') && html`<button class="plain" data-send="openCart">카트 보기</button>`}<button
          class="plain"
          data-send="openShare"
          data-args="${share}"
        >
          공유하기</button
        ><a class="button plain" href="/coupon/issue?category=shelf-webtoon&return_url=/event/${id}">쿠폰 받기</a>`,
    );
  },
  // Signs the user in on the way to a page of the store.
  'GET /auth/authorize': call => {
    const { redirect_uri, return_url } = call.query;
    const target = ownAddress(redirect_uri ?? return_url);
    const isBoth = redirect_uri !== undefined && return_url !== undefined;
    return goTo(call, isBoth ? `${target}${target.includes('?') ? '&' : '?'}return_url=${encodeURIComponent(return_url)}` : target);
  },
};
