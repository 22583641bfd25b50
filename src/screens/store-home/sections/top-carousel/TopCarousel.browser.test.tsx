/*
 * Drives the top carousels with real touches and checks slide positions, logged pages and
 * autoplay. beforeEach replaces the interval functions, so that a test decides when autoplay
 * ticks, while the slide animations run in real time and need polling. drawCovers draws a cover
 * carousel and waits for its handle, through which a test starts and stops autoplay as the page
 * would.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { cdp, page } from 'vitest/browser';
import type { CarouselItem } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import type { TopCarouselHandle } from '../section-props';
import { TopCarouselBanner } from './TopCarouselBanner';
import { TopCarouselCover } from './TopCarouselCover';

const WIDTH = 390;
const handlers = { logCarouselViewEvent: vi.fn(), logSwipeEvent: vi.fn(), onLayout: vi.fn() };
const press = vi.fn();
/**
 * Set by the carousel through updateTopCarouselRef during drawCovers.
 */
let steer: TopCarouselHandle;

/** Callbacks of the autoplay timers. */
const plays = new Set<() => void>();
/**
 * Acts as if the interval of each running timer had passed once.
 */
const playOn = () => plays.forEach(play => play());

const sectionOf = <Layout extends string>(layout: Layout, count: number) =>
  ({
    id: 1,
    items: Array.from({ length: count }, (_, id): CarouselItem => ({ id, copyrights: [], mainImageUrl: '', title: `title ${id}` })),
    itemsAsyncResourceUrl: '',
    layout,
    title: 'section',
  }) as unknown as PlainSection<'TopCarouselBanner' & Layout>;

/** The visible slides from left to right, with their left edges. */
const seen = () =>
  page
    .getByRole('button', { includeHidden: true })
    .elements()
    .map(element => ({ box: element.getBoundingClientRect(), name: element.textContent }))
    .filter(({ box }) => box.right > 0 && box.left < window.innerWidth)
    .map(({ box, name }) => ({ left: Math.round(box.left), name }))
    .sort((a, b) => a.left - b.left)
    .map(({ left, name }) => `${name} at ${left}`);

/**
 * Starts near the edge opposite to the direction, so the finger stays inside the window: -150 runs
 * from 370 to 220. The finger remains down until finger.up or a cancel.
 */
const drag = (x: number, y = 300, down = 0) => finger.drag({ x: x > 0 ? 20 : 370, y }, { x, y: down });

async function swipe(...args: Parameters<typeof drag>) {
  await drag(...args);
  await finger.up();
}

async function drawCovers(count: number, isFocusedSubTab = true) {
  // Cleared so that the poll below waits for the handle of this drawing and not an earlier one.
  steer = undefined!;
  const updateTopCarouselRef = (handle: TopCarouselHandle) => {
    steer = handle;
    handle.handleAutoplay('start');
  };
  render(
    <TopCarouselCover
      {...handlers}
      isFocusedSubTab={isFocusedSubTab}
      section={sectionOf('TopCarouselCover', count) as unknown as PlainSection<'TopCarouselCover'>}
      updateTopCarouselRef={updateTopCarouselRef}
      onPressCover={press}
    />,
    { width: WIDTH },
  );
  await expect.poll(() => steer).toBeTruthy();
}

const pages = () => handlers.logCarouselViewEvent.mock.calls.map(([index]) => index as number);

beforeEach(async () => {
  vi.clearAllMocks();
  // The test triggers autoplay itself. Slide animations take their real time.
  plays.clear();
  // The callback serves as its own timer id: add returns the set, which is truthy, so && yields
  // play, and clearInterval can delete it.
  vi.stubGlobal('setInterval', (play: () => void) => plays.add(play) && play);
  vi.stubGlobal('clearInterval', (play: () => void) => plays.delete(play));
  await page.viewport(WIDTH, 844);
  // The returned function runs after each test and brings the real timers back.
  return () => vi.unstubAllGlobals();
});

