/*
 * Checks where things stand on a book's page: the scroll position, the fixed tabs, the preview,
 * the status bar and the heart. Most of the tests shape the store's answers first, by delaying,
 * failing or holding them, and open the page by a link afterwards, so that the page meets those
 * answers while loading. Positions are read from the browser and compared before and after an
 * answer arrives. One test also installs a watcher inside the page, which samples the buttons in
 * every frame while the answers come in.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  answerPhone,
  back,
  bookPage,
  bookRow,
  events,
  expectBookPage,
  expectHeld,
  holdStore,
  nativeCalls,
  nextAnswer,
  openApp,
  openBook,
  openLink,
  pressAgain,
  reader,
  storeRequests,
} from './phone';

const offset = (page: Page) => bookPage(page).evaluate(({ scrollTop }) => scrollTop);
/**
 * Pages of several books can lie on top of each other, and the last tab bar in the document
 * belongs to the one opened last.
 */
const fixedTab = (page: Page, name: string) => page.getByTestId('fixedAnchorTab').last().getByRole('tab', { name });

test('a book with a preview opens on it, and each tab scrolls to its part of the page', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.previewOnPage, { user: 'newcomer' });
  await expect(fixedTab(page, '미리보기')).toHaveAttribute('aria-selected', 'true');
  const start = await offset(page);
  // An offset above zero shows that the page has scrolled down to the preview instead of starting
  // at its top.
  expect(start).toBeGreaterThan(0);

  const parts = { 회차: '선택 구매', 정보: '작품 소개', 리뷰: '리뷰' };
  // The lower edge of the tab bar is the line that each part must land under. With an edge at 100,
  // a heading has to end up between 100 and 150.
  const bottom = await fixedTab(page, '회차').evaluate(tab => tab.getBoundingClientRect().bottom);
  for (const [tab, text] of Object.entries(parts)) {
    await fixedTab(page, tab).click();
    await expect(fixedTab(page, tab)).toHaveAttribute('aria-selected', 'true');
    const distance = async () => (await bookPage(page).getByText(text, { exact: true }).last().boundingBox())!.y - bottom;
    // The poll also ends for a negative distance, so the check after it is needed to catch a
    // heading that went too far and is covered by the tabs.
    await expect.poll(distance).toBeLessThan(50);
    expect(await distance()).toBeGreaterThan(0);
  }
  const seen = async () => (await events(page)).flatMap(([name, { type }]) => (name === 'contents_page_view_section' ? [type] : []));
  // Only the first two sections are compared, because further views may be recorded after them.
  await expect.poll(async () => (await seen()).slice(0, 2)).toEqual(['book_introduction', 'review']);
});

test('the viewer continues where the user has stopped in the preview', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.previewOnPage, { user: 'newcomer' });
  await bookPage(page).getByText('더보기', { exact: true }).first().click();
  const banner = page.getByText('뷰어에서 이어보기');
  await expect(banner).toBeVisible();
  await bookPage(page).hover();
  await page.mouse.wheel(0, 2700);
  // Waits until the wheel has taken effect, since the place reached in the preview decides where
  // the viewer opens.
  await expect.poll(() => offset(page)).toBeGreaterThan(2700);
  await banner.click();
  await expect(reader(page).getByRole('slider', { name: '쪽' })).not.toHaveValue('1');
});

test('a user with rented episodes sees no preview, neither when the episodes fail to load nor on the next visit', async ({ page }) => {
  const expectNoPreview = async () => {
    // The episode tab has to be there first, because a missing preview tab would also be reported
    // before any tab is drawn.
    await expect(bookPage(page).getByRole('tab', { name: '회차' })).toBeAttached();
    await expect(bookPage(page).getByRole('tab', { name: '미리보기' })).toHaveCount(0);
  };
  await openApp(page, { user: 'reader' });
  // With `times: 1` only the first request fails, so the second visit below gets its episodes.
  await page.evaluate(() => window.host.store.answer({ path: '/v1/products' }, { status: 500, times: 1 }));
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.previewOnPage}`);
  await expectBookPage(page);
  await expect(bookPage(page).getByRole('button', { name: '새로고침' })).toBeVisible();
  await expectNoPreview();
  await back(page);
  // The first page must be gone before the link is opened again, so that the second visit starts
  // with a page of its own.
  await expect(page.getByTestId('bookPageList')).toHaveCount(0);

  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.previewOnPage}`);
  // A rented row proves that the episodes have loaded, which makes the absence of the preview
  // meaningful this time.
  await expect(bookRow(page, '29화')).toContainText('대여중');
  await expectNoPreview();
});

