import { afterEach, expect, test, vi } from 'vitest';
import { buildSelectScript } from './buildSelectScript';

const NASTY = `</script><script>alert("1")</script>\u2028'\\`;
const ANSWERS = { getFeatureFlagData: [{ flag: true }], getNavigation: [{ id: 1, key: NASTY, title: NASTY }] };

interface PageWindow extends Window {
  eval(script: string): unknown;
  inApp: { initialRendered(): void; getNavigation(): unknown };
  postRobot?: { on(name: string, handle: (request: object) => unknown): void };
}

const frame = document.createElement('iframe');
afterEach(() => frame.remove());

function openPage() {
  document.body.append(frame);
  const page = frame.contentWindow as unknown as PageWindow;
  const sent: unknown[] = [];
  page.ReactNativeWebView = { postMessage: text => void sent.push(JSON.parse(text)) };
  return { page, sent };
}

test('the page calls the app directly, and through its postRobot library once that is ready', async () => {
  const { page, sent } = openPage();
  const script = buildSelectScript(ANSWERS);
  expect(script).not.toMatch(/<\/|\u2028/);
  const told = vi.fn();
  page.addEventListener('message', ({ data }) => told(data));
  page.eval(script);
  const { inApp } = page;
  page.eval(script);
  expect(page.inApp).toBe(inApp);
  await expect.poll(() => told).toHaveBeenCalledTimes(2);
  expect(told).toHaveBeenLastCalledWith({ platform: 'android', version: expect.stringMatching(/\d/) });
  expect(inApp.getNavigation()).toEqual(ANSWERS.getNavigation);
  inApp.initialRendered();

  const on = vi.fn<NonNullable<PageWindow['postRobot']>['on']>();
  page.postRobot = { on };
  page.postMessage({ other: 1 }, '*');
  page.postMessage({ postRobot: { isReady: true } }, '*');
  page.postMessage({ postRobot: { isReady: true } }, '*');
  await expect.poll(() => told).toHaveBeenCalledTimes(5);
  expect(on.mock.calls).toEqual([['inApp', expect.any(Function)]]);
  const ask = on.mock.calls[0]![1];
  expect(ask({ data: { name: 'getFeatureFlagData' } })).toEqual(ANSWERS.getFeatureFlagData);
  const message = { name: 'changeGenre', args: ['웹툰'] };
  ask({ data: message, origin: 'https://evil.example' });
  ask({ data: message, origin: page.location.origin });
  expect(sent).toEqual([{ name: 'initialRendered' }, message]);
});
