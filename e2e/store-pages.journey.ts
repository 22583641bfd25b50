/*
 * Checks the store's own web pages, by themselves and inside the app. One group opens them
 * directly in both themes and measures contrast, size and names of what they show. The others look
 * at them through the app's web page: whether colours are inverted, whether the app shows through
 * the checkout, and how the back key treats a page that redirects. The measuring functions run in
 * the browser, so they get their data as arguments and define their helpers inside.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import { back, inWebPage, openApp, openBook, openLink, STORE, webPage } from './phone';

/** Red, green and blue of one point of the screen. */
async function colourAt(page: Page, x: number, y: number) {
  // The screenshot shows what is really painted, including layers and transparency that computed
  // styles can't tell. The browser decodes the PNG, which travels as base64 because arguments of
  // `evaluate` must be serialisable.
  const picture = (await page.screenshot({ clip: { x, y, width: 1, height: 1 } })).toString('base64');
  return page.evaluate(async data => {
    const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${data}`)).blob());
    const canvas = new OffscreenCanvas(1, 1).getContext('2d')!;
    canvas.drawImage(image, 0, 0);
    return Array.from(canvas.getImageData(0, 0, 1, 1).data);
  }, picture);
}

const PAGES = [
  '/',
  '/cart',
  '/wishlist',
  '/coupon',
  '/account/zedare',
  '/order/history_cash',
  '/order/checkout/cash',
  '/account/login',
  '/event/first-snow?features=cart',
  '/event/comments-2001',
  '/books/20050001',
  '/books/20050001/preview',
  '/review/view?book_id=20010001',
  '/inapp/search?q=겨울',
  '/keyword-finder/romance',
  '/inapp/checkout?book_ids=20050001',
];

/** Lists texts with too little contrast, and controls that are too small or have no name. */
function findFaults(): string[] {
  // Turns `rgb(26, 26, 26)` into three numbers, and `rgba(0, 0, 0, 0)` into four with the opacity
  // last.
  const numbers = (colour: string) => colour.match(/[\d.]+/g)!.map(Number);
  // Relative luminance as WCAG defines it, from 0 for black to 1 for white. The channels are made
  // linear before they are weighted, as the eye is most sensitive to green.
  const light = (colour: string) =>
    numbers(colour)
      .slice(0, 3)
      .map(part => part / 255)
      .map(part => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4))
      .reduce((sum, part, index) => sum + part * [0.2126, 0.7152, 0.0722][index]!, 0);
  // Climbs to the nearest ancestor whose background isn't fully transparent. An opaque colour has
  // no fourth number, so it ends the search, and white stands in when no ancestor has a
  // background.
  const groundOf = (element: Element | null): string => {
    if (!element) return 'rgb(255, 255, 255)';
    const { backgroundColor } = getComputedStyle(element);
    return numbers(backgroundColor)[3] === 0 ? groundOf(element.parentElement) : backgroundColor;
  };
  const isShown = (element: Element) => element.checkVisibility() && element.getBoundingClientRect().width > 0;
  // An empty `aria-label` counts as no name even if there is text, because `??` passes over only
  // null and undefined.
  const nameOf = (element: Element) => element.getAttribute('aria-label') ?? element.textContent!.trim();

  // Keeps only elements that directly contain text. A container would otherwise be judged by its
  // own colour for text that a child paints differently.
  const texts = [...document.querySelectorAll('main *')].filter(
    element => isShown(element) && [...element.childNodes].some(node => node.nodeType === Node.TEXT_NODE && node.textContent!.trim()),
  );
  const faint = texts.filter(element => {
    // Sorting puts the darker value first, so the ratio is at least 1 for light and dark themes
    // alike. Black on white gives 1.05 / 0.05 = 21, while the grey #777 on white gives about 4.48
    // and is listed.
    const [low = 0, high = 0] = [light(getComputedStyle(element).color), light(groundOf(element))].toSorted((a, b) => a - b);
    return (high + 0.05) / (low + 0.05) < 4.5;
  });
  // An input within a label is measured and named by that label, since pressing the label works
  // too.
  const controls = [...document.querySelectorAll('a, button, input, summary')].filter(isShown).map(one => one.closest('label') ?? one);
  return [
    ...faint.map(element => `faint: ${element.textContent}`),
    ...controls.filter(one => one.getBoundingClientRect().height < 44).map(one => `small: ${nameOf(one)}`),
    ...controls.filter(one => !nameOf(one)).map(one => `nameless: ${one.outerHTML}`),
  ];
}

for (const theme of ['light', 'dark']) {
  test(`texts on the store's ${theme} pages are easy to read, and controls are large enough and have a name`, async ({ page }) => {
    await openApp(page, { user: 'reader' });
    // Has to be read while the app's page is open. It becomes part of the address, which ties the
    // pages opened directly to this phone and its user.
    const context = await page.evaluate(() => localStorage.getItem('phone/context'));
    // Images never load here, so that they can't move the page.
    await page.route('**/img.*/**', () => {});
    for (const path of PAGES) {
      const host = new URL(STORE).host;
      // Waiting for the full load would never end, as the images get no answer. The theme joins an
      // existing query with '&', as in `/event/first-snow?features=cart&in_app_theme=dark`, and
      // otherwise starts one with '?'.
      await page.goto(`/~store/${JSON.parse(context!)}/${host}${path}${path.includes('?') ? '&' : '?'}in_app_theme=${theme}`, {
        waitUntil: 'domcontentloaded',
      });
      // A soft expectation lets the loop go on, so one run reports the faults of all the pages,
      // labelled by path.
      expect.soft(await page.evaluate(findFaults), path).toEqual([]);
    }
  });
}

