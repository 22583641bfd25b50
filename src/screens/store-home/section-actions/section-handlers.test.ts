/*
 * Tests the handlers with mocks in place of the analytics call and the openers, so that each test
 * can compare what a press logs with what it opens. The handlers are built once and shared by the
 * tests, as they keep no state of their own between presses.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import type { MagicBook } from '#/models/book/magic-book';
import type { SelectionCarouselItem } from '#/models/store-home/section-items';
import { buildSectionHandlers, type SectionOpeners } from './section-handlers';

/**
 * The empty implementation keeps events from being sent, while the spy still records their
 * arguments.
 */
const logged = vi.spyOn(Analytics, 'logEvent').mockImplementation(() => {});
const openers = {
  isZelkan: true,
  openBook: vi.fn(),
  openCustomerCenter: vi.fn(),
  openHeader: vi.fn(),
  openKeywordFinder: vi.fn(),
  openLink: vi.fn<SectionOpeners['openLink']>(),
  openViewHome: vi.fn(),
};
/**
 * The page has a `title` of its own, so that the tests can show which title wins when an event
 * also has one.
 */
const place = { currentGenre: '웹툰', title: 'place' };
const handlers = buildSectionHandlers(
  'genre_home',
  () => place,
  () => openers,
);
/**
 * The cast lets this partial section stand for the section type of any handler.
 */
const section = <Layout extends string>(layout: Layout) => ({ id: 5, layout, title: '묶음' }) as never;
const book = { bookId: '12', delegateId: '1', displayTitle: '책' } as MagicBook;

// The tests read `mock.calls[0]`, so calls from an earlier test must be gone.
beforeEach(() => vi.clearAllMocks());

test.each([
  ['NewRelease', '1'],
  ['Selection', '12'],
])('a book in a %s section is opened and logged with id %s', (layout, id) => {
  handlers.onPressBook(book, 3, section(layout));
  expect(openers.openBook.mock.calls[0]![0]).toMatchObject({ from: 'genre_home', id });
  expect(logged.mock.calls[0]).toMatchObject([
    'genre_home',
    'select',
    'section_item',
    { currentGenre: '웹툰', index: 3, itemId: id, title: '책' },
  ]);
});

test('a carousel item without an address opens its book', () => {
  const item = { book, copyrights: [], id: 9, title: '묶음' } satisfies SelectionCarouselItem;
  handlers.onPressCarousel(item, 0, section('SelectionCarousel'));
  // The mocked `openLink` never runs the fallback, so the test calls it by hand.
  const [target, , fallback] = openers.openLink.mock.calls[0]!;
  expect(target).toBe('selection_carousel');
  fallback!();
  expect(openers.openBook).toHaveBeenCalledWith({ from: 'genre_home', id: '12', target: 'selection_carousel' });
});

test("an event's own parameters override those of the page, except for keywords and banners", () => {
  handlers.onPressHeader(section('Selection'));
  handlers.onPressImageGradientBanner({ landingPath: '/a', sectionId: 5, sectionTitle: '묶음', title: 'own' } as never);
  // The header's title replaces `place`, whereas the banner's `own` is replaced by it.
  expect(logged.mock.calls.map(([, , , params]) => params!.title)).toEqual(['묶음', 'place']);
});

test("a quick menu item is logged unchanged and opened in the app's edition", () => {
  const item = { id: 1, landingUrl: '/event/3', mainImageUrl: { dark: '', light: '' }, title: '이벤트' };
  handlers.onPressQuickMenu(item, 0, section('QuickMenu'));
  // `isZelkan` belongs to the link alone, so it must be added to a copy after logging.
  expect(logged.mock.calls[0]![3]).not.toHaveProperty('isZelkan');
  expect(openers.openLink).toHaveBeenCalledWith('QuickMenu', { ...item, isZelkan: true });
});
