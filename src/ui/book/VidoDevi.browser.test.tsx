/*
 * Renders single book cards in a browser and checks their measured boxes, pictures, badges and
 * press arguments. Three stored books are loaded once, and tests spread changed traits over them
 * instead of altering them. The press mock and the viewport are reset before each test, while
 * small helpers turn the document into plain numbers and names that can be compared.
 */
import type { ComponentProps } from 'react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { AdultVerificationStatus } from '#/api/graphql/enums';
import type { MagicBook } from '#/models/book/magic-book';
import { queryClient } from '#/store/query-client';
import { initialSlices } from '#/store/slices';
import { storeBook } from '#host/testing/books';
import { finger } from '#host/testing/finger';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { ThumbnailTypeSize } from './cover-sizes';
import { VidoDevi } from './VidoDevi';

/**
 * The expected boxes below are worked out for this frame of 110 by 160 points.
 */
const frame = ThumbnailTypeSize.Vertical;
const onPress = vi.fn();
let serial: MagicBook;
let adult: MagicBook;
let set: MagicBook;

beforeAll(async () => {
  [serial, adult, set] = await Promise.all([storeBook('20020001'), storeBook('20080001'), storeBook('1112006')]);
});

beforeEach(async () => {
  onPress.mockClear();
  await page.viewport(390, 844);
});

type CardProps = Partial<ComponentProps<typeof VidoDevi>>;

/**
 * `props` come last, so a test can replace the frame, the index or any other default.
 */
const card = (book: MagicBook, props: CardProps = {}) =>
  render(<VidoDevi book={book} coverSize={frame} index={0} onPress={onPress} {...props} />, { width: 390 });

/**
 * Returns x, y, width and height rounded to one decimal, so that tiny fractions of the layout do
 * not break exact comparisons.
 */
const box = (element: Element) => {
  const { x, y, width, height } = element.getBoundingClientRect();
  return [x, y, width, height].map(value => Math.round(value * 10) / 10);
};

/**
 * Matches a part of the picture's address, so a short name also finds longer file names that
 * contain it.
 */
const pictures = (name: string) => [...document.querySelectorAll('img')].filter(({ src }) => src.includes(name));

/** Returns the toolkit's view around a picture. */
const pictured = (name: string) => pictures(name)[0]!.parentElement!;

/**
 * Waits for exactly one match, so a picture drawn twice fails as well as a missing one.
 */
const shown = (name: string) => expect.poll(() => pictures(name).length).toBe(1);
/**
 * Names of the badges in document order, without the six characters of `badge-`.
 */
const badges = () => [...document.querySelectorAll('[data-testid^=badge-]')].map(badge => badge.getAttribute('data-testid')!.slice(6));

// A cover of 1000 by 1600 scales to 100 by 160, which leaves 10 points free at the right. One of
// 1000 by 1300 scales to 110 by 143 and so starts 160 - 143 = 17 points down, and the badge for
// exclusive books moves down with it.
test('a cover narrower or lower than its frame stands at the bottom left', async () => {
  const exclusive = { isDelegateQuvoOnly: true };
  card({ ...serial, ...exclusive, originalCoverSize: { width: 1000, height: 1600 } });
  await shown('/cover/');
  expect(box(pictured('/cover/'))).toEqual([0, 0, 100, 160]);
  card({ ...serial, ...exclusive, originalCoverSize: { width: 1000, height: 1300 } });
  expect(box(pictured('/cover/'))).toEqual([0, 17, 110, 143]);
  await shown('quvoonly');
  expect(box(pictured('quvoonly').parentElement!)).toEqual([0, 17, 45, 22]);
});

test('the cover of a book for adults is neither shown nor loaded before the user’s age is verified', async () => {
  card(adult);
  await shown('adults_only_cover_large');
  // Checked only after the substitute picture is there, since a card that has not rendered yet has
  // no cover either.
  expect(pictures('/cover/')).toEqual([]);

  // Changes the account in the query cache while the card stays mounted, so the cover must appear
  // without another `card` call.
  queryClient.setQueryData(['Account'], { ...initialSlices.Account, adultVerificationStatus: AdultVerificationStatus.Verified });
  await shown('/cover/');
  await shown('adults_only_badge_large');
  // 82 is 110 - 24 - 4: the badge keeps 4 points from the top and from the right edge.
  expect(box(pictured('adults_only_badge_large'))).toEqual([82, 4, 24, 24]);
});

test('a card has the fixed height of its row, fits all texts and starts with the ranking', () => {
  const all = { authorNamesDisplayType: 'normal', ratingVisibility: 'all', isFlexible: false } as const;
  card({ ...serial, displayTitle: '아주 긴 제목이라서 세 줄에도 다 들어가지 않는 책', rating: { score: 4.5, count: 1000 } }, all);
  const button = page.getByRole('button');
  expect(box(button.element())).toEqual([0, 0, 110, 160 + 81]);
  const votes = page.getByText('(1,000)').element().getBoundingClientRect();
  expect(votes.bottom).toBeLessThanOrEqual(160 + 81);
  card(serial, { ...all, isRankingVisible: true, index: 6 });
  // The ranking adds 25 points to the usual 81, which are its line height of 21 and its margin of
  // 4.
  expect(box(button.element())[3]).toBe(160 + 106);
  // Index 6 is shown as 7, ahead of the title.
  expect(button.element().textContent).toMatch(/^7느긋한/);
});

