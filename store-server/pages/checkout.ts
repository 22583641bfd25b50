/*
 * Runs the checkout sheet that the app opens for one book, several books or a whole serial.
 * `checkout` turns the request's fields into books and then offers, and answers with a sheet or
 * with a single message for the app. The sheet's script sends the same fields back with the chosen
 * kind and method, and `pay` rebuilds the offers from them before settling. Both steps must
 * therefore read the fields through `fieldsOf`, `booksOrdered` and `offersFor`, or the chosen kind
 * may not be found again.
 */
import { episodesSold, findBook, isForAdults, isSeries, titleOf, type Book } from '../catalogue/books.ts';
import type { Answer, Call } from '../exchange.ts';
import { mayWaitFor, offer, receiptOf, settle, type Offer, type OrderKind } from '../readers/orders.ts';
import type { Routes } from '../routes.ts';
import { data, html, won } from './html.ts';
import { cover, page, say } from './page.ts';

type Fields = Record<string, string | undefined>;

/**
 * Empty parts are dropped: "1,,2" gives two ids, and a missing field gives none.
 */
const listOf = (text: string | undefined) => (text ?? '').split(',').filter(Boolean);

const fieldsOf = ({ query, body }: Call): Fields =>
  Object.fromEntries(
    Object.entries({ ...query, ...(body && typeof body === 'object' ? body : {}) }).map(([name, value]) => [name, String(value)]),
  );

/** Returns the books named by id, or all episodes of a serial except the excluded ones. */
function booksOrdered({ book_ids, serial_id, episode_ids, excluded_episode_ids }: Fields): Book[] {
  // Ids that match no book are left out without an error, so the result may be shorter than the
  // request or empty.
  const named = [...listOf(book_ids), ...listOf(episode_ids)].flatMap(id => findBook(id) ?? []);
  const work = findBook(serial_id ?? '')?.work;
  // Explicit episodes win over the serial. A `serial_id` that matches no book also falls back to
  // the named books.
  if (!work || episode_ids) return named;
  const excluded = listOf(excluded_episode_ids);
  return episodesSold(work).filter(({ id }) => !excluded.includes(id));
}

/**
 * The order of the returned offers matters: the first one is preselected on the sheet and decides
 * whether the sheet is skipped as free.
 */
function offersFor({ reader }: Call, fields: Fields, books: Book[]): Offer[] {
  // `||` rather than `??` lets an empty `free_order_type` fall through to `order_type`.
  const asked = fields.free_order_type || fields.order_type;
  // For one episode, `order_type` is how the user got the previous one, so the other way is offered too.
  const isHabit = books.length === 1 && isSeries(books[0]!.work) && !fields.free_order_type;
  // Rental leads unless purchase was asked for.
  const both: OrderKind[] = asked === 'purchase' ? ['purchase', 'rental'] : ['rental', 'purchase'];
  // Two books with `purchase` get just that kind. One episode with `order_type=purchase` gets
  // purchase, then rental. A missing or unknown type gets both, rental first.
  const kinds = isHabit || !both.includes(asked as OrderKind) ? both : both.slice(0, 1);
  // Needs the exact text `false`; a missing field leaves this off.
  const includesOwned = fields.exclude_owned_episodes === 'false';
  // Waiting applies to a single book. When purchase was asked for, it is offered just for the
  // habit case without `episode_ids`, so naming the episode together with `purchase` rules it out.
  const mayWait = books.length === 1 && (asked !== 'purchase' || (isHabit && !fields.episode_ids)) && mayWaitFor(reader, books[0]!);
  // Waiting goes in front, which makes it the preselected choice when `offer` grants it. Kinds
  // without an offer disappear.
  return (mayWait ? (['wait', ...kinds] as OrderKind[]) : kinds).flatMap(kind => offer(reader, books, kind, { includesOwned }) ?? []);
}

/** Page that sends one message to the app, which then closes the page. */
const tell = (call: Call, name: string, ...args: unknown[]) =>
  page(
    call,
    { title: '결제', isSheet: true, script: `app.send(${data(name).text}, ...${data(args).text});` },
    say('잠시만 기다려 주세요.'),
  );

const KINDS: Record<OrderKind, (days: number) => string> = {
  purchase: () => '소장',
  rental: days => (days ? `대여 ${days}일` : '대여'),
  wait: days => `기다리면 무료 · ${days}일`,
};

/**
 * `data-sale` carries the bare number that `draw` in the page's script compares with the cash; the
 * visible price is formatted text.
 */
const choice = ({ kind, days, full, sale }: Offer, isFirst: boolean) =>
  html`<label class="choice"
    ><input type="radio" name="kind" value="${kind}" data-sale="${sale}" ${isFirst && 'checked'} /><span>${KINDS[kind](days)}</span
    ><span>${full > sale && html`<del>${won(full)}</del> `}<strong>${sale ? won(sale) : '무료'}</strong></span></label
  >`;

/** The response to a payment lists messages, which this script then sends to the app in order. */
const payScript = (address: string, order: object) => `
const order = ${data(order).text};
let cash = order.cash;
const chosen = () => document.querySelector('[name=kind]:checked');
const draw = () => {
  const lacks = Number(chosen().dataset.sale) > cash;
  document.getElementById('cash').textContent = cash.toLocaleString('ko-KR') + '원';
  document.getElementById('pay').hidden = lacks;
  document.getElementById('charge').hidden = !lacks;
};
async function pay(method) {
  document.querySelectorAll('button').forEach(button => { button.disabled = true; });
  const answer = await fetch(${data(address).text}, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify({ ...order.fields, kind: chosen()?.value ?? order.kind, method }) });
  for (const [name, ...args] of await answer.json()) app.send(name, ...args);
}
addEventListener('change', draw);
app.on('purchaseResume', async () => {
  cash = (await (await fetch('/inapp/checkout/balance')).json()).cash;
  draw();
});
`;

