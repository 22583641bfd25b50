/*
 * Shows a book's own page and its preview. `withBook` looks up the id from the path for both and
 * answers with the missing-book page if there is none. The two other routes only lead to these
 * pages and don't check the id themselves, so an unknown book is noticed at the target.
 */
import { delegateId, findBook, isForAdults, pageTitleOf, purchasePrice, titleOf, type Book } from '../catalogue/books.ts';
import { GENRE_TITLES } from '../catalogue/categories.ts';
import { chaptersOf, descriptionOf } from '../catalogue/texts.ts';
import type { Answer, Call } from '../exchange.ts';
import { previewSizes } from '../pictures/preview-pages.ts';
import type { Routes } from '../routes.ts';
import { html, won } from './html.ts';
import { cover, goTo, missingBook, page, picture, say } from './page.ts';
import { ratingOf } from './reviews.ts';

/**
 * Lets the wrapped function rely on an existing book. It reads `params.id`, so it suits only
 * routes with `:id` in their path.
 */
const withBook = (answer: (call: Call, book: Book) => Answer) => (call: Call) => {
  const book = findBook(call.params.id!);
  return book ? answer(call, book) : missingBook(call);
};

export const bookPages: Routes = {
  'GET /books/:id': withBook((call, book) => {
    const { work } = book;
    // A missing price and a sale price of 0 both show as "무료", because the page tests
    // `price?.sale` for truth.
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
    // Returns before any content is built, so an unverified reader gets only the button and none
    // of the preview's text or picture addresses.
    if (isForAdults(book) && call.reader.adult !== 'VERIFIED') {
      return page(
        call,
        { title: '미리보기' },
        say('성인 인증이 필요한 작품입니다.', html`<button class="button" data-send="openAdultVerify">성인 인증</button>`),
      );
    }
    // Webtoons and comics show one picture per preview size, numbered from 0: three sizes give the
    // addresses ending in `/0`, `/1` and `/2`. Other genres show the text of their chapters.
    const content =
      work.genre === 'webtoon' || work.genre === 'comic'
        ? html`<div class="strip">${previewSizes(work).map((_, index) => picture(call, `/preview/${work.code}/${index}`, ''))}</div>`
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
};
