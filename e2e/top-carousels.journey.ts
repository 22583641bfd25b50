import { expect, test } from '@playwright/test';
import { events, openApp, swipe } from './phone';

test('a swipe on the covers turns them or scrolls the page, and covers that are out of sight stop turning', async ({ page }) => {
  await openApp(page, { tab: 'GenreHome' });
  const covers = page.getByTestId('topCarouselCover');
  await expect(covers).toBeVisible();
  const viewed = async () => (await events(page)).flatMap(([name, { index }]) => (name === 'genre_home_view_carousel' ? [index] : []));
  // The covers have just turned, which leaves four seconds for a swipe.
  await expect.poll(viewed).toHaveLength(2);
  expect(await viewed()).toEqual([0, 1]);

  const swipeCovers = (x: number, y: number) => swipe(page, { x: 200, y: 420 }, { x, y });
  await swipeCovers(150, 0);
  await expect.poll(viewed).toEqual([0, 1, 0]);
  await expect(covers).toBeInViewport({ ratio: 0.9 });
  const { y: top } = (await covers.boundingBox())!;
  await swipeCovers(5, -300);
  await expect.poll(async () => (await covers.boundingBox())!.y).toBeLessThan(top - 200);
  // Retries, since a swipe while the page scrolls only stops it.
  await expect(async () => {
    await swipeCovers(0, -300);
    await expect(covers).not.toBeInViewport({ timeout: 1000 });
  }).toPass();
  // The last turn of the covers ends within this time.
  await page.waitForTimeout(1500);
  const resting = await covers.innerText();
  // Visible covers would turn again within this time.
  await page.waitForTimeout(5500);
  // The text ends with the number of the current cover.
  expect(await covers.innerText()).toBe(resting);
});