// Runs the same test once for each flag value. The key, such as `earlier`, appears only in the
// test's name.
for (const [layout, flag] of Object.entries({ earlier: 'CONTROL', newer: 'A' })) {
  test(`a set without volumes shows the rest of its page, in the ${layout} layout`, async ({ page }) => {
    const flags = { success: true, data: [{ flag_key: 'app-contents-home-preview', flag_value: flag }] };
    // The route has to be in place before the app opens, or the app could read its flags from the
    // store instead.
    await page.route('**/v2/feature-flag', route => route.fulfill({ json: flags }));
    await openApp(page, { user: 'reader' });
    const body = { success: true, data: { setItemBooks: [] } };
    // The store's answer is an empty list of volumes, kept back until `release`. This separates
    // what the page shows while waiting from what it shows afterwards.
    const release = await holdStore(page, { path: `/v1/books/sets/${EXAMPLE_BOOKS.set}` }, { body });
    await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.set}`);
    await expectHeld(page);
    await expect(page.getByTestId('purchaseBar')).toBeVisible();
    const introduction = bookPage(page).getByText('작품 소개', { exact: true });
    // While the volumes are still unknown the purchase bar is already up, but the introduction is
    // held back.
    await expect(introduction).toHaveCount(0);

    await release();
    await expectBookPage(page);
    await expect(introduction).toBeAttached();
    // An empty set is not an error, so the page shows neither the heading of the volumes nor a
    // refresh button.
    await expect(bookPage(page).getByText(/^(세트 구성|새로고침)$/)).toHaveCount(0);
    await expect(bookPage(page)).toHaveCSS('overflow-y', 'auto');
  });
}

/** Records in the page which buttons and tabs are replaced. */
function watchPresses() {
  const seen = new Map<string, string>();
  const watched = { changes: [] as string[], lastChange: performance.now(), seen };
  // Names the button or tab at a point by its label and text, cut to 40 characters to keep a
  // failure readable. A point without one gives no name, which the caller stores as an empty
  // string.
  const nameAt = (x: number, y: number) => {
    const button = document.elementFromPoint(x, y)?.closest('[role="button"], [role="tab"]');
    return button && `${button.getAttribute('aria-label') ?? ''}${button.textContent}`.slice(0, 40);
  };
  const look = () => {
    const list = [...document.querySelectorAll('[data-testid="bookPageList"]')].at(-1);
    // The page slides in until its right edge meets the window's.
    const isInPlace = list?.getBoundingClientRect().right === innerWidth;
    // Samples a grid with steps of 24 pixels, so a window 390 wide gives 16 columns, from 8 to
    // 368. Nothing is sampled until the page is in place, because the slide itself would look like
    // buttons moving.
    for (let y = 8; isInPlace && y < innerHeight; y += 24) {
      for (let x = 8; x < innerWidth; x += 24) {
        const [place, before, now] = [`${x},${y}`, seen.get(`${x},${y}`), nameAt(x, y) ?? ''];
        if (before === now) continue;
        // Only a place that already had a button counts as changed. A button that appears on a
        // blank place is fine, but it still restarts the quiet time.
        if (before) watched.changes.push(`${place}: ${before} -> ${now}`);
        watched.lastChange = performance.now();
        seen.set(place, now);
      }
    }
    // Looks again in the next frame, so that a button that is replaced only briefly is noticed
    // too.
    requestAnimationFrame(look);
  };
  look();
  // Shares the live object with the test, which reads its current values through `window` later.
  Object.assign(window, { watched });
}

for (const [name, user, id] of [
  ['a series that is being read', 'reader', EXAMPLE_BOOKS.webtoon],
  ['a preview', 'newcomer', EXAMPLE_BOOKS.previewOnPage],
  ['a set', 'reader', EXAMPLE_BOOKS.set],
  ['a book without introduction', '', EXAMPLE_BOOKS.withoutIntroduction],
] as const) {
  test(`no button moves or changes while a book's page loads slowly: ${name}`, async ({ page }) => {
    await openApp(page, user ? { user } : {});
    // The delays differ so that the parts of the page arrive one after another: the reviews after
    // 900 ms, the cart and the preview images after 1200 ms.
    const late = { '/v1/reviews': 900, [`/v2/cart/${id}`]: 1200, [`/api/books/${id}/in-app-preview/images`]: 1200 };
    for (const [path, delay] of Object.entries(late)) {
      // `evaluate` hands over a single argument, so the path and the delay travel as a pair.
      await page.evaluate(([path, delay]) => window.host.store.answer({ path }, { delay }), [path, delay] as const);
    }
    // The watcher starts before the link is opened, so it sees the page from its first frame in
    // place.
    await page.evaluate(watchPresses);
    await openLink(page, `quvo://ContentsHome/${id}`);
    await expectBookPage(page);
    const watched = () =>
      page.evaluate(() => {
        const { changes, lastChange, seen } = (
          window as unknown as { watched: { changes: string[]; lastChange: number; seen: Map<string, string> } }
        ).watched;
        // A quiet time of 2500 ms is longer than the longest delay of 1200 ms, so the end of the
        // wait doesn't fall between two late answers.
        return { changes, isQuiet: performance.now() - lastChange > 2500, places: seen.size };
      });
    await expect.poll(async () => (await watched()).isQuiet).toBe(true);
    const { changes, places } = await watched();
    // Without this check, a watcher that never saw the page would report no changes and pass.
    expect(places).toBeGreaterThan(100);
    expect(changes).toEqual([]);
  });
}

