/*
 * Serves the pages around a reader's account: login, verification, deletion, balances, charging
 * and coupons. Forms post back to routes in the same table, which change the reader or the world
 * directly and then show a result or lead to another page. Most routes are wrapped in `signedIn`;
 * login, signup and coupon issue are not. Addresses to return to travel through query parameters
 * and hidden fields, and pass through `ownAddress` or `afterVerifying` before they are used.
 */
import type { Account } from '../accounts.ts';
import { dayText } from '../catalogue/books.ts';
import { sessionCookie } from '../control-calls.ts';
import type { Call } from '../exchange.ts';
import { COUPON_OUTCOMES, giveCoupon, type OwnCoupon } from '../readers/coupons.ts';
import { charge } from '../readers/orders.ts';
import type { Entry, Reader } from '../readers/reader.ts';
import type { Routes } from '../routes.ts';
import { accountsOf, deleteAccount, readerOf } from '../world.ts';
import { data, html, won, type Markup } from './html.ts';
import { ICONS } from './icons.ts';
import { field, goTo, localAddress, ownAddress, page, say, signedIn } from './page.ts';

/** Splits an account's label, such as "책갈피 · 오래 쓴 독자", into a name and a description. */
const choice = ({ name, label }: Account) => {
  // Only the first part becomes the name. Further parts are joined again, so "A · B · C" gives "A"
  // and "B · C".
  const [title = '', ...notes] = label.split(' · ');
  return html`<button class="person plain" name="user" value="${name}">
    <b aria-hidden="true">${title.slice(0, 1)}</b><span>${title}<small>${notes.join(' · ')}</small></span>
  </button>`;
};

/**
 * Login and signup differ only in their title: both offer the accounts that the world already has
 * and post to the login route, so signing up creates no account. The hidden field carries
 * `return_url` over, because the form's address has no query.
 */
const chooseAccount = (title: string) => (call: Call) =>
  page(
    call,
    { title },
    html`<h1>${title}</h1>
      <p class="soft">준비된 독자를 골라 들어갑니다.</p>
      <form class="actions" method="post" action="/account/login">
        <input type="hidden" name="return_url" value="${call.query.return_url}" />${accountsOf(call.world).map(choice)}
      </form>`,
  );

const isAppAddress = (address: string) => /^quvo\w*:\/\//.test(address);

/** Returns a script that replaces the page, also in the history. The app's own addresses open like links. */
const leave = (call: Call, address: string) =>
  isAppAddress(address) ? `__navigate(${data(address).text});` : `location.replace(${data(localAddress(call, address)).text});`;

/**
 * Keeps an address of the app unchanged, so that verification can lead back into it. Everything
 * else, a missing address included, goes through `ownAddress`.
 */
const afterVerifying = (address: string | undefined) => (address && isAppAddress(address) ? address : ownAddress(address));

const ledger = (entries: Entry[], part: 'cash' | 'points', unit: string) => {
  // An entry can change cash, points or both, so rows with zero in the requested part are left
  // out. An entry that changed both shows up in both histories.
  const rows = entries.filter(entry => entry[part]);
  // Negative numbers bring their own minus sign, so only the plus is added: 5000 becomes `+5,000원`
  // and -300 becomes `-300원`.
  const sign = (amount: number) => `${amount > 0 ? '+' : ''}${amount.toLocaleString('ko-KR')}${unit}`;
  return rows.length
    ? html`<ul class="list">
        ${rows.map(
          entry =>
            html`<li>
              <div class="between">
                <span>${entry.what}<br /><small>${dayText(entry.at)}</small></span
                ><strong class="${entry[part] > 0 && 'blue'}">${sign(entry[part])}</strong>
              </div>
            </li>`,
        )}
      </ul>`
    : say('아직 내역이 없습니다.');
};

/** A balance of cash or points, with an optional link to get more. */
const balance = (name: string, amount: string, more?: Markup) =>
  html`<div class="card">
    <span class="soft">${name}</span>
    <div class="between">
      <h1>${amount}</h1>
      ${more}
    </div>
  </div>`;

/**
 * The typed password is not stored: the reader only remembers that there is one.
 */
const setPassword = (reader: Reader) => {
  reader.hasPassword = true;
};

