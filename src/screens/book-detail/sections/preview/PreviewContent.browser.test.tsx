/*
 * Tests the preview in a column 400 wide, mostly through the height that its root reports on
 * layout. Each test sets the host's answer for the image sizes, renders the Preview wrapper and
 * polls that height or the mocks. The wrapper keeps the preview state outside PreviewContent, so a
 * test can unmount the content and bring it back. Expected heights are written as sums of reader,
 * introduction and margins.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { FeatureFlagProvider, useFeatureFlagState } from '#/context/FeatureFlags';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { PreviewContent } from './PreviewContent';
import { usePreviewState } from './usePreviewState';

const allow = vi.fn<(isVisible: boolean) => void>();
const log = vi.fn<(pressed: unknown) => void>();
const settled = vi.fn();
/**
 * Not reset between tests, so a test has to poll until its own value arrives.
 */
const previewPageRef = { current: -1 };

interface Shown {
  bookId?: string;
  comic?: boolean;
  intro?: string;
  /** Whether the page lies deep below other screens, which unmounts its content. */
  isDeep?: boolean;
}

/**
 * Rendering waits for isFetched because PreviewContent reads the flag once, on mount. The state
 * hook lives here, so it outlasts the content that isDeep removes.
 */
function Preview({ bookId = '20010001', comic = false, intro, isDeep = false }: Shown) {
  const preview = usePreviewState();
  return (
    useFeatureFlagState().isFetched &&
    !isDeep && (
      <PreviewContent
        {...{ bookId, intro, preview, previewPageRef }}
        file={{ comic, webtoon: false }}
        logPreviewButtonEvent={log}
        logPreviewIntroToggleEvent={log}
        setIsContinueOnViewerVisible={allow}
        onIntroLayout={() => {}}
        onLayout={({ nativeEvent }) => (height = nativeEvent.layout.height)}
        onSettled={settled}
      />
    )
  );
}

let height = 0;
/**
 * The top and bottom margins of the content box. The further 16 in the sums below is the space
 * above the reader.
 */
const MARGINS = 16 + 26;

const show = (shown: Shown = {}) =>
  render(
    <div style={{ height: '100%', overflow: 'auto' }}>
      <FeatureFlagProvider>
        <Preview {...shown} />
      </FeatureFlagProvider>
    </div>,
    { width: 400 },
  );

/** The pictures need no addresses, since only their sizes matter. */
const answer = (images: { width: number; height: number }[], id = '20010001') =>
  host.store.answer({ path: `/api/books/${id}/in-app-preview/images` }, { body: { images } });
/**
 * Like answer, but the reply waits until the function that this resolves to is called, which
 * leaves time to look at the loading state.
 */
const hold = (images: { width: number; height: number }[]) =>
  host.store.hold({ path: '/api/books/20010001/in-app-preview/images' }, { body: { images } });

beforeEach(async () => {
  vi.clearAllMocks();
  height = 0;
  await host.store.reset();
  await page.viewport(400, 800);
});

test.each([
  { title: 'fails', reply: { status: 500 } },
  { title: 'has no pictures', reply: { body: { images: [] } } },
])('a preview that $title can be reloaded, starts collapsed and then shows all', async ({ reply }) => {
  // The bad reply counts for one request, so the reload gets the answer set further down. An empty
  // list is treated like a failure.
  await host.store.answer({ path: '/api/books/20010001/in-app-preview/images' }, { ...reply, times: 1 });
  show();
  await expect.element(page.getByText('이미지 로딩 실패')).toBeVisible();
  await expect.poll(() => height).toBe(186 + MARGINS);

  await answer([
    { width: 200, height: 500 },
    { width: 800, height: 4000 },
  ]);
  await page.getByText('새로고침').click();
  await expect.element(page.getByText('더보기')).toBeInTheDocument();
  // At a width of 400 the pictures are 500 / 200 * 400 = 1000 and 4000 / 800 * 400 = 2000 high.
  // Collapsed, 1500 of these 3000 are shown.
  await expect.poll(() => height).toBe(1500 + 16 + MARGINS);
  expect(allow).not.toHaveBeenCalledWith(true);

  await page.getByText('더보기').click();
  await expect.poll(() => height).toBe(3000 + 16 + MARGINS);
  expect(log.mock.calls).toEqual([[{ button: 'read_more' }]]);
  expect(allow).toHaveBeenLastCalledWith(true);
});

