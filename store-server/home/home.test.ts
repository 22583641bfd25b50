/*
 * Tests the store home from outside, through a phone that sends requests to a store opened for the
 * whole run. The navigation is the usual starting point: its sub-tabs give the view addresses, and
 * the views give the sections and further addresses to check. The shared phone stays signed in as
 * `reader`; tests that need a guest or another user open a phone of their own. Expected numbers
 * such as 18, 20 or 30 depend on the generated catalogue and page sizes, so a change there can
 * fail a test here.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { ResourceBook } from '#/api/resource-book';
import type { ViewResource } from '#/api/store-home-views';
import { buildGenreHomeNavigation } from '#/models/store-home/navigation-record';
import { SectionLayout } from '#/models/store-home/section-layouts';
import { buildSections } from '#/models/store-home/sections';
import { openStore, type Phone } from '../testing.ts';

/**
 * Gives undefined for contents without a book, such as a banner's, so callers can skip them with
 * `?.`.
 */
const bookIn = (contents: object) => (contents as { book?: ResourceBook }).book;

let store: Awaited<ReturnType<typeof openStore>>;
let phone: Phone;

beforeAll(async () => {
  store = await openStore();
  phone = store.phone();
  await phone.control('login', { user: 'reader' });
});
afterAll(() => store.close());

const API = 'https://api.quvo.com.localhost';

interface Node {
  id: number;
  title: string;
  resourceUrl: string;
  viewId: number;
  sectionLayouts: string[];
  children: Node[];
}

/**
 * Sends no sign-in of its own, so it must run after `beforeAll` has set `phone`.
 */
const navigation = async (): Promise<{ children: Node[] }> =>
  (await phone.api('/v2/navigation/android?camel_case=true')).body.data.navigation;

/**
 * Goes down two levels, from genres to tabs to pages. A genre without tabs adds nothing.
 */
const subTabs = async () => (await navigation()).children.flatMap(({ children }) => children.flatMap(tab => tab.children));

/**
 * The default `phone` is read at each call, not when this is defined, so it is already set by
 * then.
 */
const viewOf = async (url: string, as = phone): Promise<{ id: number; resources: ViewResource[] }> => (await as.send(url)).body.data.view;

function addressesIn(value: unknown): string[] {
  if (typeof value === 'string') return /^(https|quvo):\/\//.test(value) ? [value] : [];
  return value && typeof value === 'object' ? Object.values(value).flatMap(addressesIn) : [];
}

test('store home pages match the navigation, and together use every section layout', async () => {
  const layouts = new Set<string>();
  for (const { resourceUrl, viewId, sectionLayouts } of await subTabs()) {
    const { id, resources } = await viewOf(resourceUrl);
    // Compares the layouts in order, so a view that has the right sections in another order fails
    // too.
    expect([id, resources.map(({ layout }) => layout)]).toEqual([viewId, sectionLayouts]);
    // A set drops duplicates, so a smaller size means that two sections share an id. The lookup by
    // id below relies on this.
    expect(new Set(resources.map(section => section.id)).size).toBe(resources.length);
    for (const section of buildSections(resources)) {
      layouts.add(section.layout);
      // Sections with groups, or without any `items` field, have no list that could be empty, so
      // they count as filled.
      const isFilled = 'groups' in section || !('items' in section) || section.items.length > 0;
      const isEmptyByNature = /Bump$|^(Footer|ImageGradientBanner|RecentRead|SelectionPreview)$/.test(section.layout);
      // An empty section is also accepted when its resource has `itemsAsync`. The section title is
      // the failure message, which shows where to look.
      expect(isFilled || isEmptyByNature || Boolean(resources.find(({ id }) => id === section.id)?.itemsAsync), section.title).toBe(true);
    }
  }
  // Equality works both ways: it fails for a layout that no sub-tab uses as well as for one
  // missing from `SectionLayout`.
  expect([...layouts].toSorted()).toEqual(Object.values(SectionLayout).toSorted());
});

