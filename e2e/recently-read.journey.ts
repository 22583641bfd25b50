/*
 * Follows the recently read list of the library through reading, renting, buying, editing and a
 * change of user. Rows are mostly found by title and pressed at their progress area; the tests
 * then look at the reader, the sheets, the calls to the native library module and the requests to
 * the store. Several tests hold back or fail a response to force a certain order of events: the
 * hold is set before the action that sends the request, and released once the competing action is
 * done. The counts expected below rest on the users' lists: 'returning' starts with 11 books and
 * 'newcomer' with 3.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  back,
  closeReader,
  expectBookPage,
  expectHeld,
  holdStore,
  nativeCalls,
  nextAnswer,
  openApp,
  openLink,
  openTab,
  outlastHaste,
  pressAgain,
  pressBookRow,
  pressInCheckout,
  reader,
  storeRequests,
  waitInVain,
  webPage,
} from './phone';

/** The library opens on the recently read books. */
async function openRecentlyRead(page: Page, user: string) {
  await openApp(page, { user });
  await openTab(page, '내 서재');
  // The list counts as loaded once its first row shows its progress. The helper is declared
  // further down, which works because this body runs only when a test calls it.
  await expect(progressOf(page, 0)).toBeVisible({ timeout: 20_000 });
}

const progressOf = (page: Page, line: number) => page.getByTestId('readProgress').nth(line);
/**
 * Lists the first argument of each call, downloads before direct openings. With several books the
 * result therefore doesn't show the order of the presses.
 */
const openedBooks = async (page: Page) =>
  (await nativeCalls(page, 'RNLibraryManager', 'downloadBook'))
    .concat(await nativeCalls(page, 'RNLibraryManager', 'tryOpenBook'))
    .map(([id]) => id);

test('a user rents a book again from the library after its rental has expired, and continues reading', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const line = page.getByTestId('libraryLine').filter({ hasText: '여름의 발음' });
  await expect(line).toContainText('대여 만료');
  await line.getByTestId('readProgress').click();
  await pressInCheckout(page, '결제하기');
  await expect(reader(page)).toBeVisible();
  await closeReader(page);

  // The book's row is updated without reloading the list.
  await expect(line).toContainText('남음');
  await expect(line).toContainText('방금 전');
  await line.getByTestId('readProgress').click();
  await expect(reader(page)).toBeVisible();
  // The second press has to open the book under the rental just paid for, so there is still a
  // single payment.
  expect(await storeRequests(page, '/inapp/checkout/pay')).toHaveLength(1);
});

test('a book bought on its own page is shown as owned in the recently read list', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  // Pressing the title leads to the book's page, while the progress area of the same row leads to
  // reading.
  await page.getByText('여름의 발음').click();
  await expectBookPage(page);
  await page.getByTestId('purchaseBar').getByText('소장', { exact: true }).click();
  await pressInCheckout(page, '결제하기');
  // The bar changes once the purchase is complete. Going back earlier could show the list before
  // the book is owned.
  await expect(page.getByTestId('purchaseBar').getByText('바로 보기')).toBeVisible();
  await back(page);
  await expect(page.getByTestId('libraryLine').filter({ hasText: '여름의 발음' })).toContainText('소장');
});

test('a book read from its own page moves to the top of the recently read list', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const first = page.getByTestId('libraryLine').first();
  // Another book must be on top at first, or the check at the end would prove nothing. The locator
  // stands for the first row, whichever book that is at the moment.
  await expect(first).toContainText('온실의 고백');
  await page.getByText('만두 가게 삼대').click();
  await expectBookPage(page);
  await pressBookRow(page, '4권');
  await closeReader(page);
  await back(page);
  await expect(first).toContainText('만두 가게 삼대');
  await expect(first).toContainText('4권');
});

test('the library offers the next volume instead of an expired one, and opens it if the user owns it', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const line = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' });
  await line.getByTestId('readProgress').click();
  await page.getByText('다음편', { exact: true }).click();
  await expect(reader(page)).toBeVisible();
  // Compares the whole list, so the test also fails if the expired volume was downloaded or opened
  // along with the next one.
  expect(await openedBooks(page)).toEqual(['20100004']);
  await closeReader(page);
  await expect(line).toContainText('4권');
});

