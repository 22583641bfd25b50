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

/** The recently read books, which the library opens on. */
async function openRecentlyRead(page: Page, user: string) {
  await openApp(page, { user });
  await openTab(page, '내 서재');
  await expect(progressOf(page, 0)).toBeVisible({ timeout: 20_000 });
}

const progressOf = (page: Page, line: number) => page.getByTestId('readProgress').nth(line);
const openedBooks = async (page: Page) =>
  (await nativeCalls(page, 'RNLibraryManager', 'downloadBook'))
    .concat(await nativeCalls(page, 'RNLibraryManager', 'tryOpenBook'))
    .map(([id]) => id);

test('a rental that has run out is rented again from the library, read, and gone on with', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const line = page.getByTestId('libraryLine').filter({ hasText: '여름의 발음' });
  await expect(line).toContainText('대여 만료');
  await line.getByTestId('readProgress').click();
  await pressInCheckout(page, '결제하기');
  await expect(reader(page)).toBeVisible();
  await closeReader(page);

  // The line tells of it in its place, without a reload.
  await expect(line).toContainText('남음');
  await expect(line).toContainText('방금 전');
  await line.getByTestId('readProgress').click();
  await expect(reader(page)).toBeVisible();
  expect(await storeRequests(page, '/inapp/checkout/pay')).toHaveLength(1);
});

test('what is bought on its page is owned in the list behind it', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  await page.getByText('여름의 발음').click();
  await expectBookPage(page);
  await page.getByTestId('purchaseBar').getByText('소장', { exact: true }).click();
  await pressInCheckout(page, '결제하기');
  await expect(page.getByTestId('purchaseBar').getByText('바로 보기')).toBeVisible();
  await back(page);
  await expect(page.getByTestId('libraryLine').filter({ hasText: '여름의 발음' })).toContainText('소장');
});

test('what is read elsewhere comes first when the list is shown again', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const first = page.getByTestId('libraryLine').first();
  await expect(first).toContainText('온실의 고백');
  await page.getByText('만두 가게 삼대').click();
  await expectBookPage(page);
  await pressBookRow(page, '4권');
  await closeReader(page);
  await back(page);
  await expect(first).toContainText('만두 가게 삼대');
  await expect(first).toContainText('4권');
});

test('in place of an episode that has run out the next one is read, where it is owned', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const line = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' });
  await line.getByTestId('readProgress').click();
  await page.getByText('다음편', { exact: true }).click();
  await expect(reader(page)).toBeVisible();
  expect(await openedBooks(page)).toEqual(['20100004']);
  await closeReader(page);
  await expect(line).toContainText('4권');
});

test('a press on a series says so when the store cannot tell its episodes', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  await page.evaluate(() => window.host.store.answer({ path: '/v1/books/serials/current' }, { status: 500, times: 1 }));
  const progress = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' }).getByTestId('readProgress');
  await progress.click();
  await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  await pressAgain(progress);
  await expect(page.getByText('다음편', { exact: true })).toBeVisible();
});

test('a press opens and buys nothing that was not meant', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const press = (title: string) => page.getByTestId('libraryLine').filter({ hasText: title }).getByTestId('readProgress').click();
  await press('712호의 목격자');
  await expect(page.getByText('성인 재인증 안내')).toBeVisible();
  await page.getByText('취소', { exact: true }).click();
  await expect(page.getByText('성인 재인증 안내')).toHaveCount(0);

  // The user goes away while the store is asked.
  let release = await holdStore(page, { service: 'graphql', path: 'Ownerships' });
  const answered = nextAnswer(page, 'query Ownerships');
  await press('숨은 방');
  await expectHeld(page);
  await page.getByTestId('library-tab-1').click();
  await release();
  await answered;
  await waitInVain(page);
  await page.getByTestId('library-tab-0').click();
  expect(await openedBooks(page)).toEqual([]);

  // Of two presses the last one counts.
  release = await holdStore(page, { service: 'graphql', path: 'Ownerships' });
  await press('숨은 방');
  await press('온실의 고백');
  await release();
  await expect(reader(page)).toBeVisible();
  await closeReader(page);
  expect(await openedBooks(page)).toEqual(['20040002']);
  await expect(page.locator('iframe')).toHaveCount(0);

  // So it does while the store is still asked for the episodes of the first.
  release = await holdStore(page, { path: '/v1/books/serials/current' });
  const told = page.waitForResponse(/serials\/current/);
  await press('만두 가게 삼대');
  await expectHeld(page);
  await press('온실의 고백');
  await expect(reader(page)).toBeVisible();
  await release();
  await told;
  await waitInVain(page);
  await closeReader(page);
  await expect(page.getByText('다음편', { exact: true })).toHaveCount(0);
});

