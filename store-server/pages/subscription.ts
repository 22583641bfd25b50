/*
 * Serves the subscription service: a home page or an invitation, the page of a book, the reader's
 * shelf and the page for joining. `hasTicket` decides between home and invitation, and between
 * shelf buttons and invitation below a book; posting to `/join` sets it. Pages inside the app go
 * through `show`, which adds the service's style and script. Shelf buttons only carry ids and a
 * message: the script posts the ids to `/shelf`, tells the app and reloads, so the buttons are
 * drawn again from the changed shelf.
 */
import { findBook, mainBook, pageTitleOf, pagesOf, scoreOf, type Book } from '../catalogue/books.ts';
import { listWorks, type ListQuery } from '../catalogue/lists.ts';
import { chaptersOf, descriptionOf } from '../catalogue/texts.ts';
import type { Answer, Call } from '../exchange.ts';
import { borrow, giveBack, lentBooks, shelfOf } from '../readers/subscriptions.ts';
import type { Routes } from '../routes.ts';
import { html, Markup } from './html.ts';
import { cover, field, page, say } from './page.ts';
import { SUBSCRIPTION_SCRIPT } from './subscription-script.ts';
import { SUBSCRIPTION_STYLE } from './subscription-style.ts';

const TITLE = '셀렉트';

const SHELVES: { title: string; note: string; books: ListQuery }[] = [
  { title: '요즘 함께 읽는 책', note: '이번 주에 가장 많이 펼친 순서입니다.', books: { order: 'weekly' } },
  { title: '하루를 적은 글', note: '에세이와 여행기', books: { category: 1620, order: 'pick' } },
  { title: '새로 들어온 책', note: '이달에 꽂힌 책부터', books: { order: 'recent' } },
  { title: '일을 다르게 보는 책', note: '경영과 경제', books: { tone: 'business', order: 'pick' } },
];

/**
 * Restricts a list to the works of the service and takes one book for each work. The query is
 * spread last, so a `select` in it would override the restriction.
 */
const booksOn = (query: ListQuery) => listWorks({ select: 1, ...query }).map(mainBook);

function show(call: Call, title: string, content: Markup): Answer {
  const look = new Markup(`<style>${SUBSCRIPTION_STYLE}</style>`);
  // The class goes on the root element, so that the dark scheme holds for the whole page. The
  // script stands before the content and runs before that is parsed.
  const night = !call.reader.hasTicket && new Markup(`<script>document.documentElement.classList.add('night')</script>`);
  // Left empty for the script, which fills it with the app's genres and marks the one equal to
  // `data-own` as current. Pressing that one leads to `data-home`, which is needed only away from
  // the home page.
  const genres = html`<nav class="genres" aria-label="장르" data-own="${TITLE}" data-home="${call.path !== '/' && '/'}"></nav>`;
  return page(call, { title, script: SUBSCRIPTION_SCRIPT }, html`${look}${night}${genres}${content}`);
}

/** Button that sends a message to the app. */
const press = (name: string, args: unknown[], label: string, kind = '') =>
  html`<button class="${kind}" data-tell="${name}" data-args="${JSON.stringify(args)}">${label}</button>`;

const version = html`<small class="version"></small>`;

/**
 * Reuses the cover as the blurred backdrop by changing its class. This relies on the markup of
 * `cover` containing exactly `class="cover ` with the space; otherwise nothing is replaced and a
 * second plain cover appears.
 */
const light = (call: Call, book: Book) => new Markup(cover(call, book).text.replace('class="cover ', 'class="light '));

const shelf = (call: Call, books: Book[]) =>
  html`<div class="shelf">
    ${books.map(
      book =>
        html`<a href="/book/${book.id}"
          >${cover(call, book)}<span><b>${pageTitleOf(book)}</b><small>${book.work.authors[0]!.name}</small></span></a
        >`,
    )}
  </div>`;

const monthly = (call: Call, book: Book) =>
  html`<a class="month" href="/book/${book.id}"
    >${light(call, book)}${cover(call, book)}<span
      ><small>이달의 책</small><b>${pageTitleOf(book)}</b><small>${book.work.authors[0]!.name}</small>
      <p>${descriptionOf(book.work)}</p></span
    ></a
  >`;