test("pressing a recently read series shows an error when its episodes can't be loaded", async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  await page.evaluate(() => window.host.store.answer({ path: '/v1/books/serials/current' }, { status: 500, times: 1 }));
  const progress = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' }).getByTestId('readProgress');
  await progress.click();
  await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  // The failure was set for one request, so the episodes load this time and the sheet appears.
  await pressAgain(progress);
  await expect(page.getByText('다음편', { exact: true })).toBeVisible();
});

test('pressing a recently read book opens nothing once the user has left the list or pressed another book', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const press = (title: string) => page.getByTestId('libraryLine').filter({ hasText: title }).getByTestId('readProgress').click();
  await press('712호의 목격자');
  await expect(page.getByText('성인 재인증 안내')).toBeVisible();
  await page.getByText('취소', { exact: true }).click();
  await expect(page.getByText('성인 재인증 안내')).toHaveCount(0);

  // The user leaves the tab before the store responds.
  let release = await holdStore(page, { service: 'graphql', path: 'Ownerships' });
  // Starts listening before the release. Afterwards the response might already have passed, and
  // the test would wait for one that never comes.
  const answered = nextAnswer(page, 'query Ownerships');
  await press('숨은 방');
  await expectHeld(page);
  await page.getByTestId('library-tab-1').click();
  await release();
  await answered;
  // Gives a wrongly opened book time to show up. The check for an empty list would otherwise pass
  // right after the response.
  await waitInVain(page);
  await page.getByTestId('library-tab-0').click();
  expect(await openedBooks(page)).toEqual([]);

  // Only the last of two presses counts.
  release = await holdStore(page, { service: 'graphql', path: 'Ownerships' });
  // This hold has no limit of one request, so the ownership queries of both presses can wait and
  // are released together.
  await press('숨은 방');
  await press('온실의 고백');
  await release();
  await expect(reader(page)).toBeVisible();
  await closeReader(page);
  expect(await openedBooks(page)).toEqual(['20040002']);
  // Checkouts are shown in an iframe, so none may have opened for the first book either.
  await expect(page.locator('iframe')).toHaveCount(0);

  // The last press counts even while the first book's episodes are loading.
  release = await holdStore(page, { path: '/v1/books/serials/current' });
  const told = page.waitForResponse(/serials\/current/);
  await press('만두 가게 삼대');
  await expectHeld(page);
  // This book needs no episodes, so its reader opens while the request of the series is still
  // held. When that response arrives later, it must not bring up the sheet of the series.
  await press('온실의 고백');
  await expect(reader(page)).toBeVisible();
  await release();
  await told;
  await waitInVain(page);
  await closeReader(page);
  await expect(page.getByText('다음편', { exact: true })).toHaveCount(0);
});

test('the error after a failed press disappears when the recently read list loads again', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const failPress = async () => {
    // Fails the ownership query of the next press once. The reload after it is answered normally,
    // so the error page can go away.
    await page.evaluate(() => window.host.store.answer({ service: 'graphql', path: 'Ownerships' }, { status: 500, times: 1 }));
    await progressOf(page, 0).click();
    await expect(page.getByTestId('networkErrorPage')).toBeVisible();
  };
  await failPress();
  await page.getByText('새로고침').click();
  await expect(progressOf(page, 0)).toBeVisible();

  await failPress();
  // A change of user reloads the list too, here without any press on the error page.
  await page.evaluate(() => window.host.user('newcomer'));
  await expect(page.getByText('3개 작품')).toBeVisible();
});

test('open sheets and checkouts of one user close when another user signs in', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const next = page.getByText('다음편', { exact: true });
  await page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' }).getByTestId('readProgress').click();
  await expect(next).toBeVisible();
  // The user changes from outside, with the sheet still open. The same is done below with the
  // filter sheet and with a checkout, switching between the two users each time.
  await page.evaluate(() => window.host.user('newcomer'));
  await expect(next).toHaveCount(0);

  await page.getByTestId('libraryFilterTab').getByRole('button').first().click();
  // The number of matching books is part of the label, as in '12개 작품 보기', so the pattern leaves it
  // open.
  const apply = page.getByText(/^\d+개 작품 보기$/);
  await expect(apply).toBeVisible();
  await page.evaluate(() => window.host.user('returning'));
  await expect(apply).toHaveCount(0);

  await page.getByTestId('libraryLine').filter({ hasText: '여름의 발음' }).getByTestId('readProgress').click();
  await expect(webPage(page).getByRole('button', { name: '결제하기' })).toBeVisible();
  await page.evaluate(() => window.host.user('newcomer'));
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(page.getByText('3개 작품')).toBeVisible();
});

