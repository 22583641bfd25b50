/*
 * Shows the reviews of a book and takes the likes and new reviews posted from there. The list
 * keeps its state in the address: order, focused review and limit come from the query, and the
 * links for another order or more reviews are that query with some values changed. A post changes
 * the reader's data first, then leads back to a list or shows a message with a way back.
 */
import { dayText, DAY, delegateId, findBook, pageTitleOf, ratingsOf, type Book } from '../catalogue/books.ts';
import type { Work } from '../catalogue/works.ts';
import type { Call } from '../exchange.ts';
import { allReviews, likeReview, writeReview, type ReviewOrder, type SeenReview } from '../readers/reviews.ts';
import type { Routes } from '../routes.ts';
import { chip } from './browse.ts';
import { html, type Markup } from './html.ts';
import { cover, field, goTo, missingBook, page, say } from './page.ts';

/**
 * Needs a whole rating from 0 to 5: 4 gives ★★★★☆, while 6 makes the second `repeat` throw on a
 * negative count. A fraction such as 3.5 would lose a star, as both counts are cut down.
 */
export const stars = (rating: number) =>
  html`<span class="stars" role="img" aria-label="별점 ${rating}점">${'★'.repeat(rating) + '☆'.repeat(5 - rating)}</span>`;

export function ratingOf(work: Work) {
  const ratings = ratingsOf(work);
  const count = ratings.reduce((sum, one) => sum + one.count, 0);
  // Weighted by how many readers gave each rating: two fives and one four make 14 / 3, shown as
  // 4.7 and rounded to five stars. Without ratings the divisor is 1, so the average is 0.0 instead
  // of NaN.
  const average = ratings.reduce((sum, one) => sum + one.rating * one.count, 0) / (count || 1);
  return { average: average.toFixed(1), stars: stars(Math.round(average)), count: count.toLocaleString('ko-KR') };
}

const ORDERS: [ReviewOrder, string][] = [
  ['like', '공감순'],
  ['latest', '최신순'],
  ['high', '별점 높은순'],
  ['low', '별점 낮은순'],
];

const PAGE = 20;

/**
 * Screening is checked before spoilers, so a screened review that also has a spoiler shows just
 * the notice, and its content stays out of the page.
 */
const textOf = ({ isScreened, isSpoiler, content }: SeenReview): Markup =>
  isScreened
    ? html`<p class="soft">차단한 사용자의 리뷰입니다.</p>`
    : isSpoiler
      ? html`<details class="spoiler">
          <summary>스포일러가 있는 리뷰입니다. 펼쳐 보기</summary>
          <p>${content}</p>
        </details>`
      : html`<p class="prose">${content}</p>`;

/**
 * The like button submits the state wanted next: `1` when the review isn't liked yet, an empty
 * value when it is, so a second press takes the like back. `back` holds the address of the present
 * list, which keeps its order and length.
 */
const showReview = (review: SeenReview, back: string, isFocused: boolean) =>
  html`<li id="r${review.id}">
    <div class="review ${isFocused && 'card'}">
      <div class="between">${stars(review.rating)}<small>${dayText(Date.now() - review.daysAgo * DAY)}</small></div>
      ${textOf(review)}
      <form class="between" method="post" action="/review/like">
        <input type="hidden" name="id" value="${review.id}" /><input type="hidden" name="back" value="${back}" /><small
          >${review.isOwn ? '내 리뷰' : review.userId}${review.isBuyer && ' · 구매자'}</small
        ><button
          class="small plain ${review.isLiked && 'blue'}"
          name="like"
          value="${review.isLiked ? '' : '1'}"
          ${review.isOwn && 'disabled'}
        >
          공감 ${review.likes}
        </button>
      </form>
    </div>
  </li>`;