test('a press that failed leaves an error only until the list has loaded again', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const failPress = async () => {
    await page.evaluate(() => window.host.store.answer({ service: 'graphql', path: 'Ownerships' }, { status: 500, times: 1 }));
    await progressOf(page, 0).click();
    await expect(page.getByTestId('networkErrorPage')).toBeVisible();
  };
  await failPress();
  await page.getByText('새로고침').click();
  await expect(progressOf(page, 0)).toBeVisible();

  await failPress();
  await page.evaluate(() => window.host.user('newcomer'));
  await expect(page.getByText('3개 작품')).toBeVisible();
});

test('what stands open for one user is gone when the next one is there', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const next = page.getByText('다음편', { exact: true });
  await page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' }).getByTestId('readProgress').click();
  await expect(next).toBeVisible();
  await page.evaluate(() => window.host.user('newcomer'));
  await expect(next).toHaveCount(0);

  await page.getByTestId('libraryFilterTab').getByRole('button').first().click();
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

test('a second tap at the same place chooses nothing from the sheet that the first one opened', async ({ page }) => {
  // The sheet comes up under the line.
  await page.setViewportSize({ width: 390, height: 700 });
  await openRecentlyRead(page, 'returning');
  const line = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' }).getByTestId('readProgress');
  const { x, y, width, height } = (await line.boundingBox())!;
  const place = [x + width / 2, y + height / 2] as const;
  const tap = () => page.touchscreen.tap(...place);
  const release = await holdStore(page, { path: '/v1/books/serials/current' });
  await tap();
  await expectHeld(page);
  await outlastHaste(page);
  // The page's clock stands still: on a busy machine too, the sheet has only just come.
  await page.evaluate(() => {
    const now = performance.now();
    performance.now = () => now;
  });
  await release();
  // Whoever waits presses again, just when it is there.
  await expect(page.getByText('다음편', { exact: true })).toBeVisible();
  const underFinger = () => page.evaluate(([x, y]) => document.elementFromPoint(x, y)?.closest('[role=button]')?.textContent, place);
  await expect.poll(underFinger).toBe('보던편');
  await tap();
  await waitInVain(page);
  await expect(page.getByText('다음편', { exact: true })).toBeVisible();
  expect(await openedBooks(page)).toEqual([]);
  await expect(page.locator('iframe')).toHaveCount(0);
});

const openEdit = (page: Page) => page.getByRole('button', { name: '편집', exact: true }).click();
const tick = (page: Page, title: string) => page.getByRole('checkbox').filter({ hasText: title }).click();

async function remove(page: Page) {
  await page.getByText('삭제', { exact: true }).last().click();
  await expect(page.getByText(/^선택한 \d+개 항목을 삭제하시겠습니까\?$/)).toBeVisible();
  await page.getByText('삭제', { exact: true }).last().click();
}

test('books taken out of the recently read ones are gone, and no others', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  await openEdit(page);
  await tick(page, '온실의 고백');
  await tick(page, '숨은 방');
  await page.evaluate(() => window.host.store.answer({ service: 'graphql', path: 'RemoveRecentReads' }, { status: 500, times: 1 }));
  await remove(page);
  await expect(page.getByText('전체 선택 (2)')).toBeVisible();
  await outlastHaste(page);
  await remove(page);
  await expect(page.getByText('최근 본 작품에서 삭제했습니다.')).toBeVisible();
  await expect(page.getByText('9개 작품')).toBeVisible();
  await expect(page.getByText('숨은 방')).toHaveCount(0);

  // The server may have nothing to say of it: the list is loaded anew all the same.
  const loads = async () =>
    (await page.evaluate(() => window.host.store.requests())).filter(({ body }) => JSON.stringify(body ?? '').includes('query RecentRead('))
      .length;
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

test('all books but one are taken out, then the last', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  await openEdit(page);
  await page.getByText('전체 선택').click();
  await tick(page, '만두 가게 삼대');
  await remove(page);
  await expect(page.getByText('1개 작품', { exact: true })).toBeVisible();
  await expect(page.getByTestId('libraryLine')).toHaveText([/만두 가게 삼대/]);

  await openEdit(page);
  await tick(page, '만두 가게 삼대');
  await remove(page);
  await expect(page.getByText('최근 본 작품이 없습니다.')).toBeVisible();
});

test('a series that was read on until a moment before is taken out, or kept, as it was ticked', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  const series = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' });
  await series.getByTestId('readProgress').click();
  await page.getByText('다음편', { exact: true }).click();
  await expect(reader(page)).toBeVisible();
  // The list learns of the episode only while it is edited.
  const release = await holdStore(page, { service: 'graphql', path: 'RecentReadRecordByBookId' });
  const renewed = page.waitForResponse(response => response.request().postData()?.includes('query RecentReadRecordByBookId') ?? false);
  await closeReader(page);
  await openEdit(page);
  await page.getByText('전체 선택').click();
  await tick(page, '만두 가게 삼대');
  await release();
  await renewed;
  await remove(page);
  await expect(page.getByText('1개 작품', { exact: true })).toBeVisible();
  await expect(series).toBeVisible();
});

