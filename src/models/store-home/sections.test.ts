/*
 * Feeds small server records to `buildSections` and checks the order, limits, defaults and choices
 * of what comes out. `resource` and `books` make the records, so a test states little beyond the
 * fields it is about. The address of a list with tabs is built from a section converted in the
 * same test, while `getIsProduct` gets its arguments directly.
 */
import { expect, test } from 'vitest';
import type { ResourceBook } from '#/api/resource-book';
import type { ViewResource, ViewResourceItem } from '#/api/store-home-views';
import { getIsProduct } from './category-tables';
import { buildVerticalScrollWithOptionedTabResourceUrl } from './optioned-tab-url';
import { buildSections, type GroupSection, type OptionedTabSection, type PlainSection } from './sections';

const book = { bookId: '1', title: '책', authors: [], categories: [], cover: {}, file: {}, ratings: [], style: { layout: 'ebook' } };
/**
 * The line break in the title is there for the check that sections lose it: `a\nb` becomes `ab`.
 * `others` comes last, so a test can replace any field.
 */
const resource = (layout: string, others: Partial<ViewResource> = {}): ViewResource => ({ id: 7, layout, title: 'a\nb', ...others });
const books = (count: number): ViewResourceItem[] =>
  Array.from({ length: count }, (_, id) => ({ id, contents: { book: book as unknown as ResourceBook, hookingSentence: '읽어 보세요' } }));
const plain = (...resources: ViewResource[]) => buildSections(resources) as PlainSection<'TopCarouselCover'>[];

// Only the section at index 0 can get a spacer, so the carousel after `Selection` has none. The
// next layout counts too: a banner right above `QuickMenu` gets none, while a book carousel with
// nothing below it does.
test.each([
  [
    ['TopCarouselCover', 'Selection'],
    ['TopCarouselCover', 'TopCarouselCoverBump', 'Selection'],
  ],
  [
    ['TopCarouselBanner', 'QuickMenu'],
    ['TopCarouselBanner', 'QuickMenu'],
  ],
  [['TopCarouselBook'], ['TopCarouselBook', 'TopCarouselBookBump']],
  [
    ['Selection', 'TopCarouselBook'],
    ['Selection', 'TopCarouselBook'],
  ],
])('a page with the layouts %o renders %o', (layouts, drawn) => {
  expect(buildSections(layouts.map(layout => resource(layout))).map(({ layout }) => layout)).toEqual(drawn);
});

test('limits horizontal rows but not rankings, and drops only broken records', () => {
  const [selection, ranking, hooked] = plain(
    resource('Selection', { items: books(35) }),
    resource('Bestseller', { items: books(35) }),
    resource('SelectionHookingSentence', { items: [{ id: 1, contents: {} }, ...books(1)] }),
  );
  expect([selection!.items.length, ranking!.items.length]).toEqual([20, 35]);
  // Arrays must have equal lengths in `toMatchObject`, so one entry here proves that the record
  // with empty `contents` is gone.
  expect(hooked!.items).toMatchObject([{ displayTitle: '읽어 보세요' }]);
  expect(selection!.title).toBe('ab');
});

test('converts records without pictures or texts so that they can still be rendered', () => {
  const itemsOf = (layout: string, contents: ViewResourceItem['contents']) =>
    plain(resource(layout, { items: [{ id: 1, contents }] }))[0]!.items;
  const ofBook = { book: book as unknown as ResourceBook, hookingSentence: null };
  expect(itemsOf('SelectionCover', { ...ofBook, setContents: null })).toMatchObject([{ copyrights: '', setContents: [] }]);
  expect(itemsOf('TopCarouselBook', ofBook)).toMatchObject([{ displayTitle: '책' }]);
  expect(itemsOf('Selection', { book: { ...ofBook.book, authors: null } })).toMatchObject([{ authors: [] }]);
  // Other fields of the item, such as its title, don't override its contents.
  const odd = { id: 1, title: null, contents: { mainImageUrl: 'x', title: '행사' } };
  expect(plain(resource('EventVertical', { items: [odd] }))[0]!.items).toMatchObject([{ id: 1, title: '행사' }]);
  const picks = itemsOf('OnePick', { bookId: '1', event: { landingUrl: '/event/1', title: '' }, tags: null });
  expect(picks).toMatchObject([{ contents: { author: {}, cover: {}, ratingCount: 0, tags: [] } }]);
  // `toMatchObject` passes over extra fields, so the absence of `event` needs a check of its own.
  expect(picks, 'an event without a title has no banner').not.toHaveProperty('0.contents.event');
});

