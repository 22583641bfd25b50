import { delegateId, findBook, pageTitleOf, purchasePrice, titleOf, type Book } from '../catalogue/books.ts';
import { GENRE_TITLES } from '../catalogue/categories.ts';
import { descriptionOf, reviewsOf } from '../catalogue/texts.ts';
import { createRandom } from '../catalogue/random.ts';
import { CHAPTERS, STORIES, STORY_WORDS } from '../catalogue/words/texts.ts';
import { fill } from '../catalogue/korean.ts';
import type { Answer, Call } from '../exchange.ts';
import type { Routes } from '../routes.ts';
import { html, won } from './html.ts';
import { cover, goTo, page, picture } from './page.ts';

const missing = (call: Call) => page(call, { title: '없는 작품', status: 404 }, html`<p class="empty">판매가 중지된 작품입니다.</p>`);

const withBook = (answer: (call: Call, book: Book) => Answer) => (call: Call) => {
  const book = findBook(call.params.id ?? call.query.book_id ?? '');
  return book ? answer(call, book) : missing(call);
};

/** A few pages of prose in the tone of the work. */
function sample({ work }: Book) {
  const random = createRandom(work.code * 3);
  const story = STORIES[work.category.tone];
  return Array.from({ length: 9 }, () => fill(random.pick([...story.opening, ...story.turn]), STORY_WORDS, random));
}

const stars = (rating: number) => '★'.repeat(rating) + '☆'.repeat(5 - rating);

export const bookPages: Routes = {
  'GET /books/:id': withBook((call, book) => {
    const { work } = book;
    const price = purchasePrice(book);
    return page(
      call,
      { title: pageTitleOf(book) },
      html`<div class="row">
          ${cover(call, book)}
          <div>
            <h1>${pageTitleOf(book)}</h1>
            <small>${work.authors.map(({ name }) => name).join(', ')} · ${work.publisher} · ${GENRE_TITLES[work.genre]}</small><br /><strong
              class="price"
              >${price?.sale ? won(price.sale) : '무료'}</strong
            >
          </div>
        </div>
        <p>${descriptionOf(work)}</p>
        <a class="button" href="/books/${book.id}/preview">미리보기</a
        ><a class="button plain" href="/review/view?book_id=${delegateId(book)}&order=like&limit=20">리뷰 보기</a>`,
    );
  }),
  'GET /books/:id/preview': withBook((call, book) => {
    const { work } = book;
    if (work.isAdult && call.reader.adult !== 'VERIFIED') {
      return page(
        call,
        { title: '미리보기' },
        html`<p class="empty">성인 인증이 필요한 작품입니다.</p>
          <button data-send="openAdultVerify">성인 인증</button>`,
      );
    }
    const content =
      work.genre === 'webtoon'
        ? [1, 2, 3, 4].map(number => picture(call, `/cover/${work.code}000${number}/xxlarge?part=1`, 'banner'))
        : html`<h2>${CHAPTERS[0]}</h2>
            ${sample(book).map(paragraph => html`<p class="reading">${paragraph}</p>`)}`;
    return page(
      call,
      { title: `${titleOf(book)} 미리보기` },
      html`<h1>${titleOf(book)}</h1>
        ${content}
        <p class="soft">미리보기는 여기까지입니다.</p>
        <a class="button" href="/books/${book.id}">작품 보기</a>`,
    );
  }),
  'GET /books/:id/view': call => goTo(call, `/books/${call.params.id}/preview`),
  'GET /notification/new-release/verify/:id': call => goTo(call, `/books/${call.params.id}`),
  'GET /review/view': withBook((call, book) => {
    const reviews = reviewsOf(book.work).toSorted((a, b) => b.likes - a.likes);
    const focused = reviews.find(({ id }) => String(id) === call.query.focus_review_id);
    const shown = focused ? [focused, ...reviews.filter(review => review !== focused)] : reviews;
    return page(
      call,
      { title: '리뷰 보기' },
      html`<h2>${pageTitleOf(book)}</h2>
        <ul>
          ${shown.map(
            ({ userId, rating, content, daysAgo, likes, isBuyer }) =>
              html`<li>
                <div class="between"><span>${stars(rating)}</span><small>${daysAgo ? `${daysAgo}일 전` : '오늘'}</small></div>
                <p>${content}</p>
                <small>${userId}${isBuyer && ' · 구매자'} · 공감 ${likes}</small>
              </li>`,
          )}
        </ul>`,
    );
  }),
};