test('a book that the list has missed is not taken out with all those that were ticked', async ({ page }) => {
  await openRecentlyRead(page, 'newcomer');
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.webtoon}`);
  await expectBookPage(page);
  await pressBookRow(page, '1화');
  await closeReader(page);
  const fail = await holdStore(page, { service: 'graphql', path: 'RecentRead' }, { status: 500, times: 1 });
  await back(page);
  await expectHeld(page);
  await fail();
  await expect(page.getByText('3개 작품')).toBeVisible();
  await openEdit(page);
  for (const row of [1, 2, 3]) await page.getByRole('checkbox').nth(row).click();
  await expect(page.getByText('선택 해제 (3)')).toBeVisible();
  await remove(page);
  await expect(page.getByText('1개 작품', { exact: true })).toBeVisible();
});

const RECORD = { service: 'graphql', path: 'RecentReadRecordByBookId' } as const;

/** Reads the next episode of a series, which the list fails to learn of. */
async function readOnUnnoticed(page: Page) {
  await openRecentlyRead(page, 'returning');
  const series = page.getByTestId('libraryLine').filter({ hasText: '만두 가게 삼대' });
  await series.getByTestId('readProgress').click();
  await page.getByText('다음편', { exact: true }).click();
  await expect(reader(page)).toBeVisible();
  const fail = await holdStore(page, RECORD, { status: 500, times: 1 });
  await closeReader(page);
  await expectHeld(page);
  const failed = nextAnswer(page, 'query RecentReadRecordByBookId');
  await fail();
  await failed;
  await expect(series).toContainText('3권');
  return series;
}

test('a series that the list failed to renew is renewed when the list is in front again', async ({ page }) => {
  const series = await readOnUnnoticed(page);
  await openEdit(page);
  await expect(page.getByText('전체 선택')).toBeVisible();
  await back(page);
  await expect(series).toContainText('4권');
});

for (const [name, reply] of [
  ['fails', { status: 500 }],
  ['has no record', { body: { data: { recentReadRecordByBookId: null } } }],
] as const) {
  test(`nothing is taken out while the store ${name} for the series that is to stay`, async ({ page }) => {
    const series = await readOnUnnoticed(page);
    await openEdit(page);
    await page.getByText('전체 선택').click();
    await tick(page, '만두 가게 삼대');
    await page.evaluate(([match, reply]) => window.host.store.answer(match, { ...reply, times: 1 }), [RECORD, reply] as const);
    await remove(page);
    await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
    await expect(page.getByText('전체 선택 (10)')).toBeVisible();
    await outlastHaste(page);
    await remove(page);
    await expect(page.getByText('1개 작품', { exact: true })).toBeVisible();
    await expect(series).toContainText('4권');
  });
}

test('a series that the list failed to renew is taken out when it is ticked', async ({ page }) => {
  const series = await readOnUnnoticed(page);
  await openEdit(page);
  await tick(page, '만두 가게 삼대');
  await remove(page);
  await expect(page.getByText('10개 작품')).toBeVisible();
  await expect(series).toHaveCount(0);
});

test('a removal by ticks asks the store at most once what was read since, and goes on when that fails', async ({ page }) => {
  await openRecentlyRead(page, 'reader');
  await openEdit(page);
  for (const row of [1, 2, 3, 4]) await page.getByRole('checkbox').nth(row).click();
  await page.evaluate(() => window.host.store.clearRequests());
  await page.evaluate(() => window.host.store.answer({ service: 'graphql', path: 'RecentRead' }, { status: 500, times: 1 }));
  await remove(page);
  await expect(page.getByText('최근 본 작품에서 삭제했습니다.')).toBeVisible();
  const operations = (await storeRequests(page, '/graphql')).map(({ body }) => (body as { operationName: string }).operationName);
  expect(operations.slice(0, 2)).toEqual(['RecentRead', 'RemoveRecentReads']);
});

test('a removal that waits for its series takes nothing from the next user', async ({ page }) => {
  await openRecentlyRead(page, 'returning');
  await openEdit(page);
  await page.getByText('전체 선택').click();
  await tick(page, '만두 가게 삼대');
  const release = await holdStore(page, RECORD);
  await remove(page);
  await expectHeld(page);
  // The screens turn to the next user at an idle moment, which comes after the answer here.
  await page.evaluate(() => {
    window.requestIdleCallback = () => 0;
    return window.host.user('newcomer');
  });
  const answered = nextAnswer(page, 'query RecentReadRecordByBookId');
  await release();
  await answered;
  await waitInVain(page);
  expect(JSON.stringify(await storeRequests(page, '/graphql'))).not.toContain('mutation RemoveRecentReads');
  expect(await page.getByRole('alert').count()).toBe(0);
});
