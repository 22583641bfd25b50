import { expect, type Page, test } from '@playwright/test';
import { events, openApp, swipe } from './phone';

/** A genre, tab or sub-tab. */
const press = (page: Page, name: string) => page.getByTestId('genreHomeHeader').getByRole('button', { name, exact: true }).tap();

/** A section of the page in front; those beside it are there too. */
const expectSection = (page: Page, title: string) => expect(page.getByText(title)).toBeInViewport();

/** To the next page. Lists of books would take the finger for themselves, titles don't. */
async function swipeOn(page: Page, title: string) {
  const { x, y } = (await page.getByText(title).boundingBox())!;
  await swipe(page, { x: x + 200, y: y + 10 }, { x: -180 });
}

test('swipe, press and restart: it opens where the reader was', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await expectSection(page, '밤잠 훔쳐 가는 웹툰, 범인은 이들입니다');
  await swipeOn(page, '밤잠 훔쳐 가는 웹툰, 범인은 이들입니다');
  await expectSection(page, '다음 주가 너무 먼 사람들에게');
  await press(page, '도서');
  await expectSection(page, '첫 장이 좋은 소설');
  await press(page, '신간');
  await expectSection(page, '띠지에 적힌 그 문장');

  const changes = (await events(page)).filter(([name]) => name === 'genre_home_select_sub_tab');
  expect(changes.map(([, params]) => [params.action_type, params.current_sub_tab, params.sub_tab])).toEqual([
    ['swipe', '추천', '요일별'],
    ['tab', '추천', '신간'],
  ]);

  await openApp(page);
  await expectSection(page, '띠지에 적힌 그 문장');
  await press(page, '웹툰');
  await expectSection(page, '다음 주가 너무 먼 사람들에게');
  await page.setViewportSize({ width: 844, height: 390 });
  await expect.poll(async () => (await page.getByText('다음 주가 너무 먼 사람들에게').boundingBox())?.x).toBe(16);
});
