/*
 * Shows event pages, either for an event listed in the catalogue or for one derived from a work's
 * code in the name. `findEvent` brings both into the same `Shown` shape, and `showEvent` draws it
 * without knowing which kind it was. The tabs are links that reload the page with another `tab` in
 * the query, and each tab reorders or passes on the works of the event.
 */
import { booksOfEvent, eventByName, periodOf } from '../catalogue/events.ts';
import { listWorks } from '../catalogue/lists.ts';
import { workByCode, type Work } from '../catalogue/works.ts';
import type { Call } from '../exchange.ts';
import { EVENT_COUPONS } from '../readers/coupons.ts';
import type { Routes } from '../routes.ts';
import { chip } from './browse.ts';
import { html, won } from './html.ts';
import { bookGrid, page, picture, say } from './page.ts';

interface Shown {
  title: string;
  /** Path of the picture on top. */
  picture: string;
  /**
   * Events derived from a work leave this out, and the page then omits the line.
   */
  period?: string;
  copy: string;
  steps: readonly string[];
  /**
   * The first tab shows these in the given order, so whoever fills the list decides what comes
   * first.
   */
  works: Work[];
}

/** Finds the event of a work by a name such as "comments-2001". */
function eventOfWork(name: string): Shown | null {
  // "goods-2001" gives kind "goods" and code "2001". Any other form leaves both undefined, the
  // code becomes NaN, and the result relies on `workByCode` finding nothing for it.
  const [, kind, code] = /^(comments|goods)-(\d+)$/.exec(name) ?? [];
  const work = workByCode(Number(code));
  if (!work) return null;
  // The work itself is taken out because it is put in front below; with up to 11 others the list
  // holds at most 12.
  const alike = listWorks({ category: work.category.id, adult: 0 }).filter(other => other !== work);
  return {
    title: `${work.title} ${kind === 'goods' ? '굿즈' : '댓글'} 이벤트`,
    picture: work.hasHeaderImage ? `/header/${work.code}/merged` : `/banner/${name}`,
    copy:
      kind === 'goods'
        ? '이야기를 책상 위에도 놓아 두세요. 읽은 만큼 가까워집니다.'
        : '가장 오래 남은 장면은 무엇이었나요? 한 줄이면 충분합니다.',
    steps: ['작품을 한 화 이상 읽습니다.', '마지막으로 읽은 화에 댓글을 남깁니다.', '다음 주 월요일에 당첨을 알려 드립니다.'],
    works: [work, ...alike.slice(0, 11)],
  };
}

function findEvent(name: string): Shown | null {
  const event = eventByName(name);
  // Listed events take precedence, so a name is read as a work's event only after this lookup
  // fails.
  if (!event) return eventOfWork(name);
  const { title, copy, steps } = event;
  return { title, copy, steps, picture: `/banner/${name}`, period: periodOf(event), works: booksOfEvent(event) };
}

/** Tabs of an event page, by their name in the address. */
const TABS: Record<string, { title: string; show: (works: Work[]) => Work[] }> = {
  '': { title: '전체', show: works => works },
  best: { title: '인기', show: works => works.toSorted((a, b) => b.popularity - a.popularity).slice(0, 12) },
  new: { title: '신작', show: works => works.toSorted((a, b) => a.latestHours - b.latestHours).slice(0, 12) },
};

const couponOf = (name: string) => {
  // The own-property check keeps inherited names such as "constructor" from passing as a coupon.
  // Without a coupon the result is false, and the page shows the button for entering the event
  // instead.
  const coupon = Object.hasOwn(EVENT_COUPONS, name) && EVENT_COUPONS[name];
  return (
    coupon &&
    html`<a class="button" href="/coupon/issue?category=${coupon.category}&return_url=/event/${name}">${won(coupon.won)} 쿠폰 받기</a>`
  );
};

function showEvent(call: Call, name: string, event: Shown) {
  const { tab: asked = '' } = call.query;
  // An unknown tab in the address falls back to the first one, which keeps the later lookup in
  // `TABS` from failing.
  const tab = Object.hasOwn(TABS, asked) ? asked : '';
  // The argument list is JSON inside an attribute; the template escapes its quotes, and the
  // browser restores them when the attribute is read.
  const share = JSON.stringify([{ url: `https://${call.host}/event/${name}` }]);
  return page(
    call,
    { title: event.title, view: { eventId: name, eventName: event.title, genre: 'general' } },
    html`${picture(call, `${event.picture}?theme=${call.query.in_app_theme ?? 'light'}`, 'banner')}
      <div>
        <h1>${event.title}</h1>
        ${event.period && html`<small>${event.period}</small>`}
      </div>
      <p>${event.copy}</p>
      <div class="card">
        <h2>참여 방법</h2>
        <ol class="steps">
          ${event.steps.map(step => html`<li>${step}</li>`)}
        </ol>
      </div>
      <div class="actions">
        ${
          couponOf(name) ||
          html`<button data-send="openToast" data-args="${JSON.stringify(['응모가 완료되었습니다.', { hideTime: 2000 }])}">
            응모하기
          </button>`
        }
        <div class="pair">
          ${call.query.features?.includes('cart') && html`<button class="plain" data-send="openCart">카트 보기</button>`}<button
            class="plain"
            data-send="openShare"
            data-args="${share}"
          >
            공유하기
          </button>
        </div>
      </div>
      <div class="chips">
        ${Object.entries(TABS).map(([id, { title }]) => chip(`/event/${name}?${new URLSearchParams({ ...call.query, tab: id })}`, title, id === tab))}
      </div>
      ${bookGrid(call, TABS[tab]!.show(event.works))}`,
  );
}

export const eventPages: Routes = {
  'GET /event/:id': call => {
    const event = findEvent(call.params.id!);
    // An unknown name still answers with status 200, the default of `page`, and a message that the
    // event is over.
    return event ? showEvent(call, call.params.id!, event) : page(call, { title: '이벤트' }, say('끝난 이벤트입니다.'));
  },
};