/** Forms that change the account. The phone shows each in its own web view. */
const CHANGES: Record<string, [title: string, label: string, type: string, change: (reader: Reader, value: string) => void]> = {
  'password/init': ['비밀번호 설정', '새 비밀번호', 'password', setPassword],
  'password/modify': ['비밀번호 변경', '새 비밀번호', 'password', setPassword],
  'id/modify': [
    '아이디 변경',
    '새 아이디',
    'text',
    (reader, id) => {
      // The session survives this change because the login cookie holds the account's `name`, not
      // its `id`.
      reader.account!.id = id;
      reader.hasChangedId = true;
    },
  ],
  'email/modify': [
    '이메일 변경',
    '새 이메일',
    'email',
    (reader, email) => {
      reader.account!.email = email;
    },
  ],
};

/**
 * The coupon's `won` is renamed here, as it would otherwise hide the formatting function `won`.
 */
const couponCard = ({ title, message, won: amount, until }: OwnCoupon) =>
  html`<li class="coupon">
    <strong>${won(amount)}</strong><span><b>${title}</b><small>${message}</small><small>${dayText(until)}까지</small></span>
  </li>`;

/**
 * Makes two routes of each entry in `CHANGES`: `id/modify` becomes `GET /inapp/account/id/modify`,
 * which shows the form, and a `POST` to the same path, which applies it. A new entry in the table
 * therefore needs no route of its own.
 */
const changePages: Routes = Object.fromEntries(
  Object.entries(CHANGES).flatMap(([path, [title, label, type, change]]) => [
    [
      `GET /inapp/account/${path}`,
      signedIn(call =>
        page(
          call,
          { title },
          html`<h1>${title}</h1>
            <form method="post" action="/inapp/account/${path}">
              <label>${label}<input name="value" type="${type}" required /></label><button>변경하기</button>
            </form>`,
        ),
      ),
    ],
    [
      `POST /inapp/account/${path}`,
      signedIn(call => {
        // The change is applied before the page is built, so the confirmation appears only if it
        // didn't throw.
        change(call.reader, field(call, 'value'));
        return page(call, { title }, say('변경했습니다.', html`<button class="button" data-send="close">닫기</button>`));
      }),
    ],
  ]),
);

