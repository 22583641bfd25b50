/*
 * Runs the set list and the shelf list in a browser against a test host that records requests and
 * can be told to fail. The tests check what is visible together with how often, and with which
 * query, a path was requested. They cover repeated requests after a failure, the first page of a
 * set that comes from the route, and the events that make a set reload.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { ContentsHomeSectionType } from '#/analytics/names';
import { RouteName } from '#/base/route-names';
import { forgetUser } from '#/models/account/forget-user';
import { queryClient } from '#/store/query-client';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { ContentsHomeSetBookList } from './ContentsHomeSetBookList';
import { ContentsHomeVerticalBookList } from './ContentsHomeVerticalBookList';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef();
/**
 * Serves as the model for the volumes of the sets below, which override its title and, where
 * several are needed, its id.
 */
const volume = await storeBook('20020001');

beforeEach(async () => {
  await page.viewport(390, 844);
  // The tests count requests exactly and set up failing answers, so neither may be left over from
  // the test before.
  await host.store.reset();
  await host.store.clearRequests();
});

function open(name: RouteName, component: ComponentType, params: object) {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ cardStyle: { flex: 1 }, headerShown: false }}>
        <Stack.Screen name={name} component={component} initialParams={params} />
        <Stack.Screen name={RouteName.ContentsHomeStack}>{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { width: 390, height: 844, insets: { top: 44, bottom: 34, left: 0, right: 0 } },
  );
}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
/**
 * Gives the queries sent to one path, oldest first. First and next pages share a path, so both are
 * counted.
 */
const asked = async (path: string) => (await host.store.requests()).flatMap(({ path: one, query }) => (one === path ? [query] : []));

/**
 * Takes the first element whose content is over 1000 pixels taller than its box, so the list needs
 * enough rows to be found. Going to the top first makes the jump to the end a real scroll even if
 * the list was already there. The pauses give the list time to react.
 */
async function scrollThrough() {
  const list = [...document.querySelectorAll('*')].find(element => element.scrollHeight > element.clientHeight + 1000)!;
  list.scrollTop = 0;
  await pause(200);
  list.scrollTop = list.scrollHeight;
  await pause(500);
}

// The two types send the same order in different forms: a collection inside a search query, a
// serial as a parameter of its own.
test.each([
  [ContentsHomeSectionType.Collection, '322', '/v1/collections/322', { query: 'order:latest' }],
  [ContentsHomeSectionType.Serial, '20020001', '/v1/books/serials/20020001', { order: 'latest' }],
])('a %s loads page by page, and a failed page can be requested again', async (type, id, path, order) => {
  // Only the first request fails, so the press on the refresh button below succeeds.
  await host.store.answer({ path }, { status: 500, times: 1 });
  open(RouteName.ContentsHomeVerticalBookList, ContentsHomeVerticalBookList, { section: { id, title: '모음', total: 1234, type } });
  await expect.element(page.getByText('1,234개 작품')).toBeVisible();
  await page.getByText('새로고침').click();
  await expect.poll(() => page.getByText('새로고침').elements().length).toBe(0);
  await expect.poll(() => document.querySelectorAll('img').length).toBeGreaterThan(5);
  // The failed request and its repetition, both with the chosen order.
  expect(await asked(path)).toMatchObject([order, order]);

  await host.store.answer({ path }, { status: 500, times: 1 });
  await scrollThrough();
  await expect.poll(async () => (await asked(path)).length).toBe(3);
  // A failed page isn't requested again until the user scrolls on.
  const scrollOn = async () => {
    await scrollThrough();
    return (await asked(path)).length;
  };
  // Each attempt scrolls again, which takes at least 700 ms because of the pauses, so the longer
  // timeout leaves room for several attempts.
  await expect.poll(scrollOn, { timeout: 8000 }).toBeGreaterThan(3);
  // Skips the two requests for the first page. The third has an offset above 0, which marks it as
  // a next page, and the fourth must equal it: a failure may not make the list skip a page.
  const [, , failed, again] = await asked(path);
  expect(failed).toMatchObject({ ...order, offset: expect.stringMatching(/^[1-9]/) });
  expect(again).toEqual(failed);
});

test.each([
  ['loads when the user scrolls', false],
  ['that fails is not requested again', true],
])('the first volumes of a set are shown at once; a next page %s', async (_, isFailing) => {
  const path = '/v1/books/sets/1112006';
  // No `times` here, because the test expects no second request at all.
  if (isFailing) await host.store.answer({ path }, { status: 500 });
  // The ids differ because the list builds its row keys from them. Twenty rows also make the list
  // long enough for `scrollThrough`.
  const setBooks = numbers(20).map(number => ({ ...volume, bookId: `V${number}`, displayTitle: `${number}권.` }));
  // Has the same path as above, so `asked` counts the request for this page.
  const nextPage = encodeURIComponent(`${path}?camel_case=true&offset=2`);
  const params = { bookId: '1112006', needsAdultsOnlyBadge: true, nextPage, setBooks, totalCount: 40 };
  open(RouteName.ContentsHomeSetBookList, ContentsHomeSetBookList, params);
  await expect.element(page.getByText('0권.', { exact: true })).toBeVisible();
  await expect.element(page.getByText('세트 구성 총 40권')).toBeVisible();

  await scrollThrough();
  await expect.poll(async () => (await asked(path)).length).toBe(1);
  // Scrolls to the end once more, to show that neither a failed nor a loaded page is requested
  // again. After a failure the last given volume is still there.
  await scrollThrough();
  await expect.element(page.getByText(isFailing ? '19권.' : /역사 12/)).toBeVisible();
  expect(await asked(path)).toHaveLength(1);
  await expect.poll(() => page.getByRole('progressbar').elements()).toEqual([]);
});

test.each([
  ['another user, who owns other volumes', () => forgetUser(queryClient)],
  [
    'a user who returns from a volume and may have bought it',
    async () => {
      navigation.dispatch(StackActions.push(RouteName.ContentsHomeStack));
      // Gives the set's screen time to lose the focus, so that going back counts as a return.
      await pause(500);
      navigation.goBack();
    },
  ],
])('the volumes of a set are reloaded for %s', async (_, change) => {
  // The title exists only in the route's parameters, so it shows whether the list still holds the
  // given volume or a reloaded one.
  const params = { bookId: '1112006', needsAdultsOnlyBadge: true, setBooks: [{ ...volume, displayTitle: '옛 권' }], totalCount: 1 };
  open(RouteName.ContentsHomeSetBookList, ContentsHomeSetBookList, params);
  await expect.element(page.getByText('옛 권')).toBeVisible();
  // The given volume is shown without a request, so the reload below must come from the change.
  expect(await asked('/v1/books/sets/1112006')).toEqual([]);
  await change();
  await expect.element(page.getByText(/역사 1/).first()).toBeVisible();
  expect(page.getByText('옛 권').elements()).toEqual([]);
});