function showHome(call: Call): Answer {
  const own = shelfOf(call.reader);
  const [first] = booksOn({ order: 'steady' });
  return show(
    call,
    TITLE,
    html`${monthly(call, first!)}
    ${
      own.length > 0 &&
      html`<section>
        <div class="between">
          <h2>마이 셀렉트 <span class="soft">${own.length}</span></h2>
          <a class="more" href="/shelf">모두 보기</a>
        </div>
        ${shelf(call, own.slice(0, 12))}
      </section>`
    }
    ${SHELVES.map(
      ({ title, note, books }) =>
        html`<section>
          <h2>${title}</h2>
          <small>${note}</small>${shelf(call, booksOn(books).slice(0, 12))}
        </section>`,
    )}
    ${version}`,
  );
}

const joinPage = (call: Call) => `https://${call.host}/join`;

/**
 * Joining happens in the browser, so the app is asked to open the absolute address. Without an
 * account the first button asks the app for a login instead.
 */
const invitation = (call: Call) =>
  call.account
    ? press('openBrowser', [joinPage(call)], '첫 달 무료로 시작하기', 'gold')
    : html`${press('onLoginRequired', [], '로그인하고 시작하기', 'gold')}${press('openBrowser', [joinPage(call)], '구독 알아보기', 'plain')}`;

function showInvitation(call: Call): Answer {
  const books = booksOn({ order: 'steady' });
  // The first five books form the fan, with `--at` running from -2 to 2, which the style turns
  // into tilts from -14 to 14 degrees. The shelf below continues with the next twelve, so no book
  // appears twice.
  return show(
    call,
    TITLE,
    html`<div class="fan">
        ${books.slice(0, 5).map((book, index) => html`<span style="display: contents; --at: ${index - 2}">${cover(call, book)}</span>`)}
      </div>
      <section class="pitch">
        <h1>${'읽고 싶은 책을\n한 달 내내'}</h1>
        <p>고른 책 ${books.length}종을 월 6,500원에 마음껏 읽습니다.</p>
      </section>
      <div class="actions">${invitation(call)}</div>
      <section>
        <h2>이런 책이 기다립니다</h2>
        ${shelf(call, books.slice(5, 17))}
      </section>
      ${version}`,
  );
}

/** For a set, one press borrows or gives back all volumes. */
function shelfButtons(call: Call, book: Book): Markup {
  const ids = lentBooks(book).map(({ id }) => id);
  const own = ids.filter(id => call.reader.owned.has(id));
  // One missing volume is enough to offer borrowing: with two of three held, the button still
  // sends all three ids.
  if (own.length < ids.length) {
    // The two messages differ in shape: a set sends one argument, a JSON string with `bookIds`,
    // and a single book sends its bare id. The outer `JSON.stringify` is undone by the script, the
    // inner one reaches the app as text.
    const [name, args] = ids.length > 1 ? ['mySelectBooksInserted', [JSON.stringify({ bookIds: ids })]] : ['mySelectBookInserted', ids];
    return html`<button data-tell="${name}" data-args="${JSON.stringify(args)}" data-add="${ids.join()}">마이 셀렉트에 담기</button>`;
  }
  // Giving back is offered only if every volume is held with this type. A single volume held in
  // another way leaves just the button for reading.
  const isLent = own.every(id => call.reader.owned.get(id)!.type === 'davavezizi');
  return html`<div class="${isLent && 'pair'}">
    <a class="button" href="quvo://read?b_id=${ids[0]}">바로 읽기</a>
    ${
      isLent &&
      html`<button
        class="plain"
        data-tell="mySelectBookDeleted"
        data-args="${JSON.stringify([JSON.stringify(ids)])}"
        data-remove="${ids.join()}"
      >
        담기 취소
      </button>`
    }
  </div>`;
}

