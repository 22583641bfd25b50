/*
 * Checks what a visitor sees first: a page that is readable before its scripts have run, and then
 * a running app, either in a frame beside controls or, in a narrow window, on its own. `holdCode`
 * stretches the time before the scripts arrive so that this state can be examined. In a wide
 * window the phone is reached through its frame, in a narrow one directly in the page.
 */
import { expect, test, type Page } from '@playwright/test';
import { lastScreen, selectedTab } from './phone';

/** Delays all scripts until the returned function is called. */
async function holdCode(page: Page) {
  // The promise below replaces this function at once, since its callback runs immediately. By the
  // time of the return, the variable holds the real one.
  let letCodeCome = () => {};
  const codeMayCome = new Promise<void>(resolve => (letCodeCome = resolve));
  // Every script request waits for the same promise. Once that is resolved, later requests pass
  // without delay, so one call is enough.
  await page.route('**/*.js', async route => {
    await codeMayCome;
    await route.continue();
  });
  return letCodeCome;
}

test.describe('in a wide window', () => {
  test.use({ viewport: { width: 1440, height: 900 } });

  test('the start page shows a phone with a signed-in user, beside controls that open screens of the store', async ({ page }) => {
    const letCodeCome = await holdCode(page);
    // Waits only until the page begins to arrive. The default would wait for the load event, which
    // can't come while the scripts are held back.
    await page.goto('/', { waitUntil: 'commit' });
    const heading = page.getByRole('heading', { name: 'A bookstore in a phone' });
    await expect(heading).toBeVisible();
    // Remembered to prove below that the heading doesn't move when the scripts take over the page.
    const place = await heading.boundingBox();
    letCodeCome();
    const phone = page.frameLocator('iframe[title="Phone"]');
    // Starting the app can take longer than the usual limit for a check, hence the 20 seconds.
    await expect(selectedTab(phone)).toHaveText('홈', { timeout: 20_000 });
    await expect(page.getByLabel('Signed in')).toHaveValue('reader');
    expect(await heading.boundingBox()).toEqual(place);
    await expect(page.getByRole('button', { name: 'Expire token' })).toBeHidden();
    await expect(page.getByPlaceholder('Filter')).toHaveCount(0);
    expect(await page.locator('iframe').boundingBox()).toMatchObject({ width: 390, height: 844 });

    // Each control must bring up its screen in the same running phone, so the phone isn't reloaded
    // in between.
    for (const [place, screen] of [
      ['A book', 'contents_page'],
      ['An event', 'event_page'],
      ['The cart', 'cart_webview'],
    ] as const) {
      await page.getByRole('button', { name: place }).click();
      await expect.poll(() => lastScreen(page)).toBe(screen);
    }
  });

  test('the controls keep their values while the phone restarts, and then control the new phone', async ({ page }) => {
    await page.goto('/');
    // The frame is looked up anew at each use, so this also finds the phone that comes after the
    // restart.
    const phone = page.frameLocator('iframe[title="Phone"]');
    await expect(selectedTab(phone)).toHaveText('홈');
    await page.getByText('Link', { exact: true }).click();
    const link = page.getByRole('combobox', { name: 'Link' });
    // Sets a link and a fault, which must fare differently: the link belongs to the controls and
    // survives the restart, while the fault belonged to the old phone.
    await link.fill('quvo://Settings');
    await page.getByText('Phone fault', { exact: true }).click();
    await page.getByRole('radio', { name: 'Fail' }).click();

    // Called only now, so that the first start isn't delayed, but the restart caused by the choice
    // of iOS is.
    const letCodeCome = await holdCode(page);
    await page.getByRole('radio', { name: 'iOS' }).click();
    const open = page.getByRole('button', { name: 'Open', exact: true });
    // With no phone ready to receive the link, the button must be disabled, though the field keeps
    // its text.
    await expect(open).toBeDisabled();
    await expect(link).toHaveValue('quvo://Settings');
    letCodeCome();
    await expect(selectedTab(phone)).toHaveText('홈');
    await expect(page.getByRole('radio', { name: 'Work' }), 'the new phone starts without the fault').toBeChecked();
    // Opening the kept link proves that the controls now reach the new phone. The check of the
    // system proves that it is the iOS one.
    await open.click();
    await expect.poll(() => lastScreen(page)).toBe('settings');
    expect(await page.evaluate(() => window.host.device().os)).toBe('ios');
  });
});

test('in a narrow window only the phone is shown, with a signed-in user', async ({ page }) => {
  await page.goto('/');
  await expect(selectedTab(page)).toHaveText('홈', { timeout: 20_000 });
  // Without a frame the app runs in the page itself, so `window.host` can be asked directly.
  await expect(page.locator('iframe')).toHaveCount(0);
  expect(await page.evaluate(() => window.host.userName())).toBe('reader');
});

test('the launch screen shows before any script has loaded, and disappears when the app has opened', async ({ page }) => {
  const letCodeCome = await holdCode(page);
  // Loads the app without the start page around it. As above, waiting for more than the first
  // bytes would never end while the scripts are held.
  await page.goto('/?app=bare', { waitUntil: 'commit' });
  const launchScreen = page.getByRole('status', { name: 'books' });
  await expect(launchScreen).toBeVisible();
  letCodeCome();
  await expect(selectedTab(page)).toHaveText('홈', { timeout: 20_000 });
  // The launch screen must be removed from the document, not just covered, or it would still be
  // announced as a status.
  await expect(launchScreen).toHaveCount(0);
});

test("opening the gallery changes neither the network nor the theme of the app's phone", async ({ page }) => {
  await page.goto('/gallery/gallery.html?page=network-errors');
  // Both frames have to be running before the test moves on, so that they had their chance to
  // affect the state of the app's phone.
  for (const theme of ['light', 'dark'])
    await expect(page.frameLocator(`[title=${theme}]`).getByText('Offline')).toBeVisible({ timeout: 20_000 });
  await page.goto('/?app=bare');
  await expect(selectedTab(page)).toHaveText('홈', { timeout: 20_000 });
  expect(await page.evaluate(() => window.host.device())).toMatchObject({ isOnline: true, theme: 'light' });
});
