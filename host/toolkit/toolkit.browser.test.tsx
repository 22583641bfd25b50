import NetInfo from '@react-native-community/netinfo';
import type { ReactNode } from 'react';
import {
  AppState,
  BackHandler,
  FlatList,
  Keyboard,
  Modal,
  Platform,
  Pressable,
  ScrollView,
  Text,
  TextInput,
  useColorScheme,
  View,
  type ViewStyle,
} from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cdp, page, userEvent } from 'vitest/browser';
import { host } from '#host';
import { finger, onBrowserPage } from '../testing/finger';
import { openWindow } from '../testing/open-window';
import { pause } from '../testing/pause';

let appWindow: ReturnType<typeof openWindow>;
const draw = (screen: ReactNode) => appWindow.draw(screen);

beforeEach(() => {
  appWindow = openWindow();
});
afterEach(() => {
  appWindow.close();
  host.reset();
});

/** Drags with the button held, in the page's own coordinates. */
async function dragMouse(from: { x: number; y: number }, to: { x: number; y: number }) {
  const send = (type: string, point: { x: number; y: number }) =>
    cdp().send('Input.dispatchMouseEvent', { type, ...onBrowserPage(point), button: 'left', buttons: 1, clickCount: 1 } as never);
  await send('mousePressed', from);
  for (let step = 1; step <= 5; step += 1) {
    await send('mouseMoved', { x: from.x + ((to.x - from.x) * step) / 5, y: from.y + ((to.y - from.y) * step) / 5 });
  }
  await send('mouseReleased', to);
}

test('a mouse presses and drags like a finger', async () => {
  const calls = vi.fn();
  const tell = (name: string) => () => calls(name);
  draw(
    <ScrollView
      testID="scroll"
      onScrollBeginDrag={tell('begin')}
      onScrollEndDrag={tell('end')}
      onMomentumScrollEnd={tell('still')}
      onTouchStart={event => calls('touch', Math.round(event.nativeEvent.pageY))}
    >
      <Pressable onPress={tell('press')} style={{ height: 3000 }}>
        <Text>긴 화면</Text>
      </Pressable>
    </ScrollView>,
  );
  await expect.element(page.getByText('긴 화면')).toBeVisible();
  const scroller = document.querySelector('[data-testid="scroll"]')!;

  await page.getByText('긴 화면').click();
  expect(calls.mock.calls.map(([name]) => name)).toEqual(['touch', 'press']);

  calls.mockClear();
  await dragMouse({ x: 200, y: 600 }, { x: 200, y: 200 });
  await expect.poll(() => calls.mock.calls.at(-1)).toEqual(['still']);
  expect(calls.mock.calls).toEqual([['touch', 600], ['begin'], ['end'], ['still']]);
  expect(scroller.scrollTop).toBeGreaterThanOrEqual(390);

  // At the top of the list nothing scrolls, but the drag is reported.
  scroller.scrollTop = 0;
  await pause(200);
  calls.mockClear();
  await dragMouse({ x: 200, y: 200 }, { x: 200, y: 400 });
  expect(calls.mock.calls).toEqual([['touch', 200], ['begin'], ['end']]);
});

test('an element receives touches within its hit slop, except where a later element covers it', async () => {
  const pressed = vi.fn();
  const button = (name: string, left: number, hitSlop?: number) => (
    <Pressable
      key={name}
      accessibilityLabel={name}
      hitSlop={hitSlop}
      onPress={() => pressed(name)}
      style={{ position: 'absolute', top: 100, left, width: 40, height: 40 }}
    />
  );
  draw([button('under', 50), button('wide', 100, 20), button('over', 150)]);
  await expect.element(page.getByLabelText('over')).toBeInTheDocument();
  // Browsers move a finger's touches to the likely target, so this test uses the mouse.
  for (const [x, y] of [
    [85, 120],
    [145, 120],
    [120, 155],
    [155, 120],
    [120, 165],
  ] as const) {
    await dragMouse({ x, y }, { x, y });
  }
  await expect.poll(() => pressed.mock.calls.flat()).toEqual(['wide', 'wide', 'wide', 'over']);
});