test('a press passes on the book, its index and the log parameter, if any', async () => {
  card(set, { index: 3 });
  await expect.element(page.getByText('12권 세트')).toBeVisible();
  await finger.tap(page.getByRole('button').element());
  await expect.poll(() => onPress.mock.calls).toEqual([[set, 3]]);
  card(set, { index: 3, logParam: null, isSetBookBeltVisible: false });
  expect(page.getByText('12권 세트').elements()).toEqual([]);
  await pause(500);
  await finger.tap(page.getByRole('button').element());
  // `null` is passed on as a log parameter. Only `undefined` leaves the third argument out, as in
  // the first press.
  await expect.poll(() => onPress.mock.lastCall).toEqual([set, 3, null]);
});

const price = (salePrice: number, fullPrice = 100) => ({ salePrice, fullPrice });

/**
 * Makes a series whose latest episode opens `hours` from now, with negative hours in the past. The
 * cast allows leaving out the fields that the badges do not read.
 */
const episodeAt = (hours: number, rates = {}) =>
  ({ lastOpenedEpisodeDate: new Date(Date.now() + hours * 3_600_000).toISOString(), ...rates }) as MagicBook['serial'];

/**
 * Meets the conditions of many badges at once, so that the cases can show which ones win and which
 * are cut off. The episode opens in 23 hours and still counts as new, being less than a day away.
 */
const everything = {
  layout: 'genre-ebook',
  serial: episodeAt(23, { purchaseAll: { discountRate: 10, maxDiscountRate: 30 } }),
  isOnly: true,
  isWaitFree: true,
  freeBookCount: 3,
  isDavavezizi: true,
  rental: price(50),
} as const;

// Each case lists the traits, the frame and the badges expected in their order. In the webtoon
// case the episode is 25 hours old, just too old to be new, and the layout rules out the discount
// and the rental. The last case has a sale price of 0, which counts as free and not as a discount
// of 100 percent.
test.each<[string, Partial<MagicBook>, keyof typeof ThumbnailTypeSize, string[]]>([
  [
    'a webtoon shows neither a discount nor a rental',
    { ...everything, layout: 'webtoon-webnovel', isOnly: false, serial: episodeAt(-25), isDavavezizi: false },
    'Vertical',
    ['waitFree', 'free'],
  ],
  [
    'a single book shows neither free nor new volumes',
    { ...everything, layout: 'default-ebook', isOnly: false, isWaitFree: false, isDavavezizi: false, purchase: price(70) },
    'Vertical',
    ['discount', 'rent'],
  ],
  ['a card shows at most three badges', everything, 'Horizontal', ['latest', 'only', 'waitFree']],
  ['a small card shows at most two badges', everything, 'List', ['latest', 'only']],
  ['a card in a ranking shows no badges', everything, 'Ranking', []],
  [
    'a series shows the discount for buying or renting all of it',
    { ...everything, serial: episodeAt(30, { rentalAll: { discountRate: 5 } }), isOnly: false, isWaitFree: false, freeBookCount: 0 },
    'Vertical',
    ['discount', 'davaVezizi', 'rent'],
  ],
  ['a free book shows no discount', { layout: 'default-ebook', purchase: price(0), rental: undefined }, 'Vertical', []],
])('%s', (_, traits, size, expected) => {
  // Switches off what the stored book itself might bring along. `traits` are spread after this, so
  // a case can switch it on again.
  const none = { isOnly: false, isWaitFree: false, isDavavezizi: false, purchase: undefined };
  card({ ...serial, ...none, ...traits }, { coverSize: ThumbnailTypeSize[size], showBadgeList: true });
  expect(badges()).toEqual(expected);
});

test('each badge overlaps the end padding of the one before', () => {
  const edges = (traits: Partial<MagicBook>) => {
    card({ ...serial, ...everything, ...traits }, { showBadgeList: true });
    return [...document.querySelectorAll('[data-testid^=badge-]')].map(badge => [box(badge)[0], box(badge)[2]]);
  };
  const numbers = { isOnly: false, isWaitFree: false, isDavavezizi: false, serial: undefined, purchase: price(50) };
  // Each badge starts one point before the last one ends: the first covers 0 to 31 and the second
  // begins at 30, then ends at 55 where the third begins at 54.
  expect(edges(numbers)).toEqual([
    [0, 31],
    [30, 25],
    [54, 23],
  ]);
  // All of the pictures "up", "only" and "wait free" (23, 34 and 23 points wide) must be visible.
  expect(edges({})).toEqual([
    [0, 24],
    [23, 35],
    [57, 23],
  ]);
});
