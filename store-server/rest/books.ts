/*
 * Answers the request for one book's details. The route looks the book up first, then `describe`
 * joins catalogue data of the book and its work with what this reader has: follow, coupons and
 * waiting time. Much of the answer concerns the whole work, so two volumes of it share their
 * banners, comment count and keywords.
 */
import { delegateId, findBook, isVolumeOfSet, mainBook } from '../catalogue/books.ts';
import { GENRE_TITLES } from '../catalogue/categories.ts';
import { collectionsWith } from '../catalogue/collections.ts';
import { createRandom } from '../catalogue/random.ts';
import { toResourceBook, toResourceWork } from '../catalogue/resource-book.ts';
import type { Work } from '../catalogue/works.ts';
import type { Call } from '../exchange.ts';
import { hasPreviewPictures } from '../pictures/preview-pages.ts';
import { commentsOf } from '../readers/comments.ts';
import { couponsOf } from '../readers/coupons.ts';
import { waitUntil } from '../readers/reader.ts';
import type { Routes } from '../routes.ts';
import { bannersOf } from './book-banners.ts';
import { failure, success } from './envelope.ts';

function keywordsOf(domain: string, work: Work) {
  // Names are encoded since they may hold spaces or Korean letters. The query is already open, so
  // the adult filter can be appended with `&`.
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

/**
 * Squaring favours popular works: a popularity of 0.5 gives 6,000 and 1 gives 24,000, before the
 * random part. That part is seeded with the work's code, not with anything about the user or the
 * time.
 */
const othersFollowing = ({ code, popularity }: Work) => Math.round(popularity ** 2 * 24_000) + createRandom(code).int(3, 400);

/**
 * The id must belong to a known book, which the route checks before the call.
 */
function describe({ reader, world, place: { domain } }: Call, id: string) {
  const book = findBook(id)!;
  const { work } = book;
  // Follows are stored by delegate id, not by the id in the request. A follow raises the interest
  // count by one even when its notifications are off, while `newReleaseNotification` needs them
  // on.
  const follow = reader.follows.get(delegateId(book));
  return {
    book: toResourceBook(domain, book, waitUntil(reader, work)),
    bookBanners: bannersOf(domain, work),
    newReleaseNotification: Boolean(follow?.isNotified),
    commentCount: commentsOf(world, work).length,
    userInterestBookCount: othersFollowing(work) + (follow ? 1 : 0),
    coupons: couponsOf(work).flatMap(({ category }) => (reader.coupons.has(category) ? [{ couponCategory: category }] : [])),
    style: { layout: work.layout },
    preview: work.hasPreview,
    previewInfo: { inAppPreviewAvailable: hasPreviewPictures(work), previewBookId: mainBook(work).id },
    keywordInfo: keywordsOf(domain, work),
    relatedSetBooks: isVolumeOfSet(book) ? [toResourceWork(domain, work)] : [],
    collections: collectionsWith(work).map(({ id: collectionId, name }) => ({ collectionId, name })),
    preExclusiveInfo: work.isExclusive ? { genre: work.genre, title: '오직 여기에서만' } : null,
  };
}

/**
 * `describe` relies on this check, as it would throw on an unknown id.
 */
export const bookRoutes: Routes = {
  'GET /v1/books/:id': call =>
    findBook(call.params.id!) ? success(describe(call, call.params.id!)) : failure(400, '판매가 중지된 작품입니다.'),
};
