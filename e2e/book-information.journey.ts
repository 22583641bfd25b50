/*
 * Opens a book in a phone-sized page and works its two bottom sheets, the information sheet and
 * the share sheet. The first test checks positions and selected tabs on screen, then compares the
 * events the app sent with the gestures made. The second replaces the answer of the native link
 * generator between share attempts, and finally counts the native share calls and the share
 * events. Both tests build on their own earlier steps, so the order of steps matters.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import { answerPhone, back, bookPage, events, lastScreen, nativeCalls, openBook, openLink, swipe } from './phone';

const handle = (page: Page) => page.getByTestId('bottomSheetIndicator');
/**
 * An element without a box counts as -1, so that polling compares plain numbers and the resting
 * position of 292 can't be matched by accident.
 */
const sheetTop = async (page: Page) => Math.round((await handle(page).boundingBox())?.y ?? -1);
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last();

/**
 * This point lies on the sheet both at rest, where its top is at 292, and after it has grown to
 * above 60, so the same start serves both swipes.
 */
const MIDDLE = { x: 195, y: 650 };

test("a book's information sheet grows with a swipe up, and changes its tab with a swipe sideways", async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.withTrailer, { user: 'reader' });
  await page.getByRole('button', { name: '얼음 항구의 마지막 열쇠공', exact: true }).click();
  await expect.poll(() => sheetTop(page)).toBe(292);
  await expect(tab(page, '이미지 소개')).toHaveAttribute('aria-selected', 'true');

  await swipe(page, MIDDLE, { y: -250 });
  await expect.poll(() => sheetTop(page)).toBeLessThan(60);
  await swipe(page, MIDDLE, { x: -150 });
  await expect(tab(page, '작품 소개')).toHaveAttribute('aria-selected', 'true');
  await tab(page, '작품 정보').click();
  await expect(page.getByText('가격', { exact: true })).toBeInViewport();
  // Keeps the events of this sheet and cuts their prefix, so `contents_detail_select_tab` with a
  // swipe becomes `['select_tab', 'swipe', title]`. The double brackets keep each row whole, since
  // `flatMap` removes one level.
  const told = async () =>
    (await events(page)).flatMap(([name, { action_type, title }]) =>
      name.startsWith('contents_detail') ? [[name.slice('contents_detail_'.length), action_type, title]] : [],
    );
  await expect.poll(told).toEqual([
    ['open_tab', undefined, '이미지 소개'],
    ['swipe_bottom_sheet_up', undefined, undefined],
    ['select_tab', 'swipe', '작품 소개'],
    ['select_tab', 'tab', '작품 정보'],
  ]);

  await tab(page, '작품 소개').click();
  await page.getByRole('button', { name: /^#/ }).last().click();
  await expect(page.locator('iframe')).toBeVisible();
  // Each press of back undoes one layer: first the frame, then the sheet, and the book's page
  // stays.
  await back(page);
  await expect(page.locator('iframe')).toHaveCount(0);
  await back(page);
  await expect(handle(page)).toHaveCount(0);
  await expect(bookPage(page)).toBeVisible();
});

test('pressing share twice shares a book once, and nothing is shared without a link or after leaving the book', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.eBook, { user: 'reader' });
  const share = async () => {
    await page.getByRole('button', { name: '공유', exact: true }).click();
    // The double click sends the second press while the first share may still be waiting for its
    // link.
    await page.getByRole('button', { name: '공유하기', exact: true }).dblclick();
    await expect(handle(page)).toHaveCount(0);
  };
  await page.evaluate(() =>
    window.host.answer('appsflyer', 'generateInviteLink', (_params: object, _onSuccess: unknown, onFailure: (error: Error) => void) =>
      onFailure(new Error('no link')),
    ),
  );
  await share();
  // Keeps the success callback on `window` without calling it, so the test decides when the link
  // arrives.
  await page.evaluate(() =>
    window.host.answer('appsflyer', 'generateInviteLink', (_params: object, onSuccess: (link: string) => void) =>
      Object.assign(window, { bringLateLink: () => onSuccess('https://onelink.example/late') }),
    ),
  );
  await share();
  // Until the app has asked for a link there is no callback to call, so leaving the book earlier
  // would test nothing.
  await page.waitForFunction('window.bringLateLink');
  await openLink(page, 'quvo://CustomerCenter');
  await expect.poll(() => lastScreen(page)).toBe('customer_center');
  await page.evaluate('window.bringLateLink()');
  await back(page);
  await page.evaluate(() => window.host.answer('appsflyer', 'generateInviteLink'));
  await share();
  await answerPhone(page, '<여름의 발음>(을)를 공유합니다', '복사하기');
  // The list covers the whole test: the failed link and the late link added no call, and the last
  // double press added just one.
  expect(await nativeCalls(page, 'Share', 'share')).toEqual([
    [{ message: expect.stringMatching(/^https:\/\/onelink/), title: '여름의 발음' }, expect.anything()],
  ]);
  const shared = async () => (await events(page)).flatMap(([name]) => (name.includes('share') ? [name] : []));
  // Three calls of `share` give three selections despite the double presses, but only the last one
  // reached `share_item`.
  await expect.poll(shared).toEqual([...Array(3).fill('share_sheet_select_share'), 'share_item']);
});
