/*
 * Tests the store server through its API, its web pages and its control calls, as a phone would
 * use them. One store is opened for the whole file, and each test gets a phone that is logged in
 * as the reader. Tests change that store by paying, reading and reviewing, so they compare with
 * values read beforehand or use another account where the starting state matters. The helpers
 * below fetch camel-case data and follow page links in both directions.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { EXAMPLE_BOOKS } from './catalogue/example-books.ts';
import { openStore, type Phone } from './testing.ts';

let store: Awaited<ReturnType<typeof openStore>>;
let phone: Phone;

// The void keeps the hook from returning the store; Vitest would take a returned function for a
// cleanup step.
beforeAll(async () => void (store = await openStore()));
afterAll(() => store.close());
beforeEach(async () => {
  phone = store.phone();
  await phone.control('login', { user: 'reader' });
});

/**
 * Joins the parameter with "&" if the path already has a query and with "?" otherwise. Answers
 * fetched without this helper can keep snake case, as like_count does in the review test.
 */
const get = async (path: string) => (await phone.api(`${path}${path.includes('?') ? '&' : '?'}camel_case=true`)).body.data;
const post = (json: unknown) => ({ method: 'POST', json });
const { closed, closedSet, longSeries, notForSale, romanceSeries, set, unrated, volumeOfSet, webtoon, withoutIntroduction } = EXAMPLE_BOOKS;

type Row = { book: { bookId: string; open: boolean; serial?: { total: number } }; ownership: { type: string } | null };
const idsOf = (rows: Row[]) => rows.map(({ book }) => book.bookId);

/** Collects the book ids of a page and of all pages linked before and after it. */
async function walk(path: string, rowsOf: string): Promise<string[]> {
  const first = await get(path);
  const ids = idsOf(first[rowsOf]);
  // Both directions start from the same first page, so its rows are counted once.
  for (const way of ['prevPage', 'nextPage'] as const) {
    let address = first.pagination[way];
    while (address) {
      // The links are followed as they come, yet rows and pagination are read by camel-case keys,
      // so the server has to carry that setting into its links.
      const { [rowsOf]: rows, pagination } = (await phone.api(decodeURIComponent(address))).body.data;
      // A whole page goes in front at once, which keeps the order of its own rows.
      if (way === 'prevPage') ids.unshift(...idsOf(rows));
      else ids.push(...idsOf(rows));
      address = pagination[way];
    }
  }
  return ids;
}

test('pages of episodes and volumes have no gaps or duplicates, whatever the order and start', async () => {
  // Ids are the work's code 2001 and a four-digit number from 0001 to 0120. The index is one less
  // than the number, so episodes[57] is 20010058.
  const episodes = Array.from({ length: 120 }, (_, index) => `2001${String(index + 1).padStart(4, '0')}`);
  const products = `/v1/products?book_id=${webtoon}`;
  // Takes the second episode, one in the middle and the very last, so that the padded start also
  // meets both ends of the list.
  for (const last of [1, 57, 119]) {
    await phone.control('read', { id: episodes[last]!, page: 3, pages: 60 });
    expect(await walk(`${products}&checkpoint=last_read_with_padding&limit=30`, 'sellingBooks')).toEqual(episodes);
    expect(idsOf((await get(`${products}&checkpoint=last_read_with_padding`)).sellingBooks)).toContain(episodes[last]);
  }
  // Starting at offset 35 leaves rows on both sides, so this walk needs links backwards as well as
  // forwards.
  expect(await walk(`${products}&order=sequential&offset=35&limit=50`, 'sellingBooks')).toEqual(episodes);
  expect(await walk(`${products}&order=latest`, 'sellingBooks')).toEqual(episodes.toReversed());
  expect(await walk(`/v1/books/serials/${webtoon}?order=latest`, 'episodeBooks')).toEqual(episodes.toReversed());

  const volumes = await get(`/v1/books/sets/${set}`);
  // The first page holds 10 of the 12 volumes, and the walk has to find the other two.
  expect([volumes.setItemBooks.length, (await walk(`/v1/books/sets/${set}`, 'setItemBooks')).length]).toEqual([10, 12]);
});

