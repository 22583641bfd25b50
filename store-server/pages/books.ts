import { delegateId, findBook, pageTitleOf, purchasePrice, ratingsOf, titleOf, type Book } from '../catalogue/books.ts';
import { GENRE_TITLES } from '../catalogue/categories.ts';
import { chaptersOf, descriptionOf, reviewsOf } from '../catalogue/texts.ts';
import type { Work } from '../catalogue/works.ts';
import type { Answer, Call } from '../exchange.ts';
import type { Routes } from '../routes.ts';
import { html, won } from './html.ts';
import { cover, goTo, page, picture, say } from './page.ts';

const missing = (call: Call) => page(call, { title: '없는 작품', status: 404 }, say('판매가 중지된 작품입니다.'));

const withBook = (answer: (call: Call, book: Book) => Answer) => (call: Call) => {
  const book = findBook(call.params.id ?? call.query.book_id ?? '');
  return book ? answer(call, book) : missing(call);
};

const stars = (rating: number) =>
  html`<span class="stars" role="img" aria-label="별점 ${rating}점">${'★'.repeat(rating) + '☆'.repeat(5 - rating)}</span>`;

/** The average of all ratings, and how many there are. */
function ratingOf(work: Work) {
  const ratings = ratingsOf(work);
  const count = ratings.reduce((sum, one) => sum + one.count, 0);
  const average = ratings.reduce((sum, one) => sum + one.rating * one.count, 0) / count;
  return { average: average.toFixed(1), stars: stars(Math.round(average)), count: count.toLocaleString('ko-KR') };
}

export const bookPages: Routes = {
  'GET /books/:id': withBook((call, book) => {
    const { work } = book;
    const price = purchasePrice(book);
    const rating = ratingOf(work);
    return page(
      call,
      { title: pageTitleOf(book) },
      html`<div class="row">
          ${cover(call, book, 'large')}
          <div>
            <h1>${pageTitleOf(book)}</h1>
            <small>${work.authors.map(({ name }) => name).join(', ')}<br />${work.publisher} · ${GENRE_TITLES[work.genre]}</small>
            <p>${rating.stars} <small>${rating.average} (${rating.count})</small></p>
            <strong class="price">${price?.sale ? won(price.sale) : '무료'}</strong>
          </div>
        </div>
        <p>${descriptionOf(work)}</p>
        <div class="pair">
          <a class="button" href="/books/${book.id}/preview">미리보기</a
          ><a class="button plain" href="/review/view?book_id=${delegateId(book)}&order=like&limit=20">리뷰 보기</a>
        </div>`,
    );
  }),
  'GET /books/:id/preview': withBook((call, book) => {
    const { work } = book;
    if (work.isAdult && call.reader.adult !== 'VERIFIED') {
      return page(
        call,
        { title: '미리보기' },
        say('성인 인증이 필요한 작품입니다.', html`<button class="button" data-send="openAdultVerify">성인 인증</button>`),
      );
    }
    const content =
      work.genre === 'webtoon'
        ? html`<div class="strip">${[1, 2, 3, 4].map(number => picture(call, `/cover/${work.code}000${number}/xxlarge?part=1`, ''))}</div>`
        : chaptersOf(work).map(
            ({ title, paragraphs }) =>
              html`<h2>${title}</h2>
                ${paragraphs.map(paragraph => html`<p class="reading">${paragraph}</p>`)}`,
          );
    return page(
      call,
      { title: `${titleOf(book)} 미리보기` },
      html`<h1>${titleOf(book)}</h1>
        ${content}
        <p class="soft between">미리보기는 여기까지입니다.</p>
        <a class="button" href="/books/${book.id}">작품 보기</a>`,
    );
  }),
  'GET /books/:id/view': call => goTo(call, `/books/${call.params.id}/preview`),
  'GET /notification/new-release/verify/:id': call => goTo(call, `/books/${call.params.id}`),
  'GET /review/view': withBook((call, book) => {
    const reviews = reviewsOf(book.work).toSorted((a, b) => b.likes - a.likes);
    const rating = ratingOf(book.work);
    const focused = reviews.find(({ id }) => String(id) === call.query.focus_review_id);
    const shown = focused ? [focused, ...reviews.filter(review => review !== focused)] : reviews;
    return page(
      call,
      { title: '리뷰 보기' },
      html`<h1>${pageTitleOf(book)}</h1>
        <div class="card">
          <div class="between">
            <span><strong class="price">${rating.average}</strong> ${rating.stars}</span><small>${rating.count}명 평가</small>
          </div>
        </div>
        <ul class="list">
          ${shown.map(
            ({ userId, rating: given, content, daysAgo, likes, isBuyer }) =>
              html`<li>
                <div class="block">
                  <div class="between">${stars(given)}<small>${daysAgo ? `${daysAgo}일 전` : '오늘'}</small></div>
                  <p>${content}</p>
                  <small>${userId}${isBuyer && ' · 구매자'} · 공감 ${likes}</small>
                </div>
              </li>`,
          )}
        </ul>`,
    );
  }),
};
