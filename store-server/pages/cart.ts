/*
 * Shows the cart and wish list and takes the cart through payment. The reader's `cart`, `wishes`,
 * `cash` and `lastOrder` are the shared state; the POST handlers for the lists and the order
 * change it and then redirect, so reloading the resulting page does not repeat the form. Payment
 * goes from `/payment/request` to `/order` to `/order/finished_book`. The first two both build
 * their offers anew from the cart, and the last shows what `/order` stored in `lastOrder`. Guests
 * get the login page from `signedIn` at every address.
 */
import { findBook, titleOf, type Book } from '../catalogue/books.ts';
import type { Call } from '../exchange.ts';
import { addToCart } from '../readers/baskets.ts';
import { offer, priceAs, receiptOf, settle, summaryOf, type Offer } from '../readers/orders.ts';
import type { CartKind, Reader } from '../readers/reader.ts';
import type { Routes } from '../routes.ts';
import { data, html, won, type Markup } from './html.ts';
import { ICONS } from './icons.ts';
import { cover, coverRow, field, goTo, page, say, signedIn } from './page.ts';

const KIND_NAMES = { purchase: '소장', rental: '대여' };

const priceLine = (book: Book, kind: CartKind) => {
  // A book without a price for this kind counts as 0 and reads as free. With full 4000 and sale
  // 3600 the line shows 3600 and strikes out 4000; with equal prices nothing is struck out.
  const { full = 0, sale = 0 } = priceAs(book, kind) ?? {};
  return html`<span><strong class="price">${sale ? won(sale) : '무료'}</strong> ${full > sale && html`<del>${won(full)}</del>`}</span>`;
};

/** Row of the cart or wish list. Its buttons send the book's id and return to the list. */
const row = (call: Call, book: Book, kind: CartKind, list: string, more?: Markup) =>
  html`<li class="row">
    <a class="work" href="/books/${book.id}"
      >${cover(call, book)}<span
        ><span class="title">${titleOf(book)}</span
        ><small>${book.work.authors[0]!.name} · ${KIND_NAMES[kind]}</small>${priceLine(book, kind)}</span
      ></a
    >
    ${more}
    <form method="post" action="${list}/remove">
      <button class="icon" name="id" value="${book.id}" aria-label="${titleOf(book)} 삭제">${ICONS.close}</button>
    </form>
  </li>`;

/** Bought and rented books are paid together but handed over differently, so each kind has its own offer. */
const offersIn = (reader: Reader): Offer[] =>
  (['purchase', 'rental'] as const).flatMap(kind => {
    // Keeps the cart entries of this kind and drops ids that no longer match a book, since an
    // empty array vanishes in `flatMap`.
    const books = [...reader.cart].flatMap(([id, own]) => (own === kind ? (findBook(id) ?? []) : []));
    // `offer` may give nothing, which is dropped too, so the result holds at most one offer per
    // kind and may be empty.
    return offer(reader, books, kind, { isCart: true }) ?? [];
  });

/**
 * Gives 0 for an empty list, so the totals need no special case.
 */
const sum = (offers: Offer[], part: 'sale' | 'full' = 'sale') => offers.reduce((total, one) => total + one[part], 0);

const line = (name: string, value: string) => html`<div class="between"><span>${name}</span><span>${value}</span></div>`;

const total = (offers: Offer[]) => {
  // A purchase offer of 9000 instead of 10000 and a rental offer of 3000 at full price give 13000
  // - 12000 = 1000 saved. The discount is left out when it is 0.
  const saved = sum(offers, 'full') - sum(offers);
  return html`<div class="between">
    <span><b>결제 금액</b> ${saved > 0 && html`<small>${won(saved)} 할인</small>`}</span><strong class="price">${won(sum(offers))}</strong>
  </div>`;
};

const sums = (offers: Offer[], more: Markup) => html`<div class="sums">${total(offers)} ${more}</div>`;

/**
 * Merges the offers into one receipt. The first offer supplies the remaining fields, while `value`
 * and `items` come after the spread to cover all offers. The list must not be empty, so callers
 * check that first. No transaction id is passed while the payment has yet to be made.
 */
const receiptFor = (offers: Offer[], transactionId?: string) => ({
  ...receiptOf(offers[0]!, transactionId),
  value: sum(offers),
  items: offers.flatMap(one => receiptOf(one).items),
});