// Crawls in rounds: each round takes all waiting addresses, and visiting them adds the ones found
// in their views for the next round. It ends when a round finds nothing new.
test('every address in the store home responds, and no list is empty', { timeout: 60_000 }, async () => {
  const { tabMap, subTabMap } = buildGenreHomeNavigation({ navigation: await navigation() });
  const seen = new Set<string>();
  // Keeps one address for each kind of picture. The key is the first two path segments without
  // their first run of digits, so `/upload/lunch-book` has its own entry, while paths that differ
  // only in that number share one and the last seen wins.
  const pictures = new Map<string, string>();
  const waiting = (await subTabs()).map(({ resourceUrl }) => resourceUrl);
  const broken: string[] = [];

  async function visit(address: string) {
    const url = new URL(address);
    if (url.protocol === 'quvo:') {
      // Splits before decoding, so the encoded slash in `views%2Fevents` stays inside its part.
      const [route, ...parts] = address.slice('quvo://'.length).split('/').map(decodeURIComponent);
      const [genre = '', tab = '', page = ''] = parts;
      // For a view home the first part is a path such as `views/events`, which becomes
      // `/v2/views/events`.
      if (route === 'ViewHome') waiting.push(`${API}/v2/${genre}?platform=android`);
      else if (route === 'GenreHome') {
        // Deep links are checked against the navigation instead of being fetched. With a tab, the
        // page title must be among that tab's sub-tabs; with a genre alone, as for `셀렉트`, the
        // genre has to exist.
        const isThere = tab ? subTabMap[`${genre}-${tab}`]?.some(({ title }) => title === page) : Object.hasOwn(tabMap, genre);
        if (!isThere) broken.push(address);
      } else if (route !== 'QuvoOnly') broken.push(address);
      return;
    }
    const { status, body } = await phone.send(address);
    // Collects whichever lists the answer has. An empty array is truthy, so it passes the filter
    // and is caught by the length check.
    const lists = [body.data?.items, body.data?.sectionItems, body.data?.view?.resources].filter(Boolean);
    // Keyword pages are HTML and have no list to measure, so one without a link to a book counts
    // as empty.
    const isEmptyPage = typeof body === 'string' && url.pathname.startsWith('/keyword-finder/') && !body.includes('href="/books/');
    if (status !== 200 || isEmptyPage || lists.some(({ length }) => length === 0)) broken.push(`${status} ${address}`);
    if (body.data?.view) {
      waiting.push(...addressesIn(body.data.view));
      // `landingPath` has no scheme or host, so `addressesIn` passes over it and it must be
      // completed here.
      for (const { contents } of body.data.view.resources) if (contents?.landingPath) waiting.push(`${API}/v2${contents.landingPath}`);
    }
  }

  while (waiting.length) {
    // `splice(0)` empties the queue for the next round. `seen.add` returns the set, which is
    // truthy, so the filter also records each new address and drops repeats within the same round.
    const next = waiting.splice(0).filter(address => !seen.has(address) && seen.add(address));
    const isPicture = (address: string) => address.startsWith('https://img.');
    // There are thousands of generated pictures, so one of each kind is enough.
    for (const address of next.filter(isPicture))
      pictures.set(new URL(address).pathname.split('/').slice(1, 3).join('/').replace(/\d+/, ''), address);
    // The whole round must finish before the loop looks at `waiting` again, or the crawl could
    // stop while answers are still adding to it.
    await Promise.all(next.filter(address => !isPicture(address)).map(visit));
  }
  await Promise.all([...pictures.values()].map(visit));
  // One event card has no uploaded picture on purpose.
  expect(broken).toEqual(['404 https://img.quvo.com.localhost/upload/lunch-book']);
  // A crawl that breaks off early would report few broken addresses, so this makes sure that it
  // got far.
  expect(seen.size).toBeGreaterThan(500);
});

test('neighbouring sections show different books, and no section title is used twice', async () => {
  const titles: string[] = [];
  const alike: string[] = [];
  for (const { resourceUrl } of await subTabs()) {
    const { resources } = await viewOf(resourceUrl);
    titles.push(
      ...resources
        .filter(({ layout }) => !['Footer', 'QuickMenu', 'AiRecommendation', 'SelectionMultiline'].includes(layout))
        .map(({ title }) => title),
    );
    // Compares only the first three items of each section. Sections without items, and items
    // without a book, leave their row shorter or empty.
    const rows = resources.map(({ items }) => (items ?? []).slice(0, 3).flatMap(({ contents }) => bookIn(contents)?.bookId ?? []));
    rows.forEach((row, index) => {
      // One shared book is allowed, two are not: after 1, 2, 3 a row of 3, 4, 5 passes and 2, 3, 4
      // fails. The first row has no neighbour above, so nothing matches.
      if (row.filter(id => rows[index - 1]?.includes(id)).length > 1)
        alike.push(`${resources[index - 1]?.title} / ${resources[index]!.title}`);
    });
  }
  expect(alike).toEqual([]);
  // `indexOf` finds the first use, so what remains are the repeats. Titles come from all sub-tabs,
  // so they must differ between pages too.
  expect(titles.filter((title, index) => titles.indexOf(title) !== index)).toEqual([]);
});