test('the episode list shows owned, last read, last bought and wait-free episodes', async () => {
  // The newcomer has neither read nor bought anything in this series, which the null values below
  // rely on.
  await phone.control('login', { user: 'newcomer' });
  const path = `/v1/products?book_id=${webtoon}&order=sequential`;
  const before = await get(path);
  // Index 40 in sequential order is episode 41, whose id 20010041 is paid for below.
  expect([before.lastReadBook, before.lastPurchasedBook, before.sellingBooks[40].ownership]).toEqual([null, null, null]);
  expect(before.sellingBooks[40].isWaitFreeAvailable).toBe(true);
  await phone.web('/inapp/checkout/pay', post({ book_ids: '20010041', kind: 'wait', method: 'cash' }));
  await phone.control('read', { id: '20010041', page: 9, pages: 60 });
  const after = await get(path);
  expect(after.sellingBooks[40]).toMatchObject({ ownership: { type: 'rental' }, isWaitFreeAvailable: false });
  // Taking episode 41 for free leaves episode 42 without the offer too.
  expect(after.sellingBooks[41].isWaitFreeAvailable).toBe(false);
  expect([after.lastReadBook.book.bookId, after.lastPurchasedBook.ownership.type]).toEqual(['20010041', 'rental']);
  expect(await get(`/v1/books/serials/current?book_id=${webtoon}`)).toMatchObject({
    currentEpisodeBook: { book: { bookId: '20010041' }, lastReadRecord: { readPage: 9, totalPage: 60 } },
    nextEpisodeBook: { book: { bookId: '20010042' } },
  });

  // The book's page and the checkout show the same price for all volumes.
  const { purchaseAll } = await get(`/v1/products?book_id=${romanceSeries}`);
  const all = { form: { serial_id: romanceSeries, order_type: 'purchase' }, method: 'POST' };
  expect((await phone.web('/inapp/checkout', all)).body).toContain(`data-sale="${purchaseAll.salePrice}"`);
  expect(await get('/v1/products?book_id=22040001')).toMatchObject({ purchaseAll: null, rentalAll: null });
  // The store names no rental period for this series.
  const unlimited = await phone.web('/inapp/checkout', post({ book_ids: `${longSeries.slice(0, 4)}0030` }));
  // The first four digits are the work's code, so the order is for episode 30. The tag closing
  // right after the word shows that no number of days follows it.
  expect(unlimited.body).toContain('<span>대여</span');

  // Only the id of the set is sent, yet its volumes have to count as purchased.
  await phone.web('/inapp/checkout/pay', post({ book_ids: set, kind: 'purchase', method: 'card' }));
  const owned = (await get(`/v1/books/sets/${set}`)).setItemBooks as Row[];
  expect(owned.every(({ ownership }) => ownership?.type === 'purchase')).toBe(true);
});

test("a review counts a user's like once; likes by guests or for blocked writers are refused", async () => {
  const path = `/v1/reviews?limit=10&query=${encodeURIComponent(`book:${webtoon} and buyer_only:1 and order:like and spoiler:0 and status:visible`)}`;
  type Review = { reviewId: number; likeCount: number; isLike: boolean; isScreened: boolean; content: string };
  const reviews = async (): Promise<Review[]> => (await get(path)).reviews;
  const before = await reviews();
  // With a limit of 10, ten different texts mean that the page is full and that no text repeats.
  expect(new Set(before.map(({ content }) => content)).size).toBe(10);
  const { reviewId, likeCount } = before[0]!;
  const like = (id: number, isLike: boolean) => phone.api(`/v1/reviews/${id}`, post({ is_like: isLike }));
  await like(reviewId, true);
  // The second like in a row must not add to the count: a review that starts with 7 likes shows 8,
  // not 9.
  expect((await like(reviewId, true)).body.data).toEqual({ like_count: likeCount + 1 });
  expect((await reviews())[0]).toMatchObject({ isLike: true, likeCount: likeCount + 1 });
  // Taking the like back returns the count to its starting value, although like was sent twice.
  expect((await like(reviewId, false)).body.data).toEqual({ like_count: likeCount });

  // Needs a review by a blocked writer among the ten loaded ones; without one, reading its id
  // throws.
  const refused = await like(before.find(({ isScreened }) => isScreened)!.reviewId, true);
  expect([refused.status, refused.body.message]).toEqual([400, '차단한 사용자의 리뷰에는 공감할 수 없습니다.']);
  await phone.control('login', { user: null });
  expect((await like(reviewId, true)).status).toBe(401);
});

test('a new review appears among all reviews, with its HTML escaped', async () => {
  await phone.web('/review/write', { method: 'POST', form: { book_id: webtoon, rating: '4', content: '<script>x</script> 좋아요' } });
  const { body } = await phone.web(`/review/view?book_id=${webtoon}&order=latest&limit=20&focus_review_id=`);
  expect(body).toContain('&lt;script&gt;x&lt;/script&gt; 좋아요');
  // The return address lies on another host, so the redirect is expected to lead to the root of
  // the store instead.
  const away = await phone.web('/review/like', { method: 'POST', form: { id: '2001000', like: '1', back: 'https://evil.example/' } });
  expect(away.headers.get('location')).toMatch(/quvo\.com\.localhost\/$/);
});