test('content below a collapsed preview does not move when the pictures load', async () => {
  const release = await hold([{ width: 400, height: 4000 }]);
  // A set keeps each distinct height once, so a single entry at the end means that no sample
  // differed.
  const heights = new Set<number>();
  show({ intro: '하나 둘 '.repeat(80) });
  await expect.poll(() => height).toBeGreaterThan(1500);
  heights.add(height);
  await release();
  while (!document.body.innerText.includes('더보기')) {
    heights.add(height);
    await pause(20);
  }
  await pause(100);
  // 98 is the closed introduction: three lines of 22 and a padding of 16 above and below.
  expect([...heights.add(height)]).toEqual([1500 + 98 + 16 + MARGINS]);
});

test('a preview that the user has opened returns as high as it was after other screens, and moves nothing', async () => {
  await answer([{ width: 400, height: 4000 }]);
  const intro = '하나 둘 '.repeat(80);
  show({ intro });
  await page.getByText('더보기').click();
  await page.getByText('하나 둘').first().click();
  // Everything is open here: 4000 for the picture, ten lines of text with their padding, the space
  // above the reader and the margins, 4310 in all.
  const opened = 4000 + 10 * 22 + 2 * 16 + 16 + MARGINS;
  await expect.poll(() => height).toBe(opened);
  settled.mockClear();
  show({ intro, isDeep: true });
  // Cleared so that the poll below waits for the layout of the new mount. The first height
  // reported must already be the full one.
  height = 0;
  show({ intro });
  await expect.poll(() => height).not.toBe(0);
  expect(height).toBe(opened);
  expect(settled).not.toHaveBeenCalled();
});

test('a preview no higher than a collapsed one has no button to show more', async () => {
  // 1500 is exactly the collapsed height, and the button needs more than that.
  await answer([{ width: 400, height: 1500 }]);
  show();
  await expect.poll(() => allow.mock.lastCall).toEqual([true]);
  expect(document.body.innerText).not.toContain('더보기');
});

test('a late response for the previous book is ignored', async () => {
  const release = await hold([{ width: 400, height: 100 }]);
  await answer([{ width: 400, height: 700 }], '20030001');
  show();
  await expectHeld();
  show({ bookId: '20030001' });
  await expect.poll(() => height).toBe(700 + 16 + MARGINS);
  // The old answer arrives after the new book has settled. If it were used, the reader would
  // shrink from 700 to 100.
  await release();
  await pause(600);
  expect(height).toBe(700 + 16 + MARGINS);
});

// The reader reports the second picture as page 1. A comic that is no webtoon adds one for the
// viewer, other books keep the number.
test.each([
  [true, 2],
  [false, 1],
])('the number of the visible page is kept for the viewer (comic: %s)', async (comic, told) => {
  await answer([
    { width: 400, height: 300 },
    { width: 400, height: 900 },
  ]);
  show({ comic });
  await expect.poll(() => previewPageRef.current).toBe(told);
});

test('a long introduction unfolds, up to ten lines', async () => {
  await answer([{ width: 400, height: 900 }]);
  // The entity and the bold tag check that the text is parsed: the page must show a plain
  // ampersand.
  show({ intro: '하나&amp;둘 <b>셋</b> '.repeat(80) });
  const text = page.getByText('하나&둘').first();
  const lines = () => Math.round(text.element().parentElement!.getBoundingClientRect().height / 22);
  await expect.poll(lines).toBe(3);
  await text.click();
  await expect.poll(lines).toBe(10);
  await text.click();
  await expect.poll(lines).toBe(3);
  expect(log.mock.calls).toEqual([[true], [false]]);
});