export const cartPages: Routes = {
  'GET /cart': signedIn(call => {
    // Entries come in the order they were added, so reversing puts the newest first. Spreading
    // makes a copy, which leaves the cart's own order alone. Ids without a book are skipped and
    // not counted in the heading.
    const items = [...call.reader.cart].reverse().flatMap(([id, kind]) => {
      const book = findBook(id);
      return book ? [row(call, book, kind, '/cart')] : [];
    });
    return page(
      call,
      { title: '카트', view: { location: `https://${call.host}/cart` } },
      html`<div class="between">
          <h1>카트 <span class="soft">${items.length}</span></h1>
          <a class="more" href="/wishlist">위시리스트</a>
        </div>
        ${
          items.length
            ? html`<ul class="list">
                  ${items}
                </ul>
                <form class="foot" method="post" action="/payment/request">${total(offersIn(call.reader))}<button>구매하기</button></form>`
            : say('카트가 비어 있습니다.', html`<a class="button plain" href="/wishlist">찜해 둔 작품 보기</a>`)
        }`,
    );
  }),
  'POST /cart/remove': signedIn(call => {
    call.reader.cart.delete(field(call, 'id'));
    return goTo(call, '/cart');
  }),
  'GET /wishlist': signedIn(call => {
    const items = [...call.reader.wishes.keys()].reverse().flatMap(id => {
      const book = findBook(id);
      // Purchase is preferred, and rental is used when the book has no purchase price. A missing
      // book also lands on rental here, but its row is dropped below.
      const kind = book && priceAs(book, 'purchase') ? 'purchase' : 'rental';
      // This is built before the check for a missing book, hence the guard around `titleOf`.
      const toCart = html`<form method="post" action="/wishlist/to-cart">
        <button class="small plain" name="id" value="${id}" aria-label="${book && titleOf(book)} 카트에 담기">담기</button>
      </form>`;
      return book ? [row(call, book, kind, '/wishlist', toCart)] : [];
    });
    return page(
      call,
      { title: '위시리스트', view: { location: `https://${call.host}/wishlist` } },
      html`<div class="between">
          <h1>위시리스트 <span class="soft">${items.length}</span></h1>
          <a class="more" href="/cart">카트</a>
        </div>
        ${
          items.length
            ? html`<ul class="list">
                ${items}
              </ul>`
            : say('아직 담은 작품이 없습니다.')
        }`,
    );
  }),
  'POST /wishlist/remove': signedIn(call => {
    call.reader.wishes.delete(field(call, 'id'));
    return goTo(call, '/wishlist');
  }),
  'POST /wishlist/to-cart': signedIn(call => {
    const book = findBook(field(call, 'id'));
    // An id without a book adds nothing to the cart, yet it still leaves the wish list in the next
    // step.
    if (book) addToCart(call.reader, [book], null);
    call.reader.wishes.delete(field(call, 'id'));
    return goTo(call, '/wishlist');
  }),
  'POST /payment/request': signedIn(call => {
    const offers = offersIn(call.reader);
    // An empty cart, or one whose books give no offer, has nothing to pay. Returning here also
    // protects `receiptFor`, which reads the first offer.
    if (!offers.length) return goTo(call, '/cart');
    // A total of 12000 with 5000 in cash lacks 7000, so the page offers card payment or charging.
    // Zero or less means the cash is enough, and both ways of paying are shown.
    const lacking = sum(offers) - call.reader.cash;
    const own = [line('보유 캐시', won(call.reader.cash)), lacking > 0 && html`<p class="red">캐시가 ${won(lacking)} 모자랍니다.</p>`];
    // The pressed button sends its `value` as the field `pay`, which is all that `/order` learns
    // from this form.
    const pay = (way: string, label: string, look = '') => html`<button class="${look}" name="pay" value="${way}">${label}</button>`;
    return page(
      call,
      { title: '결제', script: `app.send('logBeginCheckout', ${data(receiptFor(offers)).text});` },
      html`<h1>결제</h1>
        ${coverRow(
          call,
          offers.flatMap(({ books }) => books),
        )}
        <div class="card">${sums(offers, html`${own}`)}</div>
        <form class="actions" method="post" action="/order">
          ${
            lacking > 0
              ? [pay('card', '카드로 결제'), html`<a class="button plain" href="/order/checkout/cash">캐시 충전하기</a>`]
              : [pay('cash', '캐시로 결제'), pay('card', '카드로 결제', 'plain')]
          }<a class="button quiet" href="/cart">취소</a>
        </form>`,
    );
  }),
  'POST /order': signedIn(call => {
    // Offers are computed again because the cart, prices or balance may differ from when the
    // payment page was drawn. No amount is taken from the form.
    const offers = offersIn(call.reader);
    // Any value other than `cash`, including a missing one, counts as card.
    const pay = field(call, 'pay') === 'cash' ? 'cash' : 'card';
    // The cash check is repeated here since a request can arrive without the page that hides the
    // cash button. A balance equal to the total is enough.
    if (!offers.length || (pay === 'cash' && sum(offers) > call.reader.cash)) return goTo(call, '/cart');
    // Settles each offer separately, so a cart with both kinds makes two calls. Only the first
    // transaction id is kept, and it stands for the whole order on the receipt.
    const [transaction] = offers.map(one => settle(call.reader, one, pay));
    // Receipt and summary use the offers computed before settling, so they do not depend on what
    // is left in the cart. The finished page reads them after the redirect.
    call.reader.lastOrder = { receipt: receiptFor(offers, transaction!), what: summaryOf(offers.flatMap(({ books }) => books)) };
    return goTo(call, '/order/finished_book');
  }),
  'GET /order/finished_book': signedIn(call => {
    // Without an order made earlier there is no receipt to show.
    if (!call.reader.lastOrder) return goTo(call, '/cart');
    const { receipt, what } = call.reader.lastOrder;
    return page(
      call,
      { title: '결제 완료', script: `app.send('logPurchase', ${data(receipt).text});` },
      html`<div class="done">
          ${ICONS.check}
          <h1>결제가 완료되었습니다.</h1>
          ${coverRow(
            call,
            receipt.items.flatMap(({ itemId }) => findBook(itemId) ?? []),
          )}
        </div>
        <div class="card">
          <div class="between"><span>${what}</span><strong>${won(receipt.value)}</strong></div>
          <small>주문 번호 ${receipt.transactionId}</small>
        </div>
        <div class="actions">
          <a class="button" href="quvo://Library">내 서재로 가기</a><button class="plain" data-send="close">닫기</button>
        </div>`,
    );
  }),
};
