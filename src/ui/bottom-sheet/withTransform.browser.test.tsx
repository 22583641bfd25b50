import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Analytics } from '#/analytics/Analytics';
import { SwipeTabView } from '#/ui/tabs/SwipeTabView';
import { host } from '#host';
import { centre, finger } from '#host/testing/finger';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { drag, handle, raised, restingHeight } from '#host/testing/sheet';
import type { SheetContentsProps } from './frame';
import { Sheet } from './Sheet';
import { BottomSheetGestureDirection } from './sheet-gestures';
import { useBottomSheetSize } from './sheet-size';
import { TabViewWrapper } from './TabViewWrapper';
import type { SheetProps } from './withTransform';

const phone = { width: 390, height: 800, insets: { top: 44, bottom: 34, left: 0, right: 0 } };
const tablet = { ...phone, width: 1024, height: 768 };

const logEvent = vi.spyOn(Analytics, 'logEvent').mockImplementation(() => {});
let direction: SheetContentsProps['gestureDirection'];

function Lines({ count, gestureDirection, onScrollEndDragContents }: SheetContentsProps & { count: number }) {
  useEffect(() => {
    direction = gestureDirection;
  });
  return (
    <View style={{ height: useBottomSheetSize().tabViewHeight }}>
      <TabViewWrapper tabHidden onScrollEndDragContents={onScrollEndDragContents}>
        <View style={{ height: count * 40 }}>
          <Text>첫 줄</Text>
        </View>
      </TabViewWrapper>
    </View>
  );
}

const Stack = createStackNavigator<Record<string, undefined>>();
const navigation = createNavigationContainerRef<Record<string, undefined>>();
const screen = () => navigation.getCurrentRoute()?.name;