test('book lists are filtered, ordered and cut into pages by their query parameters', async () => {
  type Item = { book: { bookId: string; ratings: { rating: number; count: number }[]; serial?: { completion: boolean } } };
  const list = async (query: string) => (await phone.api(`/v2/book-list?camel_case=true&genre=webtoon&${query}`)).body.data;
  const all = await list('limit=100&order=rating');
  const done = await list('limit=100&order=rating&complete=1');
  const going = await list('limit=100&order=rating&complete=0');
  // Every work must be on exactly one side of the filter for the totals to add up.
  expect(done.total + going.total).toBe(all.total);
  expect(done.items.every(({ book }: Item) => book.serial?.completion)).toBe(true);

  const idsOf = ({ items }: { items: Item[] }) => items.map(({ book }) => book.bookId);
  const paged: string[] = [];
  // Follows `nextPage` in steps of 20 until it is null. The joined pages must equal the single
  // list of at most 100, so this holds only while there are no more than 100 completed webtoons.
  let url: string | null = `${API}/v2/book-list?camel_case=true&genre=webtoon&complete=1&order=rating&limit=20`;
  while (url) {
    const { data }: { data: { items: Item[]; pagination: { nextPage: string | null } } } = (await phone.send(url)).body;
    paged.push(...idsOf(data));
    url = data.pagination.nextPage;
  }
  expect(paged).toEqual(idsOf(done));
  expect(paged).not.toEqual(idsOf(await list('limit=100&order=weekly&complete=1')));
  expect(idsOf(await list('audience=f20'))).not.toEqual(idsOf(await list('audience=m50')));
  // Unusable values must still give a list. `constructor` is a name that plain objects inherit, so
  // a careless lookup of the order would find something that isn't an order.
  expect((await list('limit=-1&offset=x&order=constructor')).items.length).toBeGreaterThan(0);
});

test('every top category of a genre has sub-categories, and hashtag lists can exclude adults-only books', async () => {
  for (const domain of ['webtoonComics', 'webtoon', 'comics', 'webNovel', 'books']) {
    const { categoryList } = (await phone.api(`/v2/category/list?camel_case=true&domain=${domain}&platform=android`)).body.data;
    expect(categoryList.every(({ children }: { children: object[] }) => children.length > 0)).toBe(true);
  }
  const hashtag = async (query: string) =>
    (await phone.api(`/v2/hashtags?hashtag_includes=${encodeURIComponent('성장물')}&${query}`)).body.data.total;
  expect(await hashtag('adults_only=0')).toBeLessThan(await hashtag('order=latest'));
});

test('a category lists its books by tab, order and edition, and counts what it lists', async () => {
  const ask = async (query: string) => {
    const get = async (name: string) => (await phone.api(`/v2/category/${name}?camel_case=true&category_id=1340&${query}`)).body.data;
    const { items, pagination } = await get('books');
    const ids: string[] = items.map(({ book }: { book: { bookId: string } }) => book.bookId);
    // The count comes from a separate endpoint with the same query, so it has to apply the same
    // tab and filters as the list.
    return { ids, nextPage: pagination.nextPage, total: (await get('books/total-count')).totalCount };
  };
  const best = await ask('tab=bestsellers&period=weekly');
  const rest = (await phone.send(best.nextPage)).body.data;
  // The total is the first page of 30 plus the second, so this also says that the list ends on its
  // second page.
  expect([best.ids.length, best.total]).toEqual([30, 30 + rest.items.length]);
  expect((await ask('tab=bestsellers&period=steady')).ids).not.toEqual(best.ids);
  expect((await ask('tab=bestsellers&adults_only=0')).total).toBeLessThan(best.total);
  expect((await ask('tab=new-releases&order_by=recent')).total).toBe(20);
  // The update tab lists the latest episodes, not the works.
  expect((await ask('tab=update&order_by=recent')).ids.every(id => !id.endsWith('0001'))).toBe(true);
});

test('recommendations differ between signed-in users, and guests get none', async () => {
  const guest = store.phone();
  const ask = async (user: string | null) => {
    await guest.control('login', { user });
    return (await guest.api('/v2/ai-recommendation/taste?genre=webtoon&camel_case=true')).body;
  };
  // The questions run one after another, which they must, since they share one phone and each
  // changes its user first.
  const [reader, newcomer, nobody] = [await ask('reader'), await ask('newcomer'), await ask(null)];
  expect([reader.data.title.userId, newcomer.data.title.userId]).toEqual(['bookmark_ham', 'firstsnow']);
  expect(reader.data.items.slice(0, 5)).not.toEqual(newcomer.data.items.slice(0, 5));
  expect(nobody).not.toHaveProperty('data');
});

test('a store home page depends on the user, and has adults-only books only in the full edition', async () => {
  const guest = store.phone();
  const page = (platform: string) => `${API}/v2/views/webtoon?platform=${platform}&camel_case=true`;
  const readingIn = async (as: Phone) => {
    const section = (await viewOf(page('android'), as)).resources.find(({ layout }) => layout === 'ReadingBook')!;
    return section.items!.map(({ contents }) => bookIn(contents)!.bookId);
  };
  const [mine, everybodys] = [await readingIn(phone), await readingIn(guest)];
  // Both lists have the same length, so the next check can't pass merely because one is shorter.
  expect([mine.length, everybodys.length]).toEqual([18, 18]);
  expect(mine).not.toEqual(everybodys);

  const hasAdultBooks = async (platform: string) =>
    (await viewOf(page(platform), guest)).resources.some(({ items }) => items?.some(({ contents }) => bookIn(contents)?.adultsOnly));
  // The edition is sent as `platform`. The same guest asks each time, so the difference comes from
  // the edition alone.
  expect([await hasAdultBooks('android'), await hasAdultBooks('zelkan_off'), await hasAdultBooks('zelkan_on')]).toEqual([
    false,
    false,
    true,
  ]);
});
