import { findBook, titleOf, type Book } from '../catalogue/books.ts';
import type { Call } from '../exchange.ts';
import { addToCart } from '../readers/baskets.ts';
import { offer, priceAs, receiptOf, settle, type Offer } from '../readers/orders.ts';
import type { CartKind, Reader } from '../readers/reader.ts';
import type { Routes } from '../routes.ts';
import { data, html, won } from './html.ts';
import { cover, field, goTo, page, signedIn } from './page.ts';

const KIND_NAMES = { purchase: '소장', rental: '대여' };

const priceLine = (book: Book, kind: CartKind) => {
  const { full = 0, sale = 0 } = priceAs(book, kind) ?? {};
  return html`<strong class="price">${sale ? won(sale) : '무료'}</strong> ${full > sale && html`<del>${won(full)}</del>`}`;
};

/** A button that sends one book's id and comes back to the list. */
const action = (path: string, id: string, label: string) =>
  html`<form method="post" action="${path}"><button class="small" name="id" value="${id}">${label}</button></form>`;

const row = (call: Call, book: Book, kind: CartKind, actions: ReturnType<typeof html>) =>
  html`<li class="row">
    <a href="/books/${book.id}">${cover(call, book)}</a>
    <div>
      <a href="/books/${book.id}">${titleOf(book)}</a><br /><small>${book.work.authors[0]!.name} · ${KIND_NAMES[kind]}</small
      ><br />${priceLine(book, kind)}
    </div>
    ${actions}
  </li>`;

/** Rented and bought books are paid together but handed over differently. */
const offersIn = (reader: Reader): Offer[] =>
  (['purchase', 'rental'] as const).flatMap(kind => {
    const books = [...reader.cart].flatMap(([id, own]) => (own === kind ? (findBook(id) ?? []) : []));
    return offer(reader, books, kind) ?? [];
  });

const sum = (offers: Offer[]) => offers.reduce((total, { sale }) => total + sale, 0);

const receiptFor = (offers: Offer[], transactionId?: string) => ({
  ...receiptOf(offers[0]!, transactionId),
  value: sum(offers),
  items: offers.flatMap(one => receiptOf(one).items),
});

export const cartPages: Routes = {
  'GET /cart': signedIn(call => {
    const offers = offersIn(call.reader);
    const items = [...call.reader.cart].reverse().flatMap(([id, kind]) => {
      const book = findBook(id);
      return book ? [row(call, book, kind, action('/cart/remove', id, '삭제'))] : [];
    });
    const foot = html`<form class="foot" method="post" action="/payment/request">
      <div class="between"><span>${items.length}개</span><strong class="price">${won(sum(offers))}</strong></div>
      <button>구매하기</button>
    </form>`;
    return page(
      call,
      { title: '카트', view: { location: `https://${call.host}/cart` } },
      html`<div class="between">
          <h1>카트</h1>
          <a class="more" href="/wishlist">위시리스트</a>
        </div>
        ${
          items.length
            ? html`<ul>
                  ${items}
                </ul>
                ${foot}`
            : html`<p class="empty">카트가 비어 있습니다.</p>`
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
      const kind = book && priceAs(book, 'purchase') ? 'purchase' : 'rental';
      return book
        ? [
            row(
              call,
              book,
              kind,
              html`<span>${action('/wishlist/to-cart', id, '카트에 담기')}<br />${action('/wishlist/remove', id, '삭제')}</span>`,
            ),
          ]
        : [];
    });
    return page(
      call,
      { title: '위시리스트', view: { location: `https://${call.host}/wishlist` } },
      html`<div class="between">
          <h1>위시리스트</h1>
          <a class="more" href="/cart">카트</a>
        </div>
        ${
          items.length
            ? html`<ul>
                ${items}
              </ul>`
            : html`<p class="empty">아직 담은 작품이 없습니다.</p>`
        }`,
    );
  }),
  'POST /wishlist/remove': signedIn(call => {
    call.reader.wishes.delete(field(call, 'id'));
    return goTo(call, '/wishlist');
  }),
  'POST /wishlist/to-cart': signedIn(call => {
    const book = findBook(field(call, 'id'));
    if (book) addToCart(call.reader, [book], null);
    call.reader.wishes.delete(field(call, 'id'));
    return goTo(call, '/wishlist');
  }),
  'POST /payment/request': signedIn(call => {
    const offers = offersIn(call.reader);
    if (!offers.length) return goTo(call, '/cart');
    const total = sum(offers);
    return page(
      call,
      { title: '결제', script: `app.send('logBeginCheckout', ${data(receiptFor(offers)).text});` },
      html`<h1>결제</h1>
        <div class="card">
          <div class="between"><span>결제 금액</span><strong class="price">${won(total)}</strong></div>
          <div class="between soft"><span>보유 캐시</span><span>${won(call.reader.cash)}</span></div>
        </div>
        <form method="post" action="/order">
          <button name="pay" value="cash" ${total > call.reader.cash && 'disabled'}>캐시로 결제</button
          ><button class="plain" name="pay" value="card">카드로 결제</button>
        </form>
        <a class="button plain" href="/cart">취소</a>`,
    );
  }),
  'POST /order': signedIn(call => {
    const offers = offersIn(call.reader);
    const pay = field(call, 'pay') === 'cash' ? 'cash' : 'card';
    if (!offers.length || (pay === 'cash' && sum(offers) > call.reader.cash)) return goTo(call, '/cart');
    const [transaction] = offers.map(one => settle(call.reader, one, pay));
    call.reader.lastOrder = receiptFor(offers, transaction!);
    return goTo(call, '/order/finished_book');
  }),
  'GET /order/finished_book': signedIn(call => {
    const order = call.reader.lastOrder;
    if (!order) return goTo(call, '/cart');
    const ids = order.items.map(({ itemId }) => itemId);
    return page(
      call,
      { title: '결제 완료', script: `app.send('logPurchase', ${data(order).text});` },
      html`<h1>결제가 완료되었습니다.</h1>
        <div class="card">
          <div class="between">
            <span>${order.items[0]!.itemName}${ids.length > 1 && ` 외 ${ids.length - 1}권`}</span><strong>${won(order.value)}</strong>
          </div>
          <small>주문 번호 ${order.transactionId}</small>
        </div>
        <a class="button" href="quvo://Library">내 서재로 가기</a><button class="plain" data-send="close">닫기</button>`,
    );
  }),
};
