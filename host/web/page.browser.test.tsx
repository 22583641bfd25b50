import { createRef, type ReactNode } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { openWindow } from '../testing/open-window';

const SHOP = 'https://quvo.com.localhost';
let appWindow: ReturnType<typeof openWindow>;

beforeEach(() => {
  appWindow = openWindow();
});
afterEach(async () => {
  appWindow.close();
  await host.store.reset();
  host.reset();
});

const draw = (view: ReactNode) => appWindow.draw(view);
const serve = (path: string, body: string, reply = {}) =>
  host.store.answer({ service: 'web', path }, { body, headers: { 'Content-Type': 'text/html; charset=utf-8' }, ...reply });
const frame = () => document.querySelector('iframe')!.contentWindow as Window & typeof globalThis;

test('a page loads, exchanges messages with the app and asks it before navigating', async () => {
  await serve(
    '/first',
    `<title>첫 장</title><a href="/second">다음</a>
    <script>document.addEventListener('message', event => ReactNativeWebView.postMessage('heard ' + event.data));
    ReactNativeWebView.postMessage([window.before, location.search].join())</script>`,
  );
  await serve('/second', '<title>둘째 장</title>');
  const log = vi.fn();
  const view = createRef<WebView>();
  draw(
    <WebView
      ref={view}
      source={{ uri: `${SHOP}/first?tab=1` }}
      injectedJavaScriptBeforeContentLoaded="window.before = 'before'"
      injectedJavaScript="ReactNativeWebView.postMessage('after')"
      onShouldStartLoadWithRequest={({ url, navigationType }) => {
        log('ask', url, navigationType);
        return !url.includes('refused');
      }}
      onLoadStart={({ nativeEvent }) => log('start', nativeEvent.url)}
      onLoadEnd={({ nativeEvent }) => log('end', nativeEvent.title, nativeEvent.canGoBack)}
      onMessage={({ nativeEvent }) => log('message', nativeEvent.data, nativeEvent.url)}
    />,
  );
  const first = `${SHOP}/first?tab=1`;
  await expect
    .poll(() => log.mock.calls)
    .toEqual([
      ['start', first],
      ['message', 'before,?tab=1', first],
      ['message', 'after', first],
      ['end', '첫 장', false],
    ]);

  view.current!.postMessage('hello');
  expect(log.mock.lastCall).toEqual(['message', 'heard hello', first]);

  log.mockClear();
  frame().eval("location.href = '/refused'");
  await expect.poll(() => log.mock.lastCall).toEqual(['ask', `${SHOP}/refused`, 'other']);
  frame().eval("__navigate('quvo://Home/first')");
  frame().document.querySelector('a')!.click();
  await expect.poll(() => log.mock.lastCall).toEqual(['end', '둘째 장', true]);
  expect(log.mock.calls.filter(([name]) => name === 'ask')).toEqual([
    ['ask', `${SHOP}/refused`, 'other'],
    ['ask', `${SHOP}/second`, 'click'],
  ]);
  // The system opens addresses with a custom scheme.
  expect(host.calls('Linking').map(({ method, args }) => [method, ...args])).toContainEqual(['openURL', 'quvo://Home/first']);

  view.current!.goBack();
  await expect.poll(() => log.mock.lastCall).toEqual(['end', '첫 장', false]);
});

test('posts arrive, and HTTP errors, redirects and a missing network are reported', async () => {
  await serve('/inapp/checkout', 'x', { status: 500 });
  await serve('/moved', '', { status: 302, headers: { Location: 'there' } });
  await serve('/there', '<title>다른 곳</title>');
  const log = vi.fn();
  const view = createRef<WebView>();
  const show = (source: WebViewProps['source']) =>
    draw(
      <WebView
        ref={view}
        source={source}
        userAgent="books/1"
        onShouldStartLoadWithRequest={({ url }) => {
          log('ask', url);
          return true;
        }}
        onHttpError={({ nativeEvent }) => log('status', nativeEvent.statusCode)}
        onError={({ nativeEvent }) => log('error', nativeEvent.code)}
        onLoad={({ nativeEvent }) => log('load', nativeEvent.url)}
      />,
    );

  show({
    uri: `${SHOP}/inapp/checkout?book_ids=1`,
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: 'serial_id=7',
  });
  await expect.poll(() => log.mock.calls).toContainEqual(['status', 500]);
  const [posted] = await host.store.requests();
  expect(posted).toMatchObject({ method: 'POST', query: { book_ids: '1' }, body: { serial_id: '7' } });

  show({ uri: `${SHOP}/moved`, method: 'POST', body: 'id=7' });
  await expect.poll(() => log.mock.lastCall).toEqual(['load', `${SHOP}/there`]);
  expect(log).toHaveBeenCalledWith('ask', `${SHOP}/there`);
  // A reload shows the page that the form led to, and sends nothing again.
  log.mockClear();
  view.current!.reload();
  await expect.poll(() => log.mock.lastCall).toEqual(['load', `${SHOP}/there`]);
  expect((await host.store.requests()).at(-1)).toMatchObject({ method: 'GET', path: '/there' });

  host.online(false);
  show({ uri: `${SHOP}/first` });
  await expect.poll(() => log.mock.lastCall).toEqual(['error', -2]);
});

test('HTML from the app is shown without a network', async () => {
  host.online(false);
  const loaded = vi.fn();
  draw(<WebView source={{ html: '<title>안내</title>' }} onLoad={({ nativeEvent }) => loaded(nativeEvent.title, nativeEvent.url)} />);
  await expect.poll(() => loaded.mock.calls).toEqual([['안내', 'about:blank']]);
});

test('forced dark rendering on Android darkens an open page, and restores it when turned off', async () => {
  await serve('/both-looks', '<meta name="color-scheme" content="light dark"><style>:root { color-scheme: light }</style>');
  await serve('/light-only', '<p>밝은 페이지</p>');
  const look = () => {
    const { colorScheme, filter } = frame().getComputedStyle(frame().document.documentElement);
    return [colorScheme, filter.includes('invert')];
  };
  for (const [path, light, dark] of [
    ['/both-looks', ['light', false], ['dark', false]],
    ['/light-only', ['normal', false], ['normal', true]],
  ] as const) {
    const loaded = vi.fn();
    const show = (forceDarkOn: boolean) =>
      draw(<WebView key={path} source={{ uri: SHOP + path }} forceDarkOn={forceDarkOn} onLoad={loaded} />);
    show(false);
    await expect.poll(() => loaded.mock.calls).toHaveLength(1);
    expect(look()).toEqual(light);
    show(true);
    await expect.poll(look).toEqual(dark);
    show(false);
    await expect.poll(look).toEqual(light);
  }
});
