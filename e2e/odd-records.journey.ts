import { expect, type Page, test } from '@playwright/test';
import { openApp, openTab, storeHomeHeader } from './phone';

/** Any part of an answer, to be changed. */
type Part = any;

/** The store answers as it does, but for what `spoil` changes in it. */
const spoil = (page: Page, path: string, change: (answer: Part) => void, operation = '') =>
  page.route(`**${path}*`, async route => {
    if (!(route.request().postData() ?? '').includes(operation)) return route.fallback();
    const response = await route.fetch();
    const answer = await response.json();
    change(answer);
    await route.fulfill({ json: answer, response });
  });

const failure = (page: Page) => page.getByText('오류가 발생했습니다.');

test('the store home stands without what is broken in it', async ({ page }) => {
  await spoil(page, '/v2/navigation/**', ({ data: { navigation } }) => {
    const [first] = navigation.children;
    first.children[0].children.push(null, { ...first.children[0].children[0], id: 999, resourceUrl: null, title: '주소 없음' });
    navigation.children.push(null, { id: 998, title: '빈 장르', children: null });
  });
  await spoil(page, '/v2/views/webtoon*', ({ data: { view } }) => {
    view.resources[0].items[0].contents.title = null;
    view.resources.splice(1, 0, null, { ...view.resources[1], layout: null });
  });
  await spoil(page, '/v2/slots*', ({ data: { items } }) => {
    const [first, second, third] = items;
    Object.assign(first.slot, { authors: null, cover: null, ratings: null });
    second.extras = { badges: [{ badgeType: 'a', badgeBackground: null, badgeUrls: null }] };
    third.slot = null;
  });
  const answer = page.waitForResponse(/v2\/slots/);
  await openApp(page, { user: 'reader' });
  await expect(page.getByText('오늘은 무슨 요일 웹툰?')).toBeVisible();
  await expect(storeHomeHeader(page).getByText(/주소 없음|빈 장르/)).toHaveCount(0);
  await page.getByText('오늘은 무슨 요일 웹툰?').scrollIntoViewIfNeeded();
  const { data } = await (await answer).json();
  await expect(page.getByRole('button', { name: data.items[0].slot.title }).first()).toBeVisible();
  await expect(page.getByRole('button', { name: data.items[1].slot.title }).first()).toBeVisible();
  await expect(failure(page)).toHaveCount(0);
});

test('lists go on behind a record that holds nothing', async ({ page }) => {
  const titles: string[] = [];
  const breakFirst = (list: Part[], title: string) => {
    list.unshift(null, {});
    titles.push(title);
  };
  await spoil(
    page,
    '/graphql',
    ({ data: { notifications } }) => breakFirst(notifications.items, notifications.items[0].title),
    'query Notifications(',
  );
  await spoil(
    page,
    '/graphql',
    ({ data: { recentRead } }) => {
      const { bookShell } = recentRead.items[0];
      bookShell.recentReadBookCover = null;
      breakFirst(recentRead.items, bookShell.book.series?.title ?? bookShell.book.title.main);
    },
    'query RecentRead(',
  );
  await spoil(page, '/search/frequently-searched-books', ({ data }) => {
    const { book_items: books } = data[0].category_items[0];
    breakFirst(books, books[0].book.serial?.title ?? books[0].book.title);
  });
  await openApp(page, { tab: 'NotificationCenter', user: 'reader' });
  for (const [index, tab] of ['알림', '내 서재', '검색'].entries()) {
    await openTab(page, tab);
    await expect.poll(() => titles[index]).toBeTruthy();
    await expect(page.getByText(titles[index]!).filter({ visible: true }).first()).toBeVisible();
    await expect(failure(page)).toHaveCount(0);
  }
});