test('a second tap at the same place presses nothing in the sheet that the first tap has opened', async ({ page }) => {
  // In this low window the sheet opens under the pressed place.
  await page.setViewportSize({ width: 390, height: 748 });
  await openRecentlyRead(page, 'returning');
  const line = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' }).getByTestId('readProgress');
  // The box is measured before the sheet covers the row. A row at x 100 with a width of 40 gives
  // 120 as the horizontal place of the tap.
  const { x, y, width, height } = (await line.boundingBox())!;
  const place = [x + width / 2, y + height / 2] as const;
  // Taps a point instead of an element, so whatever lies there receives it, as under a finger. A
  // click on the row's locator would wait until nothing covers the row.
  const tap = () => page.touchscreen.tap(...place);
  const release = await holdStore(page, { path: '/v1/books/serials/current' });
  await tap();
  await expectHeld(page);
  await outlastHaste(page);
  // The clock stops, so that the sheet counts as just opened on a busy machine too.
  await page.evaluate(() => {
    // The value is read once and then returned by every later call, so a time span measured with
    // performance.now() from here on is 0.
    const now = performance.now();
    performance.now = () => now;
  });
  await release();
  // An impatient user presses again just as the sheet has opened.
  await expect(page.getByText('다음편', { exact: true })).toBeVisible();
  // Finds the innermost element at the place and climbs to the button around it. The result is
  // undefined while no button is there, and polling goes on until the sheet has moved its own
  // button under the place.
  const underFinger = () => page.evaluate(([x, y]) => document.elementFromPoint(x, y)?.closest('[role=button]')?.textContent, place);
  await expect.poll(underFinger).toBe('보던편');
  await tap();
  await waitInVain(page);
  await expect(page.getByText('다음편', { exact: true })).toBeVisible();
  expect(await openedBooks(page)).toEqual([]);
  await expect(page.locator('iframe')).toHaveCount(0);
});

const openEdit = (page: Page) => page.getByRole('button', { name: '편집', exact: true }).click();
/**
 * A click toggles the box. After '전체 선택' the same helper therefore takes a book out of the
 * selection.
 */
const tick = (page: Page, title: string) => page.getByRole('checkbox').filter({ hasText: title }).click();

async function remove(page: Page) {
  await page.getByText('삭제', { exact: true }).last().click();
  // Both presses take the last element with the same text. Waiting for the question in between
  // makes sure that the second one meets the button of the dialog and not the one that opened it.
  await expect(page.getByText(/^선택한 \d+개 항목을 삭제하시겠습니까\?$/)).toBeVisible();
  await page.getByText('삭제', { exact: true }).last().click();
}

test('books removed from the recently read list are gone, and the others stay', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  await openEdit(page);
  await tick(page, '온실의 고백');
  await tick(page, '숨은 방');
  await page.evaluate(() => window.host.store.answer({ service: 'graphql', path: 'RemoveRecentReads' }, { status: 500, times: 1 }));
  await remove(page);
  // After the failure both books are still selected, so the removal can be repeated without
  // ticking them again.
  await expect(page.getByText('전체 선택 (2)')).toBeVisible();
  await outlastHaste(page);
  await remove(page);
  await expect(page.getByText('최근 본 작품에서 삭제했습니다.')).toBeVisible();
  // Two of the 11 books are gone, which leaves 9.
  await expect(page.getByText('9개 작품')).toBeVisible();
  await expect(page.getByText('숨은 방')).toHaveCount(0);

  // The list is reloaded even if the response has no message.
  const loads = async () =>
    (await page.evaluate(() => window.host.store.requests())).filter(({ body }) => JSON.stringify(body ?? '').includes('query RecentRead('))
      .length;
  // The bracket at the end of the searched text matters: without it, 'query
  // RecentReadRecordByBookId' would be counted as well. Requests without a body are searched as an
  // empty string.
  const loadsBefore = await loads();
  await page.evaluate(() => {
    const body = { data: { removeRecentReads: { message: null, status: 'SUCCESS' } } };
    return window.host.store.answer({ service: 'graphql', path: 'RemoveRecentReads' }, { body, times: 1 });
  });
  await openEdit(page);
  await tick(page, '이끼를 읽는 밤');
  await remove(page);
  await expect.poll(loads).toBe(loadsBefore + 1);
});