function showBook(call: Call, book: Book): Answer {
  const { work } = book;
  // Compares work objects by identity to keep the shown book out of its own suggestions.
  const alike = booksOn({ tone: work.category.tone }).filter(other => other.work !== work);
  return show(
    call,
    pageTitleOf(book),
    html`<div class="front">
        ${light(call, book)}${cover(call, book)}
        <div>
          <h1>${pageTitleOf(book)}</h1>
          <span class="soft">${work.authors.map(({ name }) => name).join(', ')} · ${work.publisher}</span>
        </div>
      </div>
      <div class="facts">
        <span><small>분야</small>${work.category.name}</span><span><small>평점</small>${scoreOf(work).toFixed(1)}</span
        ><span><small>${work.isSet ? '구성' : '분량'}</small>${work.isSet ? `${work.total}권` : `${pagesOf(book)}쪽`}</span>
      </div>
      <p>${descriptionOf(work)}</p>
      <section>
        <h2>차례</h2>
        <ul class="list">
          ${chaptersOf(work).map(({ title }) => html`<li><div class="between">${title}</div></li>`)}
        </ul>
      </section>
      ${
        alike.length > 0 &&
        html`<section>
          <h2>곁에 꽂힌 책</h2>
          ${shelf(call, alike.slice(0, 12))}
        </section>`
      }
      <div class="foot actions">${call.reader.hasTicket ? shelfButtons(call, book) : invitation(call)}</div>`,
  );
}

function showShelf(call: Call): Answer {
  const books = shelfOf(call.reader);
  const ids = books.map(({ id }) => id);
  return show(
    call,
    '마이 셀렉트',
    books.length
      ? html`<h1>마이 셀렉트 <span class="soft">${books.length}</span></h1>
          <div class="grid">
            ${books.map(book => html`<a href="/book/${book.id}">${cover(call, book)}<span>${pageTitleOf(book)}</span></a>`)}
          </div>
          <button
            class="plain"
            data-tell="mySelectBooksDeleted"
            data-args="${JSON.stringify([JSON.stringify({ bookIds: ids })])}"
            data-remove="${ids.join()}"
          >
            모두 비우기
          </button>`
      : say('아직 담은 책이 없습니다.', html`<a class="button plain" href="/">책 고르기</a>`),
  );
}

const login = (call: Call) =>
  html`<a class="button" href="https://${call.place.domain}/account/login?return_url=${encodeURIComponent(joinPage(call))}">로그인</a>`;

export const subscriptionPages: Routes = {
  'GET /': call => (call.reader.hasTicket ? showHome(call) : showInvitation(call)),
  'GET /book/:id': call => {
    const book = findBook(call.params.id!);
    // An unknown id and a book outside the service get the same answer.
    return book?.work.isSelect
      ? showBook(call, book)
      : show(call, '없는 책', say('셀렉트에 없는 책입니다.', html`<a class="button plain" href="/">처음으로</a>`));
  },
  'GET /shelf': showShelf,
  'POST /shelf': call => {
    // The script sends both fields, the unused one empty. Splitting an empty text gives one empty
    // id, not an empty list, so `borrow` or `giveBack` is also called with that.
    const [added, removed] = ['add', 'remove'].map(name => field(call, name).split(','));
    borrow(call.reader, added!);
    giveBack(call.reader, removed!);
    // The script ignores the answer's body and reloads the page itself.
    return { status: 204 };
  },
  // The `/join` pages open in the browser, outside the app.
  'GET /join': call =>
    page(
      call,
      { title: '셀렉트 구독' },
      html`<h1>셀렉트 구독</h1>
        <div class="card">
          <div class="between"><b>월 정기 구독</b><strong class="price">6,500원</strong></div>
          <small>첫 달은 무료이고, 언제든 그만둘 수 있습니다.</small>
        </div>
        ${call.account ? html`<form method="post" action="/join"><button>첫 달 무료로 시작하기</button></form>` : login(call)}`,
    ),
  'POST /join': call => {
    // The app's page learns of the ticket when it next loads; the script reloads it on resume
    // after `openBrowser`.
    if (call.account) call.reader.hasTicket = true;
    return page(call, { title: '셀렉트 구독' }, say('구독이 시작되었습니다. 앱으로 돌아가 책을 골라 보세요.'));
  },
};