// Half the width of 390 leaves the first slide at 195 and the copy of the last one at 195 - 390 =
// -195.
test('a drag follows the finger and turns one slide, also past both ends', async () => {
  await drawCovers(3);
  await drag(195);
  await expect.poll(seen).toEqual(['title 2 at -195', 'title 0 at 195']);
  await finger.up();
  await expect.poll(seen).toEqual(['title 2 at 0']);
  await expect.element(page.getByText('3', { exact: true }).first()).toBeVisible();
  expect(handlers.logSwipeEvent).toHaveBeenCalledTimes(1);

  // 30 points are enough to turn a slide. This second swipe adds a page but no further swipe
  // event.
  await swipe(-30);
  await expect.poll(seen).toEqual(['title 0 at 0']);
  expect(handlers.logSwipeEvent).toHaveBeenCalledTimes(1);
  await expect.poll(pages).toEqual([0, 2, 0]);

  await finger.tap(page.getByRole('button', { name: 'title 0' }).element());
  await expect
    .poll(() => press.mock.calls)
    .toEqual([[expect.objectContaining({ id: 0 }), 0, { id: 1, layout: 'TopCarouselCover', title: 'section' }]]);
});

test('autoplay runs only while the page allows it, and not during a drag', async () => {
  await drawCovers(2);
  await expect.poll(() => plays.size).toBe(1);
  playOn();
  await expect.poll(pages).toEqual([0, 1]);
  playOn();
  await expect.poll(pages).toEqual([0, 1, 0]);
  await expect.poll(seen).toEqual(['title 0 at 0']);

  await drag(-100);
  // The timer is gone while the finger is down, so no tick can turn the slide under it.
  await expect.poll(() => plays.size).toBe(0);
  // Scrolling on or leaving the page stops autoplay during the drag. The drag still turns the slide.
  steer.handleAutoplay('stop');
  await finger.up();
  await expect.poll(pages).toEqual([0, 1, 0, 1]);
  // Lifting the finger must not restart what was stopped during the drag.
  expect(plays.size).toBe(0);
  steer.handleAutoplay('start');
  await expect.poll(() => plays.size).toBe(1);
});

test('ignores only drags that start on the header, wherever they end', async () => {
  await drawCovers(3);
  // Starts at 90 and ends at 190, and is ignored. The next swipe starts at 150, ends at 50 and
  // counts, so the start decides.
  await swipe(-150, 90, 100);
  expect(seen()).toEqual(['title 0 at 0']);
  await swipe(-150, 150, -100);
  await expect.poll(seen).toEqual(['title 1 at 0']);
  await expect.poll(() => plays.size).toBe(1);
});

test('a drag that the system cancels puts the slide back, and autoplay continues', async () => {
  await drawCovers(3);
  await drag(-150);
  await expect.poll(seen).toEqual(['title 0 at -150', 'title 1 at 240']);
  // Sent straight to the browser, as a cancel is not the same as lifting the finger.
  await cdp().send('Input.dispatchTouchEvent', { type: 'touchCancel', touchPoints: [] });
  await expect.poll(seen).toEqual(['title 0 at 0']);
  await expect.poll(() => plays.size).toBe(1);
});

test('logs the first cover only once the user is on its page', async () => {
  await drawCovers(2, false);
  expect(pages()).toEqual([]);
  // Draws again with the tab focused, and only now is page 0 logged.
  await drawCovers(2);
  await expect.poll(pages).toEqual([0]);
});

test('a single cover stays where it is', async () => {
  await drawCovers(1);
  await drag(-150);
  expect(seen()).toEqual(['title 0 at 0']);
  await finger.up();
  // Autoplay was requested in drawCovers, yet one slide gets no timer.
  expect(plays.size).toBe(0);
});

// At 800 the banners lie 420 apart, so the neighbours of 202 are at -218 and 622. At 390 the next
// banner would begin at the window's edge, which seen leaves out.
test.each([
  [390, ['title 0 at 16']],
  [800, ['title 2 at -218', 'title 0 at 202', 'title 1 at 622']],
])('a window of %d points shows the banners %j', async (width, places) => {
  await page.viewport(width, 844);
  render(
    <TopCarouselBanner {...handlers} section={sectionOf('TopCarouselBanner', 3)} updateTopCarouselRef={vi.fn()} onPressBanner={press} />,
    { width },
  );
  await expect.poll(seen).toEqual(places);
});