test('a preview that fails to load late does not move the episodes below it', async ({ page }) => {
  await openApp(page, { user: 'newcomer' });
  const path = `/api/books/${EXAMPLE_BOOKS.previewOnPage}/in-app-preview/images`;
  const release = await holdStore(page, { path }, { status: 500 });
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.previewOnPage}`);
  await expectBookPage(page);
  await expect(bookPage(page)).toHaveCSS('overflow-y', 'auto');
  const toolbar = bookPage(page).getByText('선택 구매', { exact: true });
  const place = async () => Math.round((await toolbar.boundingBox())!.y);
  // Brings the toolbar to 400 pixels from the top: from 1000 it scrolls by 600. The scroll is
  // instant, so no animation is running when the preview fails.
  await bookPage(page).evaluate((list, distance) => list.scrollBy({ top: distance, behavior: 'instant' }), (await place()) - 400);
  await expect.poll(place).toBe(400);
  await release();
  await expect(bookPage(page).getByText('이미지 로딩 실패')).toBeAttached();
  // Read once, without polling, because a toolbar that jumps and returns later must not pass.
  expect(await place()).toBe(400);
});

test('a book without introduction scrolls, keeps its place below other books, and starts at the top when the phone turns', async ({
  page,
}) => {
  await openBook(page, EXAMPLE_BOOKS.withoutIntroduction);
  await expect(bookPage(page)).toHaveCSS('overflow-y', 'auto');
  await expect(fixedTab(page, '정보')).toHaveCount(0);
  // The style set last is the one in effect, so only the last call counts.
  const clock = async () => (await nativeCalls(page, 'RNScreenManager', 'setStatusBarStyle')).at(-1)?.[0];
  await expect.poll(clock).toBe('light');
  await bookPage(page).evaluate(element => {
    element.scrollTop = 900;
  });
  await expect.poll(clock).toBe('dark');

  // `first` is the book opened at the start, at the bottom of the stack. It is emptied once two
  // pages lie on top of it and filled again when one of them closes.
  const first = page.getByTestId('bookPageList').first();
  for (const id of [EXAMPLE_BOOKS.eBook, EXAMPLE_BOOKS.set]) {
    const open = await page.getByTestId('bookPageList').count();
    await openLink(page, `quvo://ContentsHome/${id}`);
    await expect(page.getByTestId('bookPageList')).toHaveCount(open + 1);
  }
  await expect(first).toHaveText('');
  await back(page);
  await expect(first).toContainText('리뷰');
  await back(page);
  await expect(page.getByTestId('bookPageList')).toHaveCount(1);
  // The page was emptied in between, so the offset of 900 must have been restored.
  await expect.poll(() => offset(page)).toBe(900);

  await page.setViewportSize({ width: 900, height: 700 });
  await expect(page.getByTestId('bookPageHeaderList')).toBeVisible();
  // The wide window gets another layout with a separate header list, where the old offset is not
  // kept.
  await expect.poll(() => offset(page)).toBe(0);
});

test('the heart shows whether the user follows a title, after a login, a press and a failed request', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.eBook);
  const heart = page.getByRole('button', { name: '관심 작품' });
  await heart.click();
  // Starts listening before the login is confirmed, since the answer could otherwise come before
  // anyone waits for it.
  const told = nextAnswer(page, 'query UserInterestBookByBook');
  await answerPhone(page, '로그인', /첫눈/);
  // After the login the heart first shows whether this user follows the title.
  await told;
  // The press that led to the login is not carried out afterwards, so the title is still not
  // followed.
  await expect(heart).toHaveAttribute('aria-selected', 'false');

  await pressAgain(heart);
  await expect(heart).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('관심 작품으로 등록되었습니다.')).toBeVisible();

  const release = await holdStore(page, { service: 'graphql' }, { status: 500 });
  // GraphQL requests share one path, so the removal is recognised by the text of its body.
  const asked = async () =>
    (await storeRequests(page, '/graphql')).filter(({ body }) => JSON.stringify(body).includes('removeUserInterestBook')).length;
  await pressAgain(heart);
  await pressAgain(heart);
  await release();
  await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  await expect(heart).toHaveAttribute('aria-selected', 'true');
  // The second press fell while the first request was held, and it sent no request of its own.
  expect(await asked()).toBe(1);

  await back(page);
  await expect(page.getByTestId('bookPageList')).toHaveCount(0);
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.eBook}`);
  await expectBookPage(page);
  // The new page starts with an unselected heart. After the reset, returning from the comments
  // screen is enough to show the real state, without opening the book again.
  await expect(heart).toHaveAttribute('aria-selected', 'false');
  await page.evaluate(() => window.host.store.reset());
  await openLink(page, `quvo://SerialBookComments/${EXAMPLE_BOOKS.eBook}`);
  await expect(page.getByText('전체 댓글')).toBeVisible();
  await back(page);
  await expect(heart).toHaveAttribute('aria-selected', 'true');
});