test.each(['android', 'ios'] as const)('a list pulled down at its top refreshes on %s', async os => {
  host.device({ os });
  const calls = vi.fn();
  draw(
    <FlatList
      data={['첫 줄', '둘째 줄']}
      renderItem={({ item }) => <Text>{item}</Text>}
      refreshing={false}
      onRefresh={() => calls('refresh')}
      onMomentumScrollEnd={event => calls(event.nativeEvent.contentOffset.y < 0)}
    />,
  );
  await expect.element(page.getByText('첫 줄')).toBeVisible();
  const pull = async (by: number) => {
    await finger.down({ x: 200, y: 100 });
    for (let y = 10; y <= by; y += 10) await finger.move({ x: 200, y: 100 + y });
    await finger.up();
  };
  await pull(50);
  expect(calls).not.toHaveBeenCalled();
  await pull(150);
  // An iPhone's list also reports that it rests below its top.
  await expect.poll(() => calls.mock.calls.flat()).toEqual(os === 'ios' ? ['refresh', true] : ['refresh']);
});

test('a text reports its lines, except those that are cut off', async () => {
  const lines = vi.fn();
  const text = 'mmmmm nnnnn wwwww';
  const draws = (numberOfLines?: number) =>
    draw(
      <Text
        style={{ width: 80, fontSize: 16, lineHeight: 20 }}
        numberOfLines={numberOfLines}
        onTextLayout={event => lines(event.nativeEvent.lines)}
      >
        {text}
      </Text>,
    );
  draws();
  await expect.poll(() => lines.mock.lastCall?.[0].map((line: { text: string }) => line.text.trim())).toEqual(text.split(' '));
  draws(2);
  await expect.poll(() => lines.mock.lastCall?.[0].length).toBe(2);
});