const writeForm = (call: Call, id: string) =>
  call.account
    ? html`<details>
        <summary>리뷰 쓰기</summary>
        <form method="post" action="/review/write">
          <input type="hidden" name="book_id" value="${id}" /><label
            >별점
            <select name="rating">
              ${[5, 4, 3, 2, 1].map(value => html`<option value="${value}">${'★'.repeat(value)}</option>`)}
            </select></label
          ><label
            >리뷰 <textarea name="content" rows="4" maxlength="2000" required placeholder="이 작품을 어떻게 보셨나요?"></textarea></label
          ><label class="check"><input type="checkbox" name="spoiler" value="1" /> 스포일러가 있어요</label><button>등록</button>
        </form>
      </details>`
    : html`<button class="plain" data-send="openLogin">로그인하고 리뷰 쓰기</button>`;

function showReviews(call: Call, book: Book) {
  const { order = 'like', focus_review_id: focus } = call.query;
  const id = delegateId(book);
  const all = allReviews(call.reader, book, order as ReviewOrder);
  const focused = all.filter(review => String(review.id) === focus);
  // A missing, zero or non-numeric limit falls back to 20. The link for more adds 20 to the
  // present size, so the first one asks for `limit=40`.
  const size = Number(call.query.limit) || PAGE;
  // The focused review moves to the front before the cut, so it is shown even if its place in the
  // order is past the limit.
  const shown = [...focused, ...all.filter(review => String(review.id) !== focus)].slice(0, size);
  const rating = ratingOf(book.work);
  // Later keys win: a change replaces that value and the rest, such as `book_id`, stays. The order
  // chips pass an empty `focus_review_id`, which drops the focus.
  const address = (change: Record<string, string>) => `/review/view?${new URLSearchParams({ ...call.query, ...change })}`;
  return page(
    call,
    { title: '리뷰 보기' },
    html`<div class="row">
        ${cover(call, book)}
        <div>
          <h1>${pageTitleOf(book)}</h1>
          <p>${rating.stars} <strong>${rating.average}</strong> <small>${rating.count}명 평가</small></p>
        </div>
      </div>
      ${writeForm(call, id)}
      ${
        all.length
          ? html`<div class="chips">
                ${ORDERS.map(([name, label]) => chip(address({ order: name, focus_review_id: '' }), label, name === order))}
              </div>
              <h2>리뷰 <span class="soft">${all.length}</span></h2>
              <ul class="list">
                ${shown.map(review => showReview(review, address({}), String(review.id) === focus))}
              </ul>
              ${shown.length < all.length && html`<a class="button plain" href="${address({ limit: String(size + PAGE) })}">리뷰 더 보기</a>`}`
          : say('이 작품의 첫 번째 리뷰어가 되어 주세요.')
      }`,
  );
}

/** Allows returning only to the review list. */
const backTo = (address: string) => (address.startsWith('/review/view?') ? address : '/');

export const reviewPages: Routes = {
  'GET /review/view': call => {
    const book = findBook(call.query.book_id ?? '');
    return book ? showReviews(call, book) : missingBook(call);
  },
  'POST /review/like': call => {
    const outcome = likeReview(call.reader, Number(field(call, 'id')), field(call, 'like') === '1');
    const back = backTo(field(call, 'back'));
    // A number means the like was accepted; any other outcome is the message to show.
    return typeof outcome === 'number'
      ? goTo(call, back)
      : page(call, { title: '리뷰 보기' }, say(outcome, html`<a class="button" href="${back}">돌아가기</a>`));
  },
  'POST /review/write': call => {
    const book = findBook(field(call, 'book_id'));
    if (!book) return missingBook(call);
    const isWritten = writeReview(call.reader, book, Number(field(call, 'rating')), field(call, 'content'), field(call, 'spoiler') === '1');
    const list = `/review/view?book_id=${delegateId(book)}&order=latest`;
    return isWritten
      ? goTo(call, list)
      : page(call, { title: '리뷰 쓰기' }, say('리뷰를 등록하지 못했습니다.', html`<a class="button" href="${list}">돌아가기</a>`));
  },
};
