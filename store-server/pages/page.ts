import { delegateId, isForAdults, mainBook, pageTitleOf, type Book } from '../catalogue/books.ts';
import { imageUrl } from '../catalogue/resource-book.ts';
import type { Work } from '../catalogue/works.ts';
import type { Answer, Call } from '../exchange.ts';
import { placeOf } from '../hosts.ts';
import { data, html, Markup } from './html.ts';
import { SCRIPT } from './script.ts';
import { STYLE } from './style.ts';

interface Options {
  title: string;
  /** Whether the content is a sheet at the bottom of a transparent page. */
  isSheet?: boolean;
  /** Data that the page reports to analytics when it is shown. */
  view?: object;
  /** The page's own script, after the shared one. */
  script?: string;
  status?: number;
}

const sharedScript = new Markup(SCRIPT);

/** Tells web views that the store's pages have a dark look. Pages of other hosts have none. */
const darkLook = new Markup('<meta name="color-scheme" content="light dark" />');

export function page(call: Call, { title, isSheet, view, script = '', status = 200 }: Options, content: Markup): Answer {
  const report = view ? html`app.send('logPageView', ${data(view)});` : '';
  const isOwn = call.place.site !== 'foreign';
  const { text } = html`<!doctype html>
    <html lang="ko" class="${isOwn && isDark(call) && 'dark'}">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      ${isOwn && darkLook}
      <title>${title}</title>
      <style>
        ${new Markup(fontFaces(call) + STYLE)}
      </style>
      <body class="${isSheet && 'sheet'}">
        <main>${isOwn ? keepLook(call, content) : content}</main>
        <script>
          ${sharedScript}${report}${new Markup(script)};
        </script>
      </body>
    </html>`;
  return { status, body: text, headers: { 'Content-Type': 'text/html; charset=utf-8' } };
}

const isDark = ({ query }: Call) => query.in_app_theme === 'dark';

const inDark = (address: string, and: string) =>
  address.includes('in_app_theme=') ? address : `${address}${address.includes('?') ? and : '?'}in_app_theme=dark`;

/** Makes the links and forms of a dark page lead to dark pages. */
const keepLook = (call: Call, { text }: Markup) =>
  new Markup(
    isDark(call) ? text.replace(/(\s(?:href|action)=")(\/(?!\/)[^"]*)/g, (_, name, address) => name + inDark(address, '&amp;')) : text,
  );

/** A browser may have no Korean font. */
const fontFaces = (call: Call) =>
  ['Regular', 'Bold']
    .map(weight => {
      const url = localAddress(call, imageUrl(call.place.domain, `/font/${weight}`));
      return `@font-face { font-family: Pretendard; font-weight: ${weight === 'Bold' ? '600 900' : '100 500'}; src: local('Pretendard ${weight}'), url('${url}'); }`;
    })
    .join('');

/** Returns this server's path for an address of the store. */
export const localAddress = ({ world, host }: Call, address: string) => {
  const url = new URL(address, `https://${host}`);
  return `${world.base}${url.host}${url.pathname}${url.search}`;
};

export const goTo = (call: Call, address: string): Answer => ({
  status: 303,
  body: '',
  headers: { Location: localAddress(call, isDark(call) && address.startsWith('/') ? inDark(address, '&') : address) },
});

/** Returns the fallback for any address outside the store. */
export function ownAddress(address: string | undefined, fallback = '/') {
  if (!address) return fallback;
  if (/^\/(?!\/)/.test(address)) return address;
  const url = URL.canParse(address) ? new URL(address) : null;
  return url?.protocol === 'https:' && placeOf(url.host).site !== 'foreign' ? address : fallback;
}

export const picture = (call: Call, path: string, kind: string, size?: Work['coverSize']) =>
  html`<img
    class="${kind}"
    alt=""
    loading="lazy"
    ${size ? html`width="${size.width}" height="${size.height}"` : ''}
    src="${localAddress(call, imageUrl(call.place.domain, path))}"
  />`;

/** Shows covers of adults-only books only to users with a verified age. */
export const cover = (call: Call, book: Book, size = '') =>
  isForAdults(book) && call.reader.adult !== 'VERIFIED'
    ? html`<span class="cover ${size}" role="img" aria-label="성인 작품">19</span>`
    : picture(call, `/cover/${delegateId(book)}/large`, `cover ${size}`, book.work.coverSize);

export const coverRow = (call: Call, books: Book[]) =>
  html`<div class="covers">${[...new Map(books.map(book => [book.work, book])).values()].slice(0, 8).map(book => cover(call, book))}</div>`;

export const bookGrid = (call: Call, works: Work[]) =>
  html`<div class="grid">
    ${works.map(mainBook).map(
      book =>
        html`<a href="/books/${book.id}"
          >${cover(call, book)}<span>${pageTitleOf(book)}<small>${book.work.authors[0]!.name}</small></span></a
        >`,
    )}
  </div>`;

/** Content of a page that has only a message and an optional link or button. */
export const say = (text: string, next?: Markup) =>
  html`<div class="empty">
    <p>${text}</p>
    ${next}
  </div>`;

export const missingBook = (call: Call) => page(call, { title: '없는 작품', status: 404 }, say('판매가 중지된 작품입니다.'));

const needsLogin = (call: Call) =>
  page(
    call,
    { title: '로그인' },
    say(
      '내 계정으로 들어와야 볼 수 있는 페이지입니다.',
      html`<a class="button" href="/account/login?return_url=${encodeURIComponent(`https://${call.host}${call.path}`)}">로그인</a>`,
    ),
  );

/** Shows guests a link to the login instead of the page. */
export const signedIn = (answer: (call: Call) => Answer) => (call: Call) => (call.account ? answer(call) : needsLogin(call));

export const field = ({ body }: Call, name: string) => String((body as Record<string, unknown> | null)?.[name] ?? '');
