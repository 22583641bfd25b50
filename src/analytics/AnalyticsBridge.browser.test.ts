/*
 * Drives the bridge from the host's side: the tests emit host events and look at the calls that
 * reach the vendors and the native module. They use the shared `Analytics` controller, so state
 * such as its screen name outlives a single test, while recorded calls are reset before each one.
 * Listeners are removed at the end of each test, or they would also answer the events of the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { host } from '#host';
import { Analytics } from './Analytics';
import { AnalyticsBridge } from './AnalyticsBridge';

const reports = () =>
  host
    .vendors('sentry')
    .filter(call => call.method === 'captureException')
    .map(({ args: [error] }) => (error as Error).message);
const answers = () => host.calls('RNAnalyticsManager').filter(call => call.method === 'sendAttributionToolParams');
const dispatch = (methodName: string, ...args: unknown[]) => host.emit('RNAnalyticsManager', 'dispatch', { methodName, args });

beforeEach(() => {
  host.reset();
  // The bridge leaves failures unreported in development builds, so the reports checked below need
  // release behaviour.
  Analytics.isDebugBuild = false;
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error', 'display'] as const) vi.spyOn(Logger, level).mockImplementation(() => {});
});

test('the host can call operations of the analytics controller by name, but nothing else', async () => {
  const subscription = AnalyticsBridge.registerDispatchListener();
  dispatch('logViewerTerminate', { itemId: '1', tags: ['x'] });
  // Sent without `args`, which the bridge must treat as an empty list.
  host.emit('RNAnalyticsManager', 'dispatch', { methodName: 'logAppInBackground' });
  const events = host
    .vendors('firebase-analytics')
    .filter(call => call.method === 'logEvent')
    .map(call => call.args);
  expect(events).toEqual([
    ['viewer_terminate', { item_id: '1' }],
    ['app_in_background', { screen_name: '' }],
  ]);

  host.clear();
  dispatch('logPageView', 'keyword_finder', null);
  expect(host.vendors('firebase-analytics').map(({ args }) => args[0])).toContain('keyword_finder_page_view');
  // An event without content must end in a report, not in an unhandled rejection.
  host.emit('RNAnalyticsManager', 'dispatch', null);
  await expect.poll(reports).toEqual(['Invalid method name: ']);
  host.clear();

  // The first two exist on every object, `emitter` is a field but no function, and the last does
  // not exist.
  const unknown = ['constructor', 'toString', 'emitter', 'logNothing'];
  unknown.forEach(name => dispatch(name));
  expect(reports()).toEqual(unknown.map(name => `Invalid method name: ${name}`));
  host.clear();
  // Neither name starts with `log`, so the controller does not guard them and the bridge reports
  // the failure itself. The single report shows that the first call succeeded.
  dispatch('getPageViewEventName', 'fine');
  dispatch('saveUserPropertiesOnStorage', null);
  await expect.poll(reports).toEqual([expect.stringContaining('[AnalyticsBridge: saveUserPropertiesOnStorage]')]);

  subscription.remove();
  host.clear();
  dispatch('logAppInBackground');
  expect(host.vendors()).toEqual([]);
});

test('each request for attribution parameters gets the current ones', async () => {
  const subscription = AnalyticsBridge.registerAttributionToolParamsRequiredListener();
  for (const screen of ['library', 'genre_home']) {
    Analytics.logScreenView(screen);
    host.emit('RNAnalyticsManager', 'attributionToolParamsRequired', undefined);
    // Answers arrive asynchronously, hence the polling. Looking at the latest one proves that the
    // second request does not repeat the first screen.
    await expect.poll(() => decodeURIComponent(String(answers().at(-1)?.args[0]))).toContain(`"path":"${screen}"`);
  }
  expect(answers()).toHaveLength(2);
  subscription.remove();
});
