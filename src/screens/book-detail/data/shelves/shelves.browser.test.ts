/*
 * Checks which shelves a book page shows, in what order, and where their titles lead.
 * `serveShelves` gives each list known book ids, and `shelvesOf` reduces the shown shelves to
 * strings such as `Collection 8,9`, so a test can compare them at a glance. Tests replace single
 * answers after that call to make a list slow, short or failing. The last test covers goods and
 * linked contents with the store's own data instead.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import { getBooks } from '#/api/books';
import { RouteName } from '#/base/route-names';
import type { MagicBook } from '#/models/book/magic-book';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useGoods } from './useGoods';
import { useHorizontalBookSection } from './useHorizontalBookSection';
import { useLazyLoadLinkedContents } from './useLazyLoadLinkedContents';

/**
 * Loaded once, before the tests are registered, and shared by them.
 */
const webtoon = await storeBook('20010001');
const { book: resource } = (await getBooks('20010001'))!.data;
/** A volume of a series: the only kind of page that lists the series as a shelf. */
const volume: MagicBook = { ...webtoon, layout: 'default-ebook' };

/**
 * Copies of one real book that differ in their ids. They have no series, or the authors' shelf
 * would drop them as belonging to the page's own one.
 */
const books = (...ids: string[]) => ids.map(bookId => ({ ...resource, bookId, serial: null }));
/**
 * `more` is spread into the answer beside the body, for settings such as `delay`.
 */
const serve = (path: string, data: object, more: object = {}) => host.store.answer({ path }, { body: { data, success: true }, ...more });
const COLLECTIONS = [
  { collectionId: 1, name: '작가의 다른 작품' },
  { collectionId: 2, name: '한 권뿐인 모음' },
];

/** Serves each list with just enough books for a shelf. Only the second collection is too short. */
async function serveShelves() {
  // Four is the least that gives a shelf here: with three, a later test expects none.
  await serve('/v1/bestsellers', { bestsellers: books('1', '2', '3', '4') });
  await serve(`/v1/books/${webtoon.delegateId}/recommendations`, { recommendation: books('5').map(book => ({ book })) });
  await serve(`/v1/books/serials/${webtoon.serial!.serialId}`, { episodeBooks: books('6', '7').map(book => ({ book })) });
  await serve('/v1/collections/1', { collectionBooks: books('8', '9'), pagination: { nextPage: 'more' }, total: 40 });
  await serve('/v1/collections/2', { collectionBooks: books('8') });
  // The page's own book is included to show that the authors' shelf drops it. Each author gets
  // this same list, so the shelf also has to merge duplicates into a single `10`.
  await serve('/v1/authors', { authorBooks: books('10', webtoon.bookId) });
}

const openPage = (book: MagicBook) =>
  runOnScreen(
    () => useHorizontalBookSection({ book, collections: COLLECTIONS, screenName: 'contents_page' }),
    [RouteName.ContentsHomeAuthorBookList, RouteName.ContentsHomeStack],
  );
type View = Awaited<ReturnType<typeof openPage>>;
const shelvesOf = ({ current }: View) =>
  current.horizontalSectionList.map(({ initialBooks, type }) => `${type} ${initialBooks.map(({ bookId }) => bookId).join()}`);

beforeEach(async () => {
  host.reset();
  await host.store.reset();
});

test('all shelves appear together, in a fixed order', async () => {
  await serveShelves();
  // The last shelf in the order arrives late, so the others would show up early if they didn't
  // wait for it.
  await serve('/v1/bestsellers', { bestsellers: books('1', '2', '3', '4') }, { delay: 300 });
  const view = await openPage(volume);
  await expect.poll(() => shelvesOf(view).length).toBeGreaterThan(0);
  expect(shelvesOf(view)).toEqual(['Serial 6,7', 'Collection 8,9', 'Author 10', 'SimilarPurchased 5', 'BestSeller 1,2,3,4']);
  // Looks through all drawings for one with some shelves but not all five. The final state alone
  // wouldn't reveal shelves that came in one by one.
  expect(view.drawings.filter(({ horizontalSectionList: { length } }) => length > 0 && length < 5)).toEqual([]);
  const [serial, collection, , , bestsellers] = view.current.horizontalSectionList;
  expect(serial).toMatchObject({ id: webtoon.serial!.serialId, title: '이 작품의 시리즈' });
  expect(collection).toMatchObject({ id: '1', pagination: { nextPage: 'more' }, total: 40 });
  expect(bestsellers!.title).toBe(`${webtoon.category.name} 베스트`);
});

test('a list that is too short or fails is left out, and the others come all the same', async () => {
  await serveShelves();
  // One book short of a shelf, while the two answers below fail outright.
  await serve('/v1/bestsellers', { bestsellers: books('1', '2', '3') });
  await host.store.answer({ path: '/v1/authors' }, { status: 500 });
  await host.store.answer({ path: `/v1/books/${webtoon.delegateId}/recommendations` }, { status: 500 });
  const view = await openPage(webtoon);
  // The series shelf is missing for another reason: this page has the webtoon's own layout and not
  // that of a volume.
  await expect.poll(() => shelvesOf(view)).toEqual(['Collection 8,9']);
});

test("a shelf's title opens the whole list, even if a collection is named like the authors' shelf", async () => {
  const logEvent = vi.spyOn(Analytics, 'logEvent');
  await serveShelves();
  const view = await openPage(webtoon);
  await expect.poll(() => shelvesOf(view).slice(0, 2)).toEqual(['Collection 8,9', 'Author 10']);
  const [collection, author] = view.current.horizontalSectionList;
  view.current.onPressHorizontalSection(collection!);
  // The first collection has the same title as the authors' shelf, so the title can't tell the two
  // apart, and the logged `type` has to.
  const press = { itemId: webtoon.delegateId, title: '작가의 다른 작품' };
  expect(logEvent).toHaveBeenLastCalledWith('contents_page', 'select', 'section_header', { ...press, type: 'collection' });
  await expect
    .poll(() => view.route.params)
    .toEqual({
      params: { isAdultsOnly: false, section: collection },
      screen: 'ContentsHomeVerticalBookList',
    });
  // Returns to the book page, so that the next route can only come from the second press.
  view.goBack();
  view.current.onPressHorizontalSection(author!);
  await expect.poll(() => view.route.name).toBe('ContentsHomeAuthorBookList');
  const { sectionList } = view.route.params as { sectionList: { initialBooks: MagicBook[]; title: string }[] };
  // Unlike the shelf, the whole list keeps the page's own book. Both books are copies with the
  // same rating, so sorting by score leaves them in the served order.
  const works = ['10', webtoon.bookId];
  // The authors are listed separately here, each with the full list, whereas the shelf merges
  // them.
  expect(sectionList.map(({ initialBooks, title }) => [title, initialBooks.map(({ bookId }) => bookId)])).toEqual(
    webtoon.authors.map(({ name }) => [name, works]),
  );
});

test('goods and linked contents load from the stand-in store', async () => {
  const view = await runOnScreen(() => ({ ...useGoods(webtoon.delegateId), linked: useLazyLoadLinkedContents(webtoon) }));
  await expect.poll(() => view.current.goods?.products.length).toBeGreaterThan(0);
  // Goods load by themselves, but linked contents wait for `fetchLinkedContents`.
  expect(view.current.linked.data).toEqual([]);
  view.current.linked.fetchLinkedContents();
  await expect.poll(() => view.current.linked.data.map(({ type }) => type)).toContain(0);
});
