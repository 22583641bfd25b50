/*
 * Tests the library's list of followed titles: its count and order, editing and deleting, the
 * bells for notifications, and what remains when requests fail or the user changes. The number of
 * titles, the list itself and the categories come from separate requests, so many tests let just
 * one of them fail or wait and check that the others stay right. The expected counts, such as 36
 * for `reader` and 8 for `unverified`, are those of the example users. Listeners and held answers
 * are set up before the press that causes the request.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  back,
  expectBookPage,
  expectHeld,
  holdStore,
  nextAnswer,
  openApp,
  openLink,
  openTab,
  outlastHaste,
  pressAgain,
  swipe,
} from './phone';

/**
 * Each title in the list has one bell, named after the title with a fixed ending. The bells
 * therefore stand for the titles wherever these are counted or compared.
 */
const bells = (page: Page) => page.getByRole('switch', { name: / 신간 알림$/ });
const expectCount = (page: Page, titles: number) => expect(page.getByText(`${titles}개 작품`, { exact: true })).toBeVisible();
/**
 * Takes the last match, so that with a dialog open its button is pressed and not the one of the
 * screen below.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

async function openFollowedTitles(page: Page, user: string) {
  await openApp(page, { tab: 'Library', user });
  await page.getByTestId('library-tab-3').click();
  await expect(bells(page).first()).toBeVisible({ timeout: 20_000 });
}

/** Scrolls to the end of the list, and returns the titles on the way: at least as many as `titles`. */
async function scrollToEnd(page: Page, titles: number): Promise<string[]> {
  // Names are collected during the scroll, since not all rows need to be in the document at once.
  // A set drops repeats and keeps the order of first sight, which lets a caller compare the order
  // too.
  const seen = new Set<string>();
  // Ends after five looks in a row that bring nothing new. With 37 expected and 30 seen, a look
  // without news leaves the counter at 0, so a slow page can't end the loop.
  for (let quietLooks = 0; quietLooks < 5;) {
    const { size } = seen;
    for (const name of await bells(page).evaluateAll(all => all.map(bell => bell.getAttribute('aria-label')!))) seen.add(name);
    // A slow next page must not count as the end of the list.
    quietLooks = seen.size === size && size >= titles ? quietLooks + 1 : 0;
    await page.mouse.move(195, 500);
    await page.mouse.wheel(0, 500);
    await page.waitForTimeout(200);
  }
  return [...seen];
}

/**
 * Follows or unfollows a title on its own page, depending on its present state, and returns to the
 * list. The page must have closed before the next step, since its heart would otherwise still be
 * found.
 */
async function toggleFollow(page: Page, id: string) {
  const heart = page.getByRole('button', { name: '관심 작품', exact: true }).last();
  await openLink(page, `quvo://ContentsHome/${id}`);
  await expectBookPage(page);
  // Read before the press, so that the check below can expect the opposite.
  const isFollowed = (await heart.getAttribute('aria-selected')) === 'true';
  await heart.click();
  await expect(heart).toHaveAttribute('aria-selected', String(!isFollowed));
  await back(page);
  await expect(page.getByTestId('bookPageList')).toHaveCount(0);
}

test('the list of followed titles is complete after titles were followed and unfollowed on their own pages', async ({ page }) => {
  // Scrolls through the whole list twice.
  test.slow();
  await openFollowedTitles(page, 'reader');
  await expectCount(page, 36);
  await toggleFollow(page, EXAMPLE_BOOKS.romanceSeries);
  await expectCount(page, 37);
  await toggleFollow(page, EXAMPLE_BOOKS.webtoon);
  await toggleFollow(page, EXAMPLE_BOOKS.eBook);
  // One of these two titles was followed already and the other wasn't, so the changes cancel out
  // and the count stays 37.
  await expectCount(page, 37);
  const shown = await scrollToEnd(page, 37);
  // The names are unique, so 37 of them mean that no title is missing, wherever it was added.
  expect(shown).toHaveLength(37);

  // Coming back reloads the list, with the same titles in the same order.
  await openTab(page, '홈');
  await openTab(page, '내 서재');
  // Waits for the right title at the top before the second scroll starts, as the order is compared
  // from there on.
  await expect(bells(page).first()).toHaveAccessibleName(shown[0]!);
  expect(await scrollToEnd(page, 37)).toEqual(shown);
});