test('the back key goes to the open modal, then to the latest listener, then leaves the app', async () => {
  const calls = vi.fn();
  const older = BackHandler.addEventListener('hardwareBackPress', () => void calls('older'));
  const newer = BackHandler.addEventListener('hardwareBackPress', () => {
    calls('newer');
    return calls.mock.calls.length < 3;
  });
  const close = () => calls('close');
  draw(
    <Modal visible onRequestClose={close}>
      <Text>창</Text>
    </Modal>,
  );
  await expect.element(page.getByText('창')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  draw(<Modal visible={false} onRequestClose={close} />);
  await expect.element(page.getByText('창')).not.toBeInTheDocument();
  await userEvent.keyboard('{Escape}');
  expect(AppState.currentState).toBe('active');
  host.back();
  expect(calls.mock.calls.flat()).toEqual(['close', 'newer', 'newer', 'older']);
  expect(AppState.currentState).toBe('background');
  older.remove();
  newer.remove();
});

test('the keyboard stays open between two fields, and the back key hides it before it closes the screen', async () => {
  const calls = vi.fn();
  const listeners = ['keyboardDidShow', 'keyboardDidHide'].map(name => Keyboard.addListener(name as 'keyboardDidShow', () => calls(name)));
  const back = BackHandler.addEventListener('hardwareBackPress', () => !calls('back'));
  draw(
    <View>
      <TextInput aria-label="하나" />
      <TextInput aria-label="둘" />
    </View>,
  );
  await page.getByLabelText('하나').click();
  await page.getByLabelText('둘').click();
  host.back();
  await expect.poll(() => Keyboard.isVisible()).toBe(false);
  host.back();
  expect(calls.mock.calls.flat()).toEqual(['keyboardDidShow', 'keyboardDidHide', 'back']);
  [...listeners, back].forEach(listener => listener.remove());
});

test('dragging a list hides the keyboard, scrolling it by code does not', async () => {
  draw(
    <View style={{ flex: 1 }}>
      <ScrollView keyboardDismissMode="on-drag" testID="scroll">
        <View style={{ height: 3000 }} />
      </ScrollView>
      <TextInput aria-label="글" />
    </View>,
  );
  await page.getByLabelText('글').click();
  document.querySelector('[data-testid="scroll"]')!.scrollTop = 500;
  await pause(300);
  expect(Keyboard.isVisible()).toBe(true);
  await dragMouse({ x: 200, y: 600 }, { x: 200, y: 200 });
  await expect.poll(() => Keyboard.isVisible()).toBe(false);
});

test('changes of theme, network, activity and platform reach the app', async () => {
  function Phone() {
    return (
      <View>
        <Text>{useColorScheme()}</Text>
      </View>
    );
  }
  draw(<Phone />);
  await expect.element(page.getByText('light')).toBeVisible();
  host.theme('dark');
  await expect.element(page.getByText('dark')).toBeVisible();

  const network = vi.fn();
  const stop = NetInfo.addEventListener(({ isConnected, isInternetReachable }) => network(isConnected, isInternetReachable));
  await expect.poll(() => network.mock.lastCall).toEqual([true, true]);
  host.online(false);
  expect(network.mock.lastCall).toEqual([false, false]);
  expect(await NetInfo.fetch()).toMatchObject({ isConnected: false });
  host.online(true);
  const answer = NetInfo.refresh();
  host.online(false);
  await answer;
  expect(await NetInfo.fetch()).toMatchObject({ isConnected: false });
  stop();

  const activity = vi.fn();
  const listener = AppState.addEventListener('change', activity);
  host.background();
  host.foreground();
  expect(activity.mock.calls.flat()).toEqual(['background', 'active']);
  listener.remove();

  host.device({ os: 'ios' });
  expect([Platform.OS, Platform.select({ ios: 1, android: 2 })]).toEqual(['ios', 1]);
});

test.each([
  { numberOfLines: 1, os: 'android', cut: /^은.*….*화$/ },
  { numberOfLines: 2, os: 'ios', cut: /^은.*….*화$/ },
  // Android only cuts a single line in the middle.
  { numberOfLines: 2, os: 'android', cut: /^은[^…]*[^화]$/ },
] as const)(
  'on $os a long text of $numberOfLines lines is cut in the middle, and one that fits is not cut',
  async ({ cut, numberOfLines, os }) => {
    host.device({ os });
    const title = '은퇴한 우표상의 두 번째 봄과 여름과 가을과 겨울이 지나간 자리 120화';
    const inWidth = (width: number) =>
      draw(
        <View style={{ width }}>
          <Text testID="title" numberOfLines={numberOfLines} ellipsizeMode="middle">
            <View style={{ width: 20, height: 10 }} />
            {title}
          </Text>
        </View>,
      );
    const text = page.getByTestId('title');
    inWidth(80);
    await expect.element(text).toHaveTextContent(cut);
    expect(text.element().scrollHeight).toBe(text.element().clientHeight);
    inWidth(700);
    await expect.element(text).toHaveTextContent(title);
  },
);

test('the mouse wheel scrolls a list under a transparent touch area, but not under a sheet', async () => {
  const listUnder = (colour?: string) =>
    draw(
      <View style={{ flex: 1 }}>
        <ScrollView testID="scroll">
          <View style={{ height: 3000 }} />
        </ScrollView>
        <View style={{ position: 'absolute', width: 100, height: 400, backgroundColor: colour, touchAction: 'none' } as ViewStyle} />
      </View>,
    );
  const scrolled = () => page.getByTestId('scroll').element().scrollTop;
  const turn = () =>
    cdp().send('Input.dispatchMouseEvent', { type: 'mouseWheel', ...onBrowserPage({ x: 50, y: 200 }), deltaX: 0, deltaY: 100 } as never);
  listUnder('white');
  await expect.element(page.getByTestId('scroll')).toBeVisible();
  await turn();
  await pause(200);
  expect(scrolled()).toBe(0);
  listUnder();
  await turn();
  await expect.poll(scrolled).toBe(100);
});