test("in the dark theme the store's pages use their own dark design, and only pages of others are inverted", async ({ page }) => {
  await openApp(page, { user: 'reader', theme: 'dark' });
  const look = () =>
    webPage(page)
      .locator('html')
      .evaluate(html => [getComputedStyle(html).filter, getComputedStyle(document.body).backgroundColor]);
  await openLink(page, 'quvo://EventWebView/first-snow');
  await expect(webPage(page).getByRole('heading', { name: '첫눈 기획전' })).toBeVisible();
  expect(await look()).toEqual(['none', 'rgb(26, 26, 26)']);
  // The foreign address contains the store's address in its query. It must still count as foreign,
  // so looking for the store's address anywhere in the link wouldn't do.
  await inWebPage(page, `__navigate('https://evil.example/?return_url=${STORE}/cart')`);
  await expect(webPage(page).getByRole('heading', { name: '당첨을 축하합니다' })).toBeVisible();
  expect((await look())[0]).toContain('invert');
});

test.describe('in a browser that prefers dark pages', () => {
  // Browsers give a frame an opaque background when its colour scheme differs from that of the
  // page around it, which would hide the app behind the checkout.
  test.use({ colorScheme: 'dark' });
  for (const theme of ['light', 'dark']) {
    test(`the app stays visible behind the ${theme} checkout`, async ({ page }) => {
      await openBook(page, EXAMPLE_BOOKS.eBook, { user: 'reader', theme });
      // Only the red channel is compared. Under 70% black, 30% of it remains, so 255 becomes 76.5,
      // and the tolerance of 2 allows for rounding.
      const [before] = await colourAt(page, 4, 400);
      await page.getByText('소장', { exact: true }).click();
      await expect(webPage(page).getByText('결제하기')).toBeVisible();
      // The checkout covers the app with 70% black.
      await expect.poll(async () => Math.abs((await colourAt(page, 4, 400))[0]! - before! * 0.3)).toBeLessThan(2);
    });
  }
});

test('a link on an event page gives the user a coupon, and the back key skips the page that gave it', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, 'quvo://EventWebView/coupon-day');
  await webPage(page).getByRole('link', { name: '쿠폰 받기' }).click();
  await page.getByRole('button', { name: '확인' }).click();
  await expect(webPage(page).getByRole('heading', { name: '만 원 쿠폰 도착' })).toBeVisible();
  // The closed page disappears once the previous one has loaded.
  const left = await page.locator('iframe').elementHandle();
  await back(page);
  // The handle stays bound to this one frame, while a locator would also match the page that
  // replaces it. A second press before the change is complete could hit the wrong page.
  await left!.waitForElementState('hidden');
  // Two presses leave the event altogether. If the page that gave the coupon were still in the
  // history, a frame would remain.
  await back(page);
  await expect(page.locator('iframe')).toHaveCount(0);
  await openLink(page, `quvo://WebView/${encodeURIComponent(`${STORE}/coupon`)}`);
  await expect(webPage(page).getByText('10,000원', { exact: true })).toBeVisible();
});