/**
 * The checks run in a fixed order: books exist, user is signed in, age is verified, something is
 * left to buy. Each failed check returns at once, so the later code can rely on the earlier ones.
 */
function checkout(call: Call): Answer {
  const fields = fieldsOf(call);
  const books = booksOrdered(fields);
  const [first] = books;
  if (!first) return tell(call, 'purchaseFailure', '판매가 중지된 작품입니다.', { code: 'not-for-sale' });
  if (!call.account) {
    return page(
      call,
      { title: '로그인', isSheet: true },
      html`<div class="row">
          ${cover(call, first)}
          <div>
            <h2>로그인하고 계속하세요</h2>
            <small>${titleOf(first)}</small>
          </div>
        </div>
        <div class="actions"><button data-send="openLogin">로그인</button><button class="quiet" data-send="close">닫기</button></div>`,
    );
  }
  // One adults-only book is enough to stop the whole order.
  if (books.some(isForAdults) && call.reader.adult !== 'VERIFIED') {
    // A request that lists `adult_verify` among its features gets a message with a code; others
    // get a sheet with a button for the verification.
    if (listOf(fields.features).includes('adult_verify'))
      return tell(call, 'purchaseFailure', '성인 인증이 필요한 작품입니다.', { code: 'should-verify-adult' });
    return page(
      call,
      { title: '성인 인증', isSheet: true },
      html`<h2>성인 인증이 필요한 작품입니다</h2>
        <p class="soft">만 19세 이상인지 한 번만 확인합니다.</p>
        <div class="actions">
          <button data-send="openAdultVerify">성인 인증</button><button class="quiet" data-send="close">닫기</button>
        </div>`,
    );
  }
  const offers = offersFor(call, fields, books);
  if (!offers.length) return tell(call, 'purchaseFailure', '이미 구매한 작품입니다.', { code: 'already-purchased' });
  const { cash } = call.reader;
  // `fields` goes into the page so that `pay` can repeat the same selection. `kind` is the
  // fallback for a page without radio buttons.
  const order = { fields, cash, kind: offers[0]!.kind };
  // The script defines its functions and listeners but starts nothing, so each page below appends
  // its own first call.
  const script = payScript('/inapp/checkout/pay', order);
  // A free offer is ordered at once, without asking. Waiting is excepted, so the user still sees
  // the sheet and confirms it.
  if (offers[0]!.sale === 0 && offers[0]!.kind !== 'wait') {
    return page(call, { title: '결제', isSheet: true, script: `${script}pay('cash');` }, say('잠시만 기다려 주세요.'));
  }
  // Counts the books of the first offer, which need not equal the number ordered. Above one, the
  // sheet shows the work's title and a total instead of a single book.
  const count = offers[0]!.books.length;
  return page(
    call,
    {
      title: '결제',
      isSheet: true,
      script: `${script}draw(); app.send('logBeginCheckout', ${data(receiptOf(offers[0]!)).text});`,
    },
    html`<div class="row">
        ${cover(call, first)}
        <div>
          <h2>${count > 1 ? first.work.title : titleOf(first)}</h2>
          <small>${count > 1 ? `총 ${count}${first.work.unit ?? '권'}` : first.work.authors[0]!.name}</small>
        </div>
      </div>
      <div class="choices">${offers.map((one, index) => choice(one, index === 0))}</div>
      <div class="between soft"><span>보유 캐시</span><span id="cash"></span></div>
      <div class="actions">
        <button id="pay" onclick="pay('cash')">결제하기</button>
        <div id="charge" class="actions" hidden>
          <button data-send="openCashCharge">충전하고 결제</button><button class="plain" onclick="pay('card')">카드로 결제</button>
        </div>
        <button class="quiet" data-send="close">닫기</button>
      </div>`,
  );
}

/** Returns messages for the app. `logPurchase` comes first, since `purchaseSuccess` closes the page. */
function pay(call: Call): Answer {
  // The body holds the original fields plus `kind` and `method`. Prices are not among the values
  // used from it: they come from the offers built here.
  const fields = fieldsOf(call);
  const { kind, method } = fields;
  // Stays empty for guests and for a kind that is not on offer now.
  const chosen = call.account && offersFor(call, fields, booksOrdered(fields)).find(one => one.kind === kind);
  const transaction = chosen && settle(call.reader, chosen, method === 'card' ? 'card' : 'cash');
  // Covers both a missing offer and a settlement that gave no transaction. The page's script
  // expects a list of messages, so even a single failure is wrapped in an outer array.
  if (!transaction) return { body: [['purchaseFailure', '결제에 실패하였습니다.', { code: 'payment-failed' }]] };
  const success = {
    message: chosen.kind === 'purchase' ? '구매가 완료되었습니다.' : '대여가 완료되었습니다.',
    isWaitFree: chosen.kind === 'wait',
    needsOpenBook: fields.book_open_on_purchase === 'true',
    isFreeBook: chosen.sale === 0,
    requestBookId: chosen.books[0]!.id,
  };
  return {
    body: [
      ['logPurchase', receiptOf(chosen, transaction)],
      ['purchaseSuccess', success],
    ],
  };
}

/**
 * Opening the sheet works by GET and POST alike because `fieldsOf` merges query and body, with the
 * body winning on equal names. The balance address serves the script after `purchaseResume`, when
 * the cash may have changed.
 */
export const checkoutPages: Routes = {
  'POST /inapp/checkout': checkout,
  'GET /inapp/checkout': checkout,
  'POST /inapp/checkout/pay': pay,
  'GET /inapp/checkout/balance': ({ reader }) => ({ body: { cash: reader.cash } }),
};