test('a user removes all recently read books but one, and then the last one', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  await openEdit(page);
  await page.getByText('전체 선택').click();
  // All books are selected at this point, so this click excludes the one to keep.
  await tick(page, '만두 가게 삼대');
  await remove(page);
  await expect(page.getByText('1개 작품', { exact: true })).toBeVisible();
  // Given a list of patterns, the check demands exactly as many rows as patterns, here a single
  // one.
  await expect(page.getByTestId('libraryLine')).toHaveText([/만두 가게 삼대/]);

  await openEdit(page);
  await tick(page, '만두 가게 삼대');
  await remove(page);
  await expect(page.getByText('최근 본 작품이 없습니다.')).toBeVisible();
});

test('a series read just before stays in the list when the user removes all books but this one', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const series = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' });
  await series.getByTestId('readProgress').click();
  await page.getByText('다음편', { exact: true }).click();
  await expect(reader(page)).toBeVisible();
  // The new reading record arrives only while the list is edited.
  const release = await holdStore(page, { service: 'graphql', path: 'RecentReadRecordByBookId' });
  // Closing the reader sends this query, so the wait is set up before. Requests without post data
  // give undefined here, which counts as no match.
  const renewed = page.waitForResponse(response => response.request().postData()?.includes('query RecentReadRecordByBookId') ?? false);
  await closeReader(page);
  await openEdit(page);
  await page.getByText('전체 선택').click();
  await tick(page, '만두 가게 삼대');
  // The row moves on to the volume just read after the selection was made. The series must stay
  // unselected all the same, or the removal would take it too.
  await release();
  await renewed;
  await remove(page);
  await expect(page.getByText('1개 작품', { exact: true })).toBeVisible();
  await expect(series).toBeVisible();
});