export const accountPages: Routes = {
  ...changePages,
  'GET /account/login': chooseAccount('로그인'),
  'GET /account/signup': chooseAccount('회원가입'),
  'POST /account/login': call => {
    // The form's `user` value is an account name, the same value that the session cookie carries.
    // If it leads to no account, the reader is sent on without a cookie and stays a guest.
    const { account } = readerOf(call.world, field(call, 'user'));
    const answer = goTo(call, ownAddress(field(call, 'return_url')));
    // The answer's own headers are spread first, because replacing them would lose what `goTo` has
    // set.
    return account ? { ...answer, headers: { ...answer.headers, 'Set-Cookie': sessionCookie(call, account.name) } } : answer;
  },
  'GET /account/verify-adult': signedIn(call => {
    // The two addresses take different routes: the cancel address becomes a link at once, while
    // `return_url` waits in the hidden field until the form is posted.
    const { return_url, return_url_at_cancel } = call.query;
    return page(
      call,
      { title: '성인 인증' },
      html`<h1>성인 인증</h1>
        <p>만 19세 이상만 볼 수 있는 작품을 위해 본인 확인을 합니다.</p>
        <form class="actions" method="post" action="/account/verify-adult">
          <input type="hidden" name="return_url" value="${return_url}" /><button>휴대폰으로 인증</button
          ><a class="button quiet" href="${afterVerifying(return_url_at_cancel)}">취소</a>
        </form>`,
    );
  }),
  'POST /account/verify-adult': signedIn(call => {
    // The preview page compares against exactly this value before it shows a work for adults.
    call.reader.adult = 'VERIFIED';
    // An empty field becomes undefined, so it is treated like a parameter that was never given.
    const address = afterVerifying(field(call, 'return_url') || undefined);
    // The script leaves at once, and the link offers the same address in case the page stays open.
    return page(
      call,
      { title: '성인 인증', script: leave(call, address) },
      say('성인 인증이 완료되었습니다.', html`<a class="button" href="${address}">돌아가기</a>`),
    );
  }),
  'GET /account/secede': signedIn(call =>
    page(
      call,
      // Submitting disables both buttons: the deletion can't be cancelled, and a second request would show a login page.
      {
        title: '회원 탈퇴',
        script: `addEventListener('submit', event => [...event.target].forEach(button => { button.disabled = true; }));`,
      },
      html`<h1>회원 탈퇴</h1>
        <p>탈퇴하면 구매한 작품과 캐시, 포인트를 다시 쓸 수 없습니다.</p>
        <form class="actions" method="post" action="/account/secede">
          <button class="danger">탈퇴하기</button><button type="button" class="plain" data-send="close">취소</button>
        </form>`,
    ),
  ),
  'POST /account/secede': signedIn(call => {
    // Deletes first, so the page that tells the app of the success exists only after the account
    // is gone.
    deleteAccount(call.world, call.account!.name);
    return page(call, { title: '회원 탈퇴', script: `app.send('secedeSuccess');` }, say('탈퇴가 완료되었습니다.'));
  }),
  'GET /account/zedare': signedIn(call => {
    const { account, reader } = call;
    // Expects the count as finished text with its unit, such as `3장`.
    const line = (href: string, label: string, count: string) =>
      html`<li>
        <a class="between" href="${href}"><span>${label}</span><span class="between">${count} ${ICONS.forward}</span></a>
      </li>`;
    const tile = (href: string, label: string, amount: string) =>
      html`<a class="card" href="${href}"><small>${label}</small><strong class="price">${amount}</strong></a>`;
    return page(
      call,
      { title: '마이페이지' },
      html`<h1>${account!.fullName}님</h1>
        <div class="pair">
          ${tile('/order/history_cash', '캐시', won(reader.cash))}${tile('/order/history_point', '포인트', `${reader.points.toLocaleString('ko-KR')}P`)}
        </div>
        <ul class="list">
          ${line('/coupon', '쿠폰', `${reader.coupons.size}장`)}${line('/cart', '카트', `${reader.cart.size}개`)}${line('/wishlist', '위시리스트', `${reader.wishes.size}개`)}
        </ul>`,
    );
  }),
  'GET /order/history_cash': signedIn(call =>
    page(
      call,
      { title: '쿠보캐시' },
      html`${balance('보유 캐시', won(call.reader.cash), html`<a class="more" href="/order/checkout/cash">충전하기</a>`)}
      ${ledger(call.reader.ledger, 'cash', '원')}`,
    ),
  ),
  'GET /order/history_point': signedIn(call =>
    page(
      call,
      { title: '쿠보포인트' },
      html`${balance('보유 포인트', `${call.reader.points.toLocaleString('ko-KR')}P`)} ${ledger(call.reader.ledger, 'points', 'P')}`,
    ),
  ),
  'GET /order/checkout/cash': signedIn(call =>
    page(
      call,
      { title: '캐시 충전' },
      html`<h1>캐시 충전</h1>
        <p class="soft">보유 캐시 ${won(call.reader.cash)}</p>
        <form class="pair" method="post" action="/order/checkout/cash">
          ${[5000, 10_000, 30_000, 50_000].map(amount => html`<button class="plain" name="won" value="${amount}">${won(amount)}</button>`)}
        </form>`,
    ),
  ),
  'POST /order/checkout/cash': signedIn(call => {
    // Text that isn't a number counts as 0, and the amount is kept between 0 and 500,000: `abc`
    // and `-5` charge 0, `700000` charges 500,000.
    charge(call.reader, Math.min(500_000, Math.max(0, Number(field(call, 'won')) || 0)));
    return goTo(call, '/order/history_cash');
  }),
  'GET /order/checkout/auto-charge': signedIn(call =>
    page(
      call,
      { title: '자동충전' },
      html`<h1>자동충전</h1>
        <p>${call.query.type === 'period' ? '매달 정한 날에' : '캐시가 모자랄 때'} 알아서 충전합니다.</p>
        <a class="button" href="/order/checkout/cash">충전 금액 고르기</a>`,
    ),
  ),
  'GET /coupon': signedIn(call =>
    page(
      call,
      { title: '쿠폰' },
      html`<h1>쿠폰 <span class="soft">${call.reader.coupons.size}</span></h1>
        ${
          call.reader.coupons.size
            ? html`<ul class="actions">
                ${[...call.reader.coupons.values()].reverse().map(couponCard)}
              </ul>`
            : say('가진 쿠폰이 없습니다.')
        }`,
    ),
  ),
  // The app loads this page without showing it, reads the alert and waits for the address to change.
  'GET /coupon/issue': call => {
    // `giveCoupon` returns the key of the message to show. A missing category is passed on as an
    // empty string.
    const outcome = COUPON_OUTCOMES[giveCoupon(call.reader, call.query.category ?? '')];
    // The order inside the script matters: `alert` blocks until it is dismissed, so the message is
    // out before the address changes.
    return page(
      call,
      { title: '쿠폰', script: `alert(${data(outcome).text}); ${leave(call, ownAddress(call.query.return_url))}` },
      say(outcome),
    );
  },
};
