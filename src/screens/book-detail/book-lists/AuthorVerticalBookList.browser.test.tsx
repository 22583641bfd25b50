/*
 * Renders the author list inside a real navigation stack and checks it through what is on the
 * screen, the logged events and the current route. One stored book is copied under different
 * titles to make the sections. The first test follows a user from the opening tab to a book of the
 * second author, and the other compares the layout with and without tabs.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import type { RouteParams } from '#/context/route-params';
import { storeBook } from '#host/testing/books';
import { render } from '#host/testing/render';
import { AuthorVerticalBookList } from './AuthorVerticalBookList';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef();
const logEvent = vi.spyOn(Analytics, 'logEvent');
/**
 * Loaded once for both tests. The copies differ only in their titles, so whichever row is pressed,
 * the expected id is this book's `delegateId`.
 */
const book = await storeBook('20020001');

beforeEach(async () => {
  // The first test compares the whole list of calls, so calls from an earlier test would make it
  // fail.
  logEvent.mockClear();
  await page.viewport(390, 844);
});

const section = (title: string, count = 4) => ({
  title,
  initialBooks: Array.from({ length: count }, (_, index) => ({ ...book, displayTitle: `${title}의 책 ${index}` })),
});

/**
 * The key changes with the number of sections, so a second call in the same test builds a new
 * container. That matters because a route takes its `initialParams` when it is created.
 */
function open(sectionList: RouteParams['ContentsHomeAuthorBookList']['sectionList']) {
  const params = { sectionList, title: '작가의 다른 작품' };
  render(
    <NavigationContainer ref={navigation} key={sectionList.length}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={RouteName.ContentsHomeAuthorBookList} component={AuthorVerticalBookList} initialParams={params} />
        <Stack.Screen name={RouteName.ContentsHomeStack}>{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { width: 390, height: 844, insets: { top: 44, bottom: 34, left: 0, right: 0 } },
  );
}

const top = (text: string) => page.getByText(text, { exact: true }).element().getBoundingClientRect().top;

test('each author with books has a tab, and its books can be opened', async () => {
  open([section('김하나'), section('아무도', 0), section('이둘')]);
  await expect.element(page.getByText('김하나의 책 0')).toBeVisible();
  // Comparing all calls, not just the last, also proves that opening logs a single event.
  await expect.poll(() => logEvent.mock.calls).toEqual([['author_list', 'open', 'tab', { index: 0, title: '김하나' }]]);
  expect(page.getByText('아무도').elements()).toEqual([]);

  // The exact match leaves out the book titles, which begin with the author's name. The expected
  // index is 1 although this author was passed third, because the author without books is dropped
  // before the tabs are numbered.
  await page.getByText('이둘', { exact: true }).last().click();
  await expect.poll(() => logEvent.mock.lastCall).toEqual(['author_list', 'select', 'tab', { actionType: 'tab', index: 1, title: '이둘' }]);

  // The two polls wait until the book's left edge lies within the 390 wide window, so the click
  // comes after the second author's page has moved in.
  await expect.poll(() => Math.round(page.getByText('이둘의 책 2').element().getBoundingClientRect().left)).toBeGreaterThan(0);
  await expect.poll(() => Math.round(page.getByText('이둘의 책 2').element().getBoundingClientRect().left)).toBeLessThan(390);
  await page.getByText('이둘의 책 2').click();
  const from = { from: 'author_list', id: book.delegateId, target: 'author' };
  await expect
    .poll(() => navigation.getCurrentRoute())
    .toMatchObject({ name: 'ContentsHomeStack', params: { screen: 'ContentsHome', params: from } });
  expect(logEvent).toHaveBeenLastCalledWith('author_list', 'select', 'item', {
    index: 2,
    itemId: book.delegateId,
    sectionTitle: '작가의 다른 작품',
    type: 'author',
  });
});

test('a single author is shown without tabs', async () => {
  open([section('김하나'), section('이둘')]);
  await expect.element(page.getByText('김하나의 책 0')).toBeVisible();
  // Measured before the second `open`, which replaces the list with tabs.
  const withTabs = top('김하나의 책 0');
  open([section('김하나')]);
  await expect.element(page.getByText('김하나의 책 0')).toBeVisible();
  // Height of the tabs and of the hairline under them.
  await expect.poll(() => Math.floor(withTabs - top('김하나의 책 0'))).toBeOneOf([48, 49]);
});