test('the example books match their names, and those off sale lead to one on sale', async () => {
  // The name is passed as the message of expect, so a failure tells which example book is
  // affected.
  for (const [name, id] of Object.entries(EXAMPLE_BOOKS))
    expect((await phone.api(`/v1/books/${id}`)).status, name).toBe(id === notForSale ? 400 : 200);
  expect((await get(`/v1/books/${withoutIntroduction}`)).book.introduction).toBeNull();
  expect((await get(`/v1/books/${unrated}`)).book.ratings).toEqual([]);
  expect((await get(`/v1/books/${volumeOfSet}`)).relatedSetBooks[0].bookId).toBe(set);

  expect((await get(`/v1/books/${closed}`)).book.open).toBe(false);
  expect((await get(`/v1/same-books/${closed}`)).sameBooks).toEqual([{ bookId: '26450001', open: true }]);
  const { book, collections } = await get(`/v1/books/${closedSet}`);
  // This closed set has no other edition to point to, so its first collection has to offer the one
  // open book checked below.
  expect([book.open, (await get(`/v1/same-books/${closedSet}`)).sameBooks]).toEqual([false, []]);
  const { items } = await get(`/v2/collections/${collections[0].collectionId}`);
  expect((items as Row[]).filter(({ book: { open } }) => open)).toHaveLength(1);
});

test('every list of related books on a book page has entries', async () => {
  const { book, collections } = await get(`/v1/books/${webtoon}`);
  // The category with the lowest priority number comes first and is used for the bestseller query.
  const { categoryId } = book.categories.toSorted((a: { priority: number }, b: { priority: number }) => a.priority - b.priority)[0];
  const shelves = await Promise.all([
    get(`/v1/authors?query=${encodeURIComponent(`adult_option:exclude_adult and author:${book.authors[0].authorId} and order:rating`)}`),
    get(`/v1/bestsellers?limit=10&query=${encodeURIComponent(`adult_option:exclude_adult and category:${categoryId} and period:weekly`)}`),
    get(`/v1/books/${webtoon}/recommendations?adult_option=exclude_adult`),
    get(`/v1/collections/${collections[0].collectionId}?query=order:latest`),
    get(`/v1/linked-contents/${webtoon}`),
  ]);
  // Each answer names its list differently, so the first key that exists is counted. Linked
  // contents come last because their list lies one level deeper.
  const counts = shelves.map(
    ({ authorBooks, bestsellers, recommendation, collectionBooks, linkedContents }) =>
      (authorBooks ?? bestsellers ?? recommendation ?? collectionBooks ?? linkedContents.books).length,
  );
  expect(counts.slice(0, 4).every(count => count >= 4)).toBe(true);
  expect(counts[4]).toBe(1);
  // Searching the serialized answers finds a book for adults at any depth.
  expect(JSON.stringify(shelves)).not.toContain('"adultsOnly":true');

  const { images } = (await phone.web(`/api/books/${webtoon}/in-app-preview/images`)).body;
  const picture = await phone.send(images[1].url);
  // The picture itself has to have the size that the image list announced.
  expect(picture.body).toContain(`viewBox="0 0 ${images[1].width} ${images[1].height}"`);
});

test('a very long series opens near the last read episode, among trial, bought and rented ones', async () => {
  const path = `/v1/products?book_id=${longSeries}`;
  const { lastReadBook, pagination, sellingBooks } = await get(`${path}&checkpoint=last_read_with_padding`);
  const rows = sellingBooks as (Row & { book: { trial: boolean } })[];
  // Episode 1500 stands at index 5, so the page opens with episode 1495 and five rows lead up to
  // it.
  expect([lastReadBook.book.bookId, rows.findIndex(({ book }) => book.bookId === '26491500')]).toEqual(['26491500', 5]);
  expect(rows.some(({ book }) => book.trial)).toBe(true);
  // The address of the previous page tells how many rows come before the first.
  const before = new URLSearchParams(decodeURIComponent(pagination.prevPage).split('?')[1]);
  // Episodes 1 to 1494 come before the page, so the previous page has to end there: an offset of
  // 1464 with a limit of 30 would fit.
  expect(Number(before.get('offset')) + Number(before.get('limit'))).toBe(1494);
  const { sellingBooks: earlier } = await get(`${path}&order=sequential&offset=1460&limit=40`);
  // The 40 rows are episodes 1461 to 1500. An episode without ownership would add undefined to the
  // set, so this also shows that there is none.
  expect(new Set((earlier as Row[]).map(({ ownership }) => ownership?.type))).toEqual(new Set(['purchase', 'rental']));
});
