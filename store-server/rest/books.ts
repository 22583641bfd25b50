import { delegateId, findBook, isSeries, mainBook } from '../catalogue/books.ts';
import { GENRE_TITLES } from '../catalogue/categories.ts';
import { toResourceBook, toResourceWork } from '../catalogue/resource-book.ts';
import { createRandom } from '../catalogue/random.ts';
import { WORKS, type Work } from '../catalogue/works.ts';
import { couponsOf } from '../readers/coupons.ts';
import { waitUntil } from '../readers/reader.ts';
import type { Call } from '../exchange.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

const WEEKDAYS = ['일', '월', '화', '수', '목', '금', '토'];

const banner = (layout: string, title: string, message = '', link = '', detail: object | null = null) => ({
  style: { layout },
  title,
  message,
  link,
  detail,
});

function bannersOf(domain: string, work: Work) {
  const isRunning = isSeries(work) && !work.isComplete;
  return [
    ...(isRunning ? [banner('schedule', work.genre === 'webtoon' ? `매주 ${WEEKDAYS[work.code % 7]}요일 연재` : '매일 밤 10시 연재')] : []),
    ...(work.hasHeaderImage ? [banner('event', `${work.title} 댓글 이벤트`, '', `https://${domain}/event/comments-${work.code}`)] : []),
    ...(work.code % 5 === 1
      ? [banner('announcement', '표지가 새로워졌습니다', '이미 구매한 책도 앱을 다시 열면 새 표지로 보입니다.')]
      : []),
    ...couponsOf(work).map(({ category, title, message }) =>
      banner(
        'benefit',
        title,
        message,
        `https://${domain}/coupon/issue?category=${category}&return_url=${encodeURIComponent(`https://${domain}/`)}`,
        {
          couponCategories: [category],
        },
      ),
    ),
  ];
}

function keywordsOf(domain: string, work: Work) {
  const url = (name: string) => `https://${domain}/keyword-finder/${work.genre}?keyword=${encodeURIComponent(name)}`;
  return {
    title: `${GENRE_TITLES[work.genre]} 키워드`,
    tags: work.keywords.map((name, index) => ({
      id: work.category.id * 10 + index,
      name,
      resourceUrl: url(name),
      adultExcludeResourceUrl: `${url(name)}&adult_exclude=y`,
    })),
  };
}

const relatedSets = (work: Work) =>
  WORKS.filter(other => other.isSet && other !== work && other.category.parentId === work.category.parentId).slice(0, 3);

function describe({ reader, place: { domain } }: Call, id: string) {
  const book = findBook(id)!;
  const { work } = book;
  const counts = createRandom(work.code);
  const isFollowed = reader.follows.get(delegateId(book));
  return {
    book: toResourceBook(domain, book, waitUntil(reader, work)),
    bookBanners: bannersOf(domain, work),
    newReleaseNotification: Boolean(isFollowed?.isNotified),
    commentCount: work.unit === '화' ? counts.int(30, 4200) : 0,
    userInterestBookCount: counts.int(10, 26_000) + (isFollowed ? 1 : 0),
    coupons: couponsOf(work).flatMap(({ category }) => (reader.coupons.has(category) ? [{ couponCategory: category }] : [])),
    style: { layout: work.layout },
    preview: work.hasPreview,
    previewInfo: { inAppPreviewAvailable: work.hasPreview && work.genre === 'webtoon', previewBookId: mainBook(work).id },
    keywordInfo: keywordsOf(domain, work),
    relatedSetBooks: work.layout === 'default-ebook' ? relatedSets(work).map(other => toResourceWork(domain, other)) : [],
    collections: [],
    preExclusiveInfo: work.isExclusive ? { genre: work.genre, title: '오직 여기에서만' } : null,
  };
}

/** The terms of a search, such as "adult_option:none and author:123 and order:rating". */
const termsOf = (query = '') => new Map(query.split(' and ').map(term => term.split(':', 2) as [string, string]));

function worksByAuthor(query?: string) {
  const terms = termsOf(query);
  return WORKS.filter(
    work =>
      work.authors.some(({ id }) => String(id) === terms.get('author')) && !(work.isAdult && terms.get('adult_option') === 'exclude_adult'),
  );
}

export const bookRoutes: Routes = {
  'GET /v1/authors': ({ query, place: { domain } }) =>
    success({
      authorBooks: worksByAuthor(query.query).map(work => toResourceWork(domain, work)),
      pagination: { nextPage: null },
    }),
  'GET /v1/books/:id': call =>
    findBook(call.params.id!) ? success(describe(call, call.params.id!)) : failure(400, '판매가 중지된 작품입니다.'),
};
