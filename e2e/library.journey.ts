/*
 * Follows the library through buying, reading, filtering and a change of tabs, with the store and
 * the phone's host simulated. Tests change the conditions through window.host, for example by
 * cutting the connection or making a request fail, and then look at what the page shows. Covered
 * tabs stay in the page, so the filter strip and the book count are located through a helper that
 * skips hidden ones.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import { answerPhone, closeReader, openApp, openBook, openLink, openTab, pressInCheckout, reader, waitInVain } from './phone';

const EBOOK = EXAMPLE_BOOKS.eBook;

/** Leaves out what is on a covered tab. */
const visible = (page: Page, target: Locator) => target.and(page.locator(':not([aria-hidden=true] *)'));
const filterStrip = (page: Page) => visible(page, page.getByTestId('libraryFilterTab'));
const openSubTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

test('a user buys and reads a book, continues it from the library, and reads it offline', async ({ page }) => {
  await openBook(page, EBOOK, { user: 'newcomer' });
  await page.getByTestId('purchaseBar').last().getByText('소장', { exact: true }).click();
  await pressInCheckout(page, '카드로 결제');
  await page.getByTestId('purchaseBar').last().getByText('바로 보기', { exact: true }).click();
  await expect(reader(page)).toBeVisible();
  const title = await reader(page).getByRole('heading').innerText();
  // Page 30 is the mark that both later visits must find again, first from the library and then
  // offline.
  await page.getByRole('slider', { name: '쪽' }).fill('30');
  await closeReader(page);

  await openLink(page, 'quvo://Library/RecentHome');
  const line = page.getByTestId('libraryLine').first();
  await expect(line).toContainText(title);
  await line.getByTestId('readProgress').click();
  await expect(reader(page)).toContainText('30 /');
  await closeReader(page);

  await openTab(page, '홈');
  // The connection is cut while the home tab is in front, so the library has to open without it.
  await page.evaluate(() => window.host.online(false));
  await openTab(page, '내 서재');
  await page.getByRole('button', { name: '다운로드된 콘텐츠 보러 가기' }).click();
  await expect(page.getByTestId(/^shelf-book-/)).toHaveCount(1);
  await page.getByTestId(`shelf-book-${EBOOK}`).click();
  await expect(reader(page)).toContainText('30 /');
});

// Makes one test per tab; the second value is the path of the request that has to fail for it.
for (const [tab, path] of [
  ['최근 본', 'recentReadFilter'],
  ['관심 작품', 'UserInterestBookFilter'],
] as const) {
  test(`the filter sheet of "${tab}" loads its genres again if that failed before`, async ({ page }) => {
    await openApp(page, { tab: 'ZeDare', user: 'reader' });
    // Must come before the library is opened, or the first load of the genres would succeed.
    await page.evaluate(path => window.host.store.answer({ service: 'graphql', path }, { status: 500 }), path);
    await openTab(page, '내 서재');
    await openSubTab(page, tab);
    await expect(filterStrip(page)).toHaveText('전체');
    // Gives the first load time to fail. If the store recovered sooner, that load might succeed
    // and a second one would never be needed.
    await waitInVain(page);
    await page.evaluate(() => window.host.store.reset());
    await filterStrip(page).getByRole('button').click();
    // Demands a count above zero: "12개 작품 보기" matches, "0개 작품 보기" does not.
    await expect(page.getByText(/^[1-9]\d*개 작품 보기$/)).toBeVisible();
    await expect(page.getByRole('button', { name: '만화', exact: true }).last()).toBeVisible();
  });
}

test('a login in the library shows its lists at once, and each list keeps its own filter', async ({ page }) => {
  await openApp(page, { tab: 'Library' });
  await page.getByRole('button', { name: '로그인' }).click();
  await answerPhone(page, '로그인', /책갈피/);
  const strip = filterStrip(page);
  // A locator is resolved anew at every use, so this one follows whichever list is in front after
  // a change of tabs.
  const count = visible(page, page.getByText(/^\d+개 작품$/));
  await expect(strip).toHaveText('전체');
  const all = await count.innerText();

  await strip.getByRole('button').click();
  await page.getByRole('button', { name: '만화', exact: true }).last().click();
  const apply = page.getByText(/^\d+개 작품 보기$/);
  // Turns a label like "7개 작품 보기" into "7개 작품", the form in which the list shows its count once
  // the filter is applied.
  const narrowed = (await apply.innerText()).replace(' 보기', '');
  expect(narrowed).not.toBe(all);
  await apply.click();
  await expect(strip).toHaveText('만화');
  await expect(count).toHaveText(narrowed);

  await openSubTab(page, '관심 작품');
  // The first list is still narrowed at this point, so a shared filter would show here.
  await expect(strip).toHaveText('전체');
  await openSubTab(page, '최근 본');
  await strip.getByRole('button').click();
  await page.getByText('초기화', { exact: true }).click();
  await expect(count).toHaveText(all);
});

test('the library shows the last tab when the host reports two at once', async ({ page }) => {
  await openApp(page, { tab: 'Library', user: 'newcomer' });
  const edit = page.getByRole('button', { name: '편집', exact: true });
  await expect(edit).toBeVisible();
  // Both reports are sent in one go, so the second arrives before the page can settle on the
  // first. The value 0 comes last and must win, which the title of the edit screen confirms.
  await page.evaluate(() => [1, 0].forEach(tab => window.host.emit('RNLibraryManager', 'libraryTabChanged', tab)));
  await edit.click();
  await expect(page.getByText('최근 본 편집')).toBeVisible();
});
