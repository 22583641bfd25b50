import { expect, test } from '@playwright/test';
import { events, openApp, swipe } from './phone';

test('a finger on a cover turns the covers sideways and moves the page up; covers that are out of sight rest', async ({ page }) => {
  await openApp(page, { tab: 'GenreHome' });
  const covers = page.getByTestId('topCarouselCover');
  await expect(covers).toBeVisible();
  const viewed = async () => (await events(page)).flatMap(([name, { index }]) => (name === 'genre_home_view_carousel' ? [index] : []));
  // They have just turned by themselves, which leaves the finger four seconds.
  await expect.poll(viewed).toHaveLength(2);
  expect(await viewed()).toEqual([0, 1]);

  const swipeCovers = (x: number, y: number) => swipe(page, { x: 200, y: 420 }, { x, y });
  await swipeCovers(150, 0);
  await expect.poll(viewed).toEqual([0, 1, 0]);
  await expect(covers).toBeInViewport({ ratio: 0.9 });
  const { y: top } = (await covers.boundingBox())!;
  await swipeCovers(5, -300);
  await expect.poll(async () => (await covers.boundingBox())!.y).toBeLessThan(top - 200);
  // While the page still moves a finger only stops it.
  await expect(async () => {
    await swipeCovers(0, -300);
    await expect(covers).not.toBeInViewport({ timeout: 1000 });
  }).toPass();
  // The last turn has ended by then.
  await page.waitForTimeout(1500);
  const resting = await covers.innerText();
  // Longer than covers in sight rest.
  await page.waitForTimeout(5500);
  // It ends with the number of the cover that is in front.
  expect(await covers.innerText()).toBe(resting);
});
