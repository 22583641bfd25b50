/*
 * Checks the header's pictures in a real browser, from their loading to their motion and size. The
 * tests render ImageHeader for a stored series book and read the computed opacity and transform of
 * its layers. The scroll offset is a module-wide mutable, so a test can move the list without
 * having one. Images come from the test host, which can hold back a response to keep the entrance
 * waiting.
 */
import { makeMutable } from 'react-native-reanimated';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { MagicBook } from '#/models/book/magic-book';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { centre, finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { getInfoOverlap } from '../header-sizes';
import { ImageHeader } from './ImageHeader';
import { calImageSize } from './useCoverImageSize';

const serial = await storeBook('20010001');
const logSwipeEvent = vi.fn<(target: string) => void>();
const onPressCover = vi.fn<() => void>();
const scroll = makeMutable(0);

// Only the swipe log and the offset start afresh. Calls of onPressCover add up over the file, so a
// second test that presses the cover has to clear them first.
beforeEach(() => {
  logSwipeEvent.mockClear();
  scroll.set(0);
});

/**
 * The key ties the component's state to the book: another bookId mounts a new header with no
 * picture ended and progress 0, while the same one with a new width keeps its page.
 */
const open = (book: MagicBook, width = 390) =>
  render(
    <ImageHeader key={book.bookId} book={book} listScrollAnimation={scroll} logSwipeEvent={logSwipeEvent} onPressCover={onPressCover} />,
    {
      width,
      height: 844,
    },
  );

const styleOf = (testID: string) => getComputedStyle(page.getByTestId(testID).element());
const opacity = () => Number(styleOf('headerCover').opacity);

test('the pictures appear once all that have an address have loaded or failed', async () => {
  // With the overlay held back the other four pictures can be painted, yet cover and background
  // must stay at opacity 0. The overlay then ends with a 404, and that failure has to start the
  // entrance as well.
  const release = await host.store.hold({ path: '/header/2001/overlay' }, { status: 404 });
  open(serial);
  const isPainted = () => [...document.querySelectorAll('img')].filter(({ complete, naturalWidth }) => complete && naturalWidth > 0).length;
  await expect.poll(isPainted).toBeGreaterThanOrEqual(4);
  expect([opacity(), Number(styleOf('headerBackground').opacity)]).toEqual([0, 0]);
  await release();
  await expect.poll(opacity).toBe(1);

  // A null, an empty and an absent address count alike. With xxlarge emptied too, the blurred
  // background is the one picture left to wait for.
  const headerImage = { background: null, merged: '/merged', object: '' };
  open({ ...serial, bookId: '1', coverUrls: { ...serial.coverUrls, xxlarge: '' }, serial: { ...serial.serial!, headerImage } });
  await expect.poll(opacity).toBe(1);
  await host.store.reset();
});

test('a swipe shows the cover and is logged once, and the cover stays when the width changes', async () => {
  open(serial);
  await expect.poll(opacity).toBe(1);
  const pages = page.getByTestId('headerPages').element();
  const at = centre(pages);
  // A drag of 100 is less than half of 390: 100 / 390 + 1 rounds to 1, so the page does not turn.
  // The drag of 300 below gives 1.77, which rounds to 2.
  await finger.drag({ ...at, x: 340 }, { x: -100 }, 200);
  expect(logSwipeEvent).not.toHaveBeenCalled();
  await finger.up();
  await expect.poll(() => pages.scrollLeft).toBe(0);

  await finger.drag({ ...at, x: 360 }, { x: -300 }, 200);
  await finger.up();
  await expect.poll(() => pages.scrollLeft).toBe(390);
  expect(logSwipeEvent.mock.calls).toEqual([['delegate_header']]);
  await expect.element(page.getByText('2', { exact: true }).first()).toBeVisible();

  // The offset of the second page equals the width, so it must follow each change without counting
  // as another swipe.
  for (const width of [500, 320]) {
    open(serial, width);
    await expect.poll(() => pages.scrollLeft).toBe(width);
  }
  expect(logSwipeEvent).toHaveBeenCalledOnce();
  await page.getByRole('button', { name: '표지 크게 보기' }).click();
  expect(onPressCover).toHaveBeenCalledOnce();
});

test('the background scrolls half as fast as the page, and stretches while the list is pulled down', async () => {
  open({ ...serial, serial: undefined });
  const [height, columnHeight] = [312, 844];
  // Half the offset is the shift, up to half the header's height. Pulled down by 844, the header's
  // centre is at 1000 on the screen; the shift of -422 brings it to 578, and 1.4 * 844 = 1181.6 of
  // height then covers the screen from above its top edge to below the header.
  for (const [offset, shift, scale] of [
    [100, 50, 1],
    [900, height / 2, 1],
    [-columnHeight, -columnHeight / 2, (1.4 * columnHeight) / height],
  ] as const) {
    scroll.set(offset);
    await expect
      .poll(() => new DOMMatrix(styleOf('headerBackground').transform))
      .toMatchObject({ a: expect.closeTo(scale, 3), f: expect.closeTo(shift, 3) });
  }
});

test("covers of any shape get the same diagonal, and the page's body overlaps narrow pictures less", () => {
  // The diagonal is 0.7 * 375 = 262.5. Without an original size the ratio is 0.75, so the height
  // is 262.5 / 1.25 = 210 and the width 157.5; a square cover gets 262.5 / 1.414, about 185.6.
  expect(calImageSize(375)).toEqual({ width: 157.5, height: 210 });
  expect(calImageSize(375, { width: 9, height: 9 }).width).toBeCloseTo(185.6, 1);
  expect([320, 340, 360, 375, 900].map(getInfoOverlap)).toEqual([17, 18, 19, 20, 20]);
});