test('a user deletes all followed titles but one, after a first try that fails', async ({ page }) => {
  await openFollowedTitles(page, 'unverified');
  await expectCount(page, 8);
  // The first title is the one to be kept. Its name is read now, because the list changes later.
  const [kept] = await bells(page).evaluateAll(all => all.map(bell => bell.getAttribute('aria-label')!));
  await press(page, '편집');
  const boxes = page.getByRole('checkbox');
  await boxes.filter({ hasText: '전체 선택' }).click();
  // Box 0 is the one for all titles, so box 1 belongs to the first title. Unticking it leaves 7 of
  // 8.
  await boxes.nth(1).click();
  const remove = async () => {
    // A double press must not skip the confirmation.
    await page.getByRole('button', { name: '삭제', exact: true }).last().dblclick();
    await expect(page.getByText(/^선택한 7개 항목을 삭제하시겠습니까\?/)).toBeVisible();
    await press(page, '삭제');
  };
  // Only the first deletion fails, so the second try can succeed without a reset.
  await page.evaluate(() => window.host.store.answer({ service: 'graphql', path: 'RemoveUserInterestBook' }, { status: 500, times: 1 }));
  await remove();
  await expect(page.getByText(/^선택한 7개/)).toBeHidden();
  // The failure must leave all 7 titles selected, or the user would have to choose them again.
  await expect(boxes.filter({ hasText: '전체 선택 (7)' })).toBeVisible();
  await outlastHaste(page);
  await remove();
  await expect(page.getByText('삭제되었습니다.')).toBeVisible();
  await expectCount(page, 1);
  await expect(bells(page)).toHaveCount(1);
  await expect(bells(page)).toHaveAccessibleName(kept!);
});

test('editing followed titles ends when another user signs in', async ({ page }) => {
  await openFollowedTitles(page, 'reader');
  await press(page, '편집');
  const boxes = page.getByRole('checkbox');
  await boxes.filter({ hasText: '전체 선택' }).click();
  await press(page, '삭제');
  await expect(page.getByText(/^선택한 36개/)).toBeVisible();
  // The new user signs in while the confirmation is open. It has to close along with the editing,
  // or it could delete titles for the wrong user.
  await page.evaluate(() => window.host.user('unverified'));
  await expect(boxes).toHaveCount(0);
  await expect(page.getByText(/^선택한 36개/)).toBeHidden();
  await expectCount(page, 8);
});

test('a user who signs in during a deletion of followed titles sees no message about it', async ({ page }) => {
  await openFollowedTitles(page, 'reader');
  await press(page, '편집');
  await page.getByRole('checkbox').nth(1).click();
  const release = await holdStore(page, { service: 'graphql', path: 'RemoveUserInterestBook' });
  await press(page, '삭제');
  await expect(page.getByText(/^선택한 1개/)).toBeVisible();
  // Starts to listen before the press that sends the request, so that the answer can't be missed.
  const answered = nextAnswer(page, 'mutation RemoveUserInterestBook');
  await press(page, '삭제');
  await expectHeld(page);
  await page.evaluate(() => window.host.user('unverified'));
  // The new user's list must be on the screen before the old deletion is answered, since the test
  // is about an answer that comes too late.
  await expectCount(page, 8);
  await release();
  await answered;
  // A toast would appear after the screen has slid away, and stay for two seconds.
  await page.waitForTimeout(1500);
  // Counts once, without retrying. A check that retries would also pass if a message appeared and
  // then went away.
  expect(await page.getByRole('alert').count()).toBe(0);
});

test("followed titles are listed even if their categories can't be counted, and stay if they can't be reloaded", async ({ page }) => {
  const answer = (path: string, status: number) =>
    page.evaluate(([path, status]) => window.host.store.answer({ service: 'graphql', path }, { status }), [path, status] as const);
  await openApp(page, { user: 'reader' });
  // Set after the app has opened but before the library does, so that its first attempt to count
  // the categories already fails.
  await answer('UserInterestBookFilter', 500);
  await answer('recentReadFilter', 500);
  await openTab(page, '내 서재');
  await expect(page.getByTestId('libraryLine').first()).toBeVisible();
  await page.getByTestId('library-tab-3').click();
  await expectCount(page, 36);
  await expect(bells(page).first()).toBeVisible();

  // Selecting all titles still selects all 36.
  await press(page, '편집');
  await page.getByRole('checkbox').filter({ hasText: '전체 선택' }).click();
  // The count must be 36 and not just the titles loaded so far, even though no category supplies
  // that number.
  await expect(page.getByText('선택 해제 (36)')).toBeVisible();
  await back(page);

  await answer('UserInterestBook', 500);
  // Leaves the library and returns by link, which makes the list load again, now with a failure.
  // The titles shown before must stay, without an error page in their place.
  await page.evaluate(() => window.host.link('quvo://GenreHome'));
  await page.evaluate(() => window.host.link('quvo://Library/InterestContents'));
  await expect(bells(page).first()).toBeVisible();
  await expect(page.getByTestId('networkErrorPage')).toHaveCount(0);
});