test('removing all listed books keeps a recently read book that the list has failed to load', async ({ page }) => {
  await openRecentlyRead(page, 'newcomer');
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.webtoon}`);
  await expectBookPage(page);
  await pressBookRow(page, '1화');
  await closeReader(page);
  // The request is held first and answered with the error on release, so the list is known to have
  // asked for its books before the load fails.
  const fail = await holdStore(page, { service: 'graphql', path: 'RecentRead' }, { status: 500, times: 1 });
  await back(page);
  await expectHeld(page);
  await fail();
  // The failed load leaves the old list of 3 books, without the webtoon read a moment ago.
  await expect(page.getByText('3개 작품')).toBeVisible();
  await openEdit(page);
  // The checkbox at index 0 belongs to no book, so the three rows have the indexes 1 to 3.
  for (const row of [1, 2, 3]) await page.getByRole('checkbox').nth(row).click();
  await expect(page.getByText('선택 해제 (3)')).toBeVisible();
  await remove(page);
  // The user has 4 recently read books by now, of which 3 were listed and removed. The one left is
  // the webtoon, which the list never showed.
  await expect(page.getByText('1개 작품', { exact: true })).toBeVisible();
});

const RECORD = { service: 'graphql', path: 'RecentReadRecordByBookId' } as const;

/** Reads the next episode of a series, whose new reading record fails to load. */
async function readOnUnnoticed(page: Page) {
  await openRecentlyRead(page, 'returning');
  const series = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' });
  await series.getByTestId('readProgress').click();
  await page.getByText('다음편', { exact: true }).click();
  await expect(reader(page)).toBeVisible();
  // Set while the reader is open, because closing it is what asks for the new record.
  const fail = await holdStore(page, RECORD, { status: 500, times: 1 });
  await closeReader(page);
  await expectHeld(page);
  const failed = nextAnswer(page, 'query RecentReadRecordByBookId');
  await fail();
  await failed;
  // The fourth volume has been read, but the row still shows the third. The tests that use this
  // helper start from this outdated row.
  await expect(series).toContainText('3권');
  return series;
}

test('a series whose reading record failed to load is updated when the user comes back to the list', async ({ page }) => {
  const series = await readOnUnnoticed(page);
  await openEdit(page);
  await expect(page.getByText('전체 선택')).toBeVisible();
  // Going back ends the editing and returns to the list, where the record is asked for again. The
  // one failure is used up, so it loads.
  await back(page);
  await expect(series).toContainText('4권');
});

for (const [name, reply] of [
  ['fails', { status: 500 }],
  ['has no record', { body: { data: { recentReadRecordByBookId: null } } }],
] as const) {
  test(`no book is removed if the store ${name} for the series that the user keeps`, async ({ page }) => {
    const series = await readOnUnnoticed(page);
    await openEdit(page);
    await page.getByText('전체 선택').click();
    await tick(page, '만두 가게 삼대');
    // The removal needs the current record of the series to keep. This reply spoils that query
    // once, either with an error or with an empty record.
    await page.evaluate(([match, reply]) => window.host.store.answer(match, { ...reply, times: 1 }), [RECORD, reply] as const);
    await remove(page);
    await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
    // Of 11 books all but the kept one are still selected, which makes 10. The second attempt
    // below gets the proper record and goes through.
    await expect(page.getByText('전체 선택 (10)')).toBeVisible();
    await outlastHaste(page);
    await remove(page);
    await expect(page.getByText('1개 작품', { exact: true })).toBeVisible();
    await expect(series).toContainText('4권');
  });
}

test('a series whose reading record failed to load can still be removed', async ({ page }) => {
  const series = await readOnUnnoticed(page);
  await openEdit(page);
  await tick(page, '만두 가게 삼대');
  await remove(page);
  // The series itself is selected here, and its outdated record must not stop the removal: 11
  // books become 10.
  await expect(page.getByText('10개 작품')).toBeVisible();
  await expect(series).toHaveCount(0);
});

test('removing selected books checks once for newly read ones, and continues if that check fails', async ({ page }) => {
  await openRecentlyRead(page, 'reader');
  await openEdit(page);
  for (const row of [1, 2, 3, 4]) await page.getByRole('checkbox').nth(row).click();
  // Forgets the requests made while the list was loading, so the first operations recorded below
  // belong to the removal.
  await page.evaluate(() => window.host.store.clearRequests());
  await page.evaluate(() => window.host.store.answer({ service: 'graphql', path: 'RecentRead' }, { status: 500, times: 1 }));
  await remove(page);
  await expect(page.getByText('최근 본 작품에서 삭제했습니다.')).toBeVisible();
  const operations = (await storeRequests(page, '/graphql')).map(({ body }) => (body as { operationName: string }).operationName);
  // The failed check is followed directly by the removal, so it is neither repeated nor taken as a
  // reason to stop.
  expect(operations.slice(0, 2)).toEqual(['RecentRead', 'RemoveRecentReads']);
});

test('a removal that still waits for the store removes nothing once another user has signed in', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  await openEdit(page);
  await page.getByText('전체 선택').click();
  await tick(page, '만두 가게 삼대');
  const release = await holdStore(page, RECORD);
  await remove(page);
  await expectHeld(page);
  // Screens switch to the next user in an idle callback. Without idle callbacks the response arrives first.
  await page.evaluate(() => {
    // Returns a handle as the real function does, but never runs the callback.
    window.requestIdleCallback = () => 0;
    return window.host.user('newcomer');
  });
  const answered = nextAnswer(page, 'query RecentReadRecordByBookId');
  await release();
  await answered;
  await waitInVain(page);
  // Searches all recorded requests for the mutation, after the held response has arrived and had
  // time to take effect.
  expect(JSON.stringify(await storeRequests(page, '/graphql'))).not.toContain('mutation RemoveRecentReads');
  expect(await page.getByRole('alert').count()).toBe(0);
});