test('a cover shows the picture of the full edition where there is one', () => {
  const item = (zelkanImageUrl: string | null) => ({
    id: 3,
    layout: 'Cover',
    contents: { zelkanImageUrl, mobileMainImageUrl: 'mobile', pcMainImageUrl: 'pc', copyrights: ['1', '2', '3', '4'] },
  });
  const [{ items }] = plain(resource('TopCarouselCover', { items: [item('full'), item(null)] })) as [PlainSection<'TopCarouselCover'>];
  expect(items).toMatchObject([
    { id: 3, mainImageUrl: 'full', copyrights: ['1', '2', '3'] },
    { id: 3, mainImageUrl: 'mobile', copyrights: ['1', '2', '3'] },
  ]);
  // A press logs every field of the item, so it has no fields that aren't used.
  expect(Object.keys(items[0]!).filter(name => name.endsWith('ImageUrl') || name === 'layout')).toEqual(['mainImageUrl']);
});

// Two rules lead to a lazy mount: a layout in `LAZY_MOUNT_SECTIONS`, which counts even without an
// address, or an address containing `ai-recommendation`. The second rule leaves out groups, hence
// the different results for the same address.
test.each([
  ['Selection', '/ai-recommendation/1', true],
  ['Group', '/ai-recommendation/1', false],
  ['PreExclusive', undefined, true],
  ['Selection', '/items/1', false],
])('a %s section with items from %s needs a lazy mount: %s', (layout, resourceUrl, isLate) => {
  expect(buildSections([resource(layout, { itemsAsync: { resourceUrl } })])[0]!.isLazyMountRequired).toBe(isLate);
});

test('a group section starts with its current group or else the first, and may have no groups', () => {
  const groups = [1, 2].map(id => ({ groupUnit: { id, name: String(id) }, fetchUrl: { adultExclude: '', adultInclude: '' } }));
  const currentOf = (others: Partial<ViewResource>) =>
    (buildSections([resource('Group', others)])[0] as GroupSection).currentActiveGroup?.groupUnit.id;
  expect(currentOf({ groups, currentActiveGroupUnit: { id: 2 } })).toBe(2);
  // No group has the id 9, so the first one is taken.
  expect(currentOf({ groups, currentActiveGroupUnit: { id: 9 } })).toBe(1);
  expect(currentOf({})).toBeUndefined();
});

test('a list with tabs has filters and sort orders for each tab, and an address for each choice', () => {
  const choice = (value: string) => ({ displayName: value, value });
  const tab = (value: string) => ({
    ...choice(value),
    filters: [{ param: 'genre', options: [choice('1'), choice('2')] }],
    order: { param: 'order', defaultValue: 'new', options: [choice('old'), choice('new')] },
  });
  // The second record has neither tabs nor an address and is converted to nothing, which leaves
  // one section for the tuple.
  const [section] = buildSections([
    resource('VerticalScrollWithOptionedTab', {
      contents: {
        verticalScrollWithOptionedTab: {
          config: { shouldPersistUserOptions: true, shouldShowNumericOrder: false },
          options: { param: 'tab', defaultValue: 'x', tabs: [tab('w'), tab('x')] },
        },
      },
      itemsAsync: { resourceUrl: '/list' },
    }),
    resource('VerticalScrollWithOptionedTab'),
  ]) as [OptionedTabSection];
  // The map is filled from the last tab to the first, so its keys need sorting before the
  // comparison.
  expect(Object.keys(section.filterListMap).sort()).toEqual(['w', 'x']);
  expect(section.detailTabList.map(({ isDefaultValue }) => isDefaultValue)).toEqual([false, true]);
  const address = buildVerticalScrollWithOptionedTabResourceUrl({
    detailTab: section.detailTabList[1]!,
    filterKeyList: ['genre/1'],
    order: section.orderListMap.x![1]!,
    resourceUrl: '/list?size=20&order=old',
  });
  // The chosen order replaces `old` in its place and `size` stays, while the filter `genre/1` and
  // the tab are appended.
  expect(address).toBe('/list?size=20&order=new&genre=1&tab=x');
});

// Without a genre and tab, category 2000 gives true and category 1 false, both with `useSeries`.
// For `웹툰` the tab decides: true under `update`, false under `books`.
test.each([
  [[{ categoryId: 2000, useSeries: 'Y' }], undefined, undefined, true],
  [[{ categoryId: 1, useSeries: 'Y' }], undefined, undefined, false],
  [[{ categoryId: 1, useSeries: 'Y' }], '도서', 'update', false],
  [[{ categoryId: 1 }], '웹툰', 'update', true],
  [[{ categoryId: 1 }], '웹툰', 'books', false],
  [[{ categoryId: 2000 }], '셀렉트', 'update', false],
] as const)('a book of categories %o in genre %s under tab %s is shown by itself: %s', (categories, genre, tab, isProduct) => {
  expect(getIsProduct({ book: { categories: categories as never }, genre, tab })).toBe(isProduct);
});

test('keeps a carousel item without a picture, and a badge without a type', () => {
  // The first slide has empty contents and is dropped. The second has no picture either, but its
  // title and badge remain.
  const slides = [{}, { badges: [{ badgeUrl: '/new' }], title: '새 연재' }].map((contents, id) => ({ contents, id }));
  expect(plain(resource('TopCarouselCover', { items: slides }))[0]!.items).toMatchObject([
    { badges: [{ badgeUrl: '/new' }], title: '새 연재' },
  ]);
});