/** Renders two screens, and opens the sheet as a third above them. */
async function open(props: Partial<SheetProps<{ count: number }>> & { count?: number } = {}, window = phone) {
  const { count = 2, ...rest } = props;
  const draw = (shown: object) =>
    render(
      <NavigationContainer ref={navigation} initialState={{ index: 1, routes: [{ name: 'Home' }, { name: 'Book' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'transparentModal', animation: 'none' }}>
          <Stack.Screen name="Home">{() => null}</Stack.Screen>
          <Stack.Screen name="Book">{() => null}</Stack.Screen>
          <Stack.Screen name="Sheet">
            {() => <Sheet screenName="book" contentsViewProps={{ component: Lines, props: { count } }} {...rest} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
      shown,
    );
  draw(window);
  await expect.poll(() => navigation.isReady()).toBe(true);
  navigation.navigate('Sheet');
  if (window === phone) expect(await restingHeight()).toBe(400);
  return draw;
}

beforeEach(async () => {
  host.device({ os: 'android' });
  logEvent.mockClear();
  await page.viewport(390, 800);
});

test('the sheet follows its dragged handle, then opens fully, which is logged once', async () => {
  await open();
  const from = centre(handle()!);
  await finger.down(from);
  await finger.move({ x: from.x, y: from.y - 100 });
  await finger.move({ x: from.x, y: from.y - 300 });
  await expect.poll(raised).toBe(700);
  expect(logEvent).not.toHaveBeenCalled();
  await finger.up();
  await expect.poll(raised).toBe(756);
  await expect.poll(() => logEvent).toHaveBeenCalledTimes(1);
  await finger.tap(handle()!);
  await pause(700);
  expect(raised()).toBe(756);
  expect(logEvent.mock.calls).toEqual([['book', 'swipe', 'bottom_sheet_up']]);
});

test('a raised sheet stays raised when the window changes', async () => {
  const { insets } = phone;
  const draw = await open();
  await finger.tap(handle()!);
  await expect.poll(raised).toBe(756);
  draw({ ...phone, insets: { ...insets, top: 20 } });
  await expect.poll(raised).toBe(780);
});

test.each([
  ['the handle, dragged down a little', () => drag(centre(handle()!), 5)],
  ['the backdrop', () => userEvent.click(document.body, { position: { x: 195, y: 100 }, force: true })],
  ['the back key', async () => host.back()],
  ['Escape', () => userEvent.keyboard('{Escape}')],
])('%s closes the half-raised sheet, which navigates back', async (_, close) => {
  await open();
  const start = performance.now();
  await close();
  await expect.poll(screen, { interval: 10 }).toBe('Book');
  expect(performance.now() - start).toBeGreaterThan(400);
});

test('the second press of a double tap does not close a sheet that is still opening', async () => {
  const press = () => userEvent.click(document.body, { position: { x: 195, y: 100 }, force: true });
  // The fade is slow enough for a busy machine to press in time.
  await open({ animationOptions: { backdropOpacityDuration: 4000 } });
  await press();
  await pause(500);
  expect([screen(), raised()]).toEqual(['Sheet', 400]);
  await pause(3500);
  await press();
  await expect.poll(screen).toBe('Book');
});

test('a closing sheet that is removed by a navigation does not close another screen', async () => {
  await open();
  host.back();
  while (raised() === 400) await new Promise(requestAnimationFrame);
  navigation.goBack();
  await pause(800);
  expect(screen()).toBe('Book');
});

test('a screen that opens over the sheet while it closes stays open', async () => {
  await open();
  host.back();
  navigation.dispatch(StackActions.push('Home'));
  await expect.poll(() => navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['Home', 'Book', 'Home']);
});

test('a sheet goes on closing when the window changes from phone to tablet size', async () => {
  const draw = await open();
  host.back();
  draw(tablet);
  await expect.poll(screen).toBe('Book');
});

test('contents scroll without closing the sheet; a pull from their top closes it when it is fully raised', async () => {
  const closeBottomSheet = vi.fn();
  await open({ count: 60, closeBottomSheet });
  const middle = { x: 195, y: 500 };
  const lineTop = () => page.getByText('첫 줄').element().getBoundingClientRect().top - handle()!.getBoundingClientRect().top;
  const start = lineTop();

  await drag(middle, 100);
  await pause(400);
  await expect.poll(() => [raised(), direction?.current]).toEqual([400, BottomSheetGestureDirection.VERTICAL]);
  await drag(middle, -250);
  await expect.poll(() => [raised(), direction?.current]).toEqual([756, BottomSheetGestureDirection.HORIZONTAL]);
  await expect.poll(lineTop).toBeLessThan(start - 150);
  await drag(middle, 280);
  await pause(700);
  await expect.poll(() => [raised(), lineTop()]).toEqual([756, start]);
  await drag(middle, 160);
  await expect.poll(() => closeBottomSheet).toHaveBeenCalledTimes(1);
  expect(screen()).toBe('Sheet');
});

test('scrolling back in one tab does not close the sheet on iOS, which reports the scroll offset after the touch', async () => {
  host.device({ os: 'ios' });
  let scrolled: SheetContentsProps['onScrollEndDragContents'];
  function Page({ onScrollEndDragContents }: SheetContentsProps) {
    useEffect(() => {
      scrolled = onScrollEndDragContents;
    });
    return <Text style={{ height: 300 }}>본문</Text>;
  }
  await open({ contentsViewProps: { component: Page, props: { count: 2 } } });
  await finger.tap(handle()!);
  await expect.poll(raised).toBe(756);
  const tell = () => queueMicrotask(() => scrolled?.({ nativeEvent: { contentOffset: { x: 0, y: 250 } } } as never));
  window.addEventListener('touchend', tell, { once: true });
  await drag({ x: 195, y: 500 }, 160);
  await pause(700);
  expect([screen(), raised()]).toEqual(['Sheet', 756]);
});

test('a short pull down makes the tabs of a sheet ignore one swipe, not all', async () => {
  const Tabs = ({ gestureDirection, onScrollEndDragContents }: SheetContentsProps) => (
    <SwipeTabView
      contentsViewPropsList={['하나', '둘'].map(tabTitle => ({ component: Lines, props: { count: 2 }, tabTitle }))}
      {...{ gestureDirection, onScrollEndDragContents }}
    />
  );
  await open({ contentsViewProps: { component: Tabs, props: { count: 2 } } });
  const middle = { x: 195, y: 600 };
  const isSecondOpen = () => page.getByRole('tab', { name: '둘', selected: true }).query() !== null;
  const swipe = async () => {
    await finger.drag(middle, { x: -150 });
    await finger.up();
    await pause(500);
  };
  await drag(middle, 60);
  await swipe();
  expect(isSecondOpen()).toBe(false);
  await swipe();
  await expect.poll(isSecondOpen).toBe(true);
});

test('in a wide window the sheet is a card that no drag closes', async () => {
  await page.viewport(1024, 768);
  await open({ count: 60 }, tablet);
  const card = () => page.getByTestId('themedScrollView').element().getBoundingClientRect();
  await expect.element(page.getByText('첫 줄')).toBeVisible();
  expect([card().left, card().width, handle(), direction]).toEqual([281.5, 461, null, undefined]);
  await drag(centre(page.getByTestId('themedScrollView').element()), 200);
  await pause(600);
  expect(screen()).toBe('Sheet');
  host.back();
  await expect.poll(screen).toBe('Book');
});