test('pulling a library list down reloads it on iOS', async ({ page }) => {
  await openApp(page, { os: 'ios', tab: 'Library', user: 'reader' });
  for (const [tab, request] of [
    [0, 'RecentRead'],
    [3, 'UserInterestBook'],
  ] as const) {
    await page.getByTestId(`library-tab-${tab}`).click();
    await expect(page.getByTestId('libraryLine').first()).toBeVisible({ timeout: 20_000 });
    // Held only once the list is visible, so that the request caught here is the reload and not
    // the first load.
    const reload = await holdStore(page, { service: 'graphql', path: request });
    await swipe(page, { x: 195, y: 400 }, { y: 200 });
    // The reload has been asked for. Releasing it lets the next tab start without a pending
    // request.
    await expectHeld(page);
    await reload();
  }
});

test('the bell of a followed title switches its notifications on and off, and keeps its state if that fails', async ({ page }) => {
  await openFollowedTitles(page, 'newcomer');
  const bell = bells(page).first();
  // The test works from either state, as it only expects the opposite of what it found.
  const wasOn = (await bell.getAttribute('aria-checked')) === 'true';
  await pressAgain(bell);
  await expect(bell).toHaveAttribute('aria-checked', String(!wasOn));

  const answer = { service: 'graphql', path: 'ModifyNewBookNotificationUse' } as const;
  // The first press fails in the store, the second for lack of a network. Each has its own
  // message, and neither may change the bell.
  await page.evaluate(to => window.host.store.answer(to, { status: 500, times: 1 }), answer);
  await pressAgain(bell);
  await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  await page.evaluate(() => window.host.online(false));
  await pressAgain(bell);
  await expect(page.getByText('네트워크 연결이 필요합니다.')).toBeVisible();
  await expect(bell).toHaveAttribute('aria-checked', String(!wasOn));

  // Going to another tab and back checks that the state holds beyond the moment of the press.
  await page.evaluate(() => window.host.online(true));
  await openTab(page, '홈');
  await openTab(page, '내 서재');
  await expect(bell).toHaveAttribute('aria-checked', String(!wasOn));
});

test('a title that is unfollowed and followed again is back in the two-column list of followed titles', async ({ page }) => {
  // Wide enough for the list to use two columns.
  await page.setViewportSize({ width: 820, height: 1180 });
  await openFollowedTitles(page, 'unverified');
  await expect(bells(page)).toHaveCount(8);
  // The bell's name without its ending is the title, which is then used to open the book.
  const title = (await bells(page).first().getAttribute('aria-label'))!.replace(' 신간 알림', '');
  await page.getByText(title, { exact: true }).last().click();
  const heart = page.getByRole('button', { name: '관심 작품', exact: true }).last();
  await expect(heart).toHaveAttribute('aria-selected', 'true');
  // Unfollows first and then follows again. Each state is awaited, so that the second press can't
  // overtake the first.
  for (const isFollowed of ['false', 'true']) {
    await pressAgain(heart);
    await expect(heart).toHaveAttribute('aria-selected', isFollowed);
  }
  await back(page);
  await expectCount(page, 8);
  // The count and the list are checked separately, because the number could be right while the
  // title is missing from the columns.
  await expect(bells(page)).toHaveCount(8);
});

for (const state of ['fail', 'load slowly']) {
  test(`the number of followed titles stays right while the categories ${state}`, async ({ page }) => {
    // Listens before the library opens. The first count of the categories must have arrived, so
    // that the later failure or delay meets numbers that are already there and could go stale.
    const counted = nextAnswer(page, 'query UserInterestBookFilter');
    await openFollowedTitles(page, 'unverified');
    await counted;
    const categories = { service: 'graphql', path: 'UserInterestBookFilter' } as const;
    if (state === 'fail') await page.evaluate(match => window.host.store.answer(match, { status: 500 }), categories);
    else await holdStore(page, categories);

    // Following one more title and dropping it again must move the number from 8 to 9 and back
    // without help from the categories.
    await toggleFollow(page, EXAMPLE_BOOKS.eBook);
    await expectCount(page, 9);
    await toggleFollow(page, EXAMPLE_BOOKS.eBook);
    await expectCount(page, 8);

    await press(page, '편집');
    const boxes = page.getByRole('checkbox');
    // Boxes 1 to 3 are the first three titles, as box 0 selects all. Deleting them leaves 8 - 3 =
    // 5.
    for (const row of [1, 2, 3]) await boxes.nth(row).click();
    await press(page, '삭제');
    await expect(page.getByText(/^선택한 3개/)).toBeVisible();
    await press(page, '삭제');
    await expect(bells(page)).toHaveCount(5);
    await expectCount(page, 5);

    await pressAgain(page.getByRole('button', { name: '편집', exact: true }).last());
    await boxes.filter({ hasText: '전체 선택' }).click();
    await press(page, '삭제');
    // Selecting all must also use the new number. With the old one the question would speak of 8
    // titles.
    await expect(page.getByText(/^선택한 5개/)).toBeVisible();
  });
}
