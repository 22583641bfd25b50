/*
 * Tests the library inside a real tab navigator with one neighbour to leave for. Tabs change
 * through link parameters and through presses on the host's tab bar. The results are read from the
 * calls that the host recorded, from the logged events and from the signed-out views on the page.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Analytics } from '#/analytics/Analytics';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { queryClient } from '#/store/query-client';
import { initialSlices } from '#/store/slices';
import { host } from '#host';
import { render } from '#host/testing/render';
import { Library } from './Library';
import { getAskedTab } from './useLibraryTab';

const Tab = createBottomTabNavigator();

function open(params?: object) {
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  render(
    <NavigationContainer ref={navigation}>
      <Tab.Navigator screenOptions={{ headerShown: false }} tabBar={() => null}>
        <Tab.Screen name="Library" component={Library} initialParams={params} />
        <Tab.Screen name="GenreHome">{() => null}</Tab.Screen>
      </Tab.Navigator>
    </NavigationContainer>,
  );
  return navigation;
}

/**
 * With nobody signed in, each mounted list shows one such view, hidden or not. The count therefore
 * tells how many lists are mounted.
 */
const signedOutViews = () => page.getByTestId('needAuthorization').elements().length;
/**
 * The first argument of each call to the method, in call order. For both methods used here, that
 * is a tab index.
 */
const moves = (method = 'tabMoveRequired') =>
  host.calls('RNLibraryManager').flatMap(call => (call.method === method ? [call.args[0]] : []));
const press = (tab: number) => page.getByTestId(`library-tab-${tab}`).click();

beforeEach(() => {
  host.reset();
  vi.restoreAllMocks();
});

// The part after the question mark is ignored. An unknown name, such as the lower-case shelf,
// falls back to tab 0.
test.each([
  ['Shelf?t=1700000000000', 1],
  ['PurchasedBooks', 2],
  ['InterestContents', 3],
  ['RecentHome', 0],
  ['shelf', 0],
])('a link to %s opens tab %i', (name, tab) => expect(getAskedTab(name)).toBe(tab));

test('shows the tab that the host reports, and logs how the user got there', async () => {
  const logEvent = vi.spyOn(Analytics, 'logEvent');
  const tabEvents = () =>
    logEvent.mock.calls.flatMap(([, action, target, params]) => (target === 'tab' ? [[action, params!.isDeeplink]] : []));
  const navigation = open();
  await expect.poll(tabEvents).toEqual([['open', false]]);

  navigation.navigate('Library', { tab: 'Shelf?t=1' });
  await expect.poll(tabEvents).toHaveLength(2);
  // Leaves the shelf, so that the next link has a tab to change.
  await press(3);
  // The previous link requested the same tab.
  navigation.navigate('Library', { tab: 'Shelf?t=2' });
  await expect.poll(tabEvents).toHaveLength(4);
  navigation.navigate('Library', { isUserAction: true, randomKey: 1, tab: 'PurchasedBooks' });
  await expect.poll(tabEvents).toHaveLength(5);
  expect(tabEvents().slice(1)).toEqual([
    ['open', true],
    ['select', false],
    ['select', false],
    ['select', false],
  ]);
  // The two shelf links and the purchased books ask the host to move. The press on tab 3 is
  // missing, because the host made that move itself.
  expect(moves()).toEqual([1, 1, 2]);

  host.clear();
  ScreenBridge.emitScrollToTop('Library');
  // Two calls, because Library registers one scroll handler for each of its two lists, and both
  // pass the request on when neither list is shown.
  expect(moves('scrollToTop')).toEqual([2, 2]);
  await press(0);
  host.clear();
  ScreenBridge.emitScrollToTop('Library');
  // The recent list is visible now and scrolls itself, so the host is asked nothing.
  expect(moves('scrollToTop')).toEqual([]);
});

test('always shows the shelf if the passcode lock allows only downloaded books', async () => {
  // Set before the screen opens, and it must win over both the initial index and the link, which
  // ask for tab 3.
  queryClient.setQueryData(['Settings'], { ...initialSlices.Settings, isOnlyViewingDownloadedBooksOnPasscodeLock: true });
  open({ initialTabIndex: 3, tab: 'InterestContents' });
  await expect.poll(() => moves()).toEqual([1]);
  expect(signedOutViews()).toBe(0);
});

test('lists mount when first shown, and hidden ones unmount when the user leaves the library', async () => {
  const navigation = open();
  await expect.poll(signedOutViews).toBe(1);
  await press(3);
  await expect.poll(signedOutViews).toBe(2);
  await press(1);
  // The shelf covers no list with its own view, yet both stay mounted while the library has focus.
  expect(signedOutViews()).toBe(2);
  navigation.navigate('GenreHome');
  await expect.poll(signedOutViews).toBe(0);
});
