/*
 * Drives a real `AnalyticsController` against a fake `host`, which records the calls to each
 * vendor's SDK and lets a test replace answers or send events. The tests read these recorded
 * calls, together with `Storage`, to see what each vendor was told. Much of the work goes on after
 * a method has returned, so many checks poll instead of reading once. Storage outlives a
 * controller, and several tests use this to imitate a later start of the app.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { Storage } from '#/store/Storage';
import { host } from '#host';
import { AnalyticsController } from './Analytics';
import { Crashlytics } from './Crashlytics';

/**
 * Without a vendor, this lists the calls to all vendors in the order they were made.
 */
const methods = (vendor?: string) => host.vendors(vendor).map(call => call.method);
const argsOf = (vendor: string, method: string) =>
  host
    .vendors(vendor)
    .filter(call => call.method === method)
    .map(call => call.args);
/**
 * Returns the listener that was passed to a vendor, so a test can play the vendor's part. The
 * method must have been called before, or the index fails.
 */
const callbackOf = (vendor: string, method: string) => argsOf(vendor, method)[0]![0] as (value: unknown) => void;
/**
 * Messages of the failures reported to Sentry, which is where the tests look for errors caught by
 * the controller.
 */
const reports = () => argsOf('sentry', 'captureException').map(([error]) => (error as Error).message);

/** Creates a controller that catches failures, as in a release build. */
function createAnalytics() {
  const analytics = new AnalyticsController();
  // With `true`, a failure is thrown at the caller instead, as the test of failing records checks
  // at its end.
  analytics.isDebugBuild = false;
  return analytics;
}

async function started(ffid: string | null = 'ffid-1') {
  const analytics = createAnalytics();
  await analytics.initIfOnce(ffid, '7');
  // Waits for the stored state as well as for the start, so a test that changes the debug view
  // begins from "DISABLED".
  await expect.poll(() => Storage.getItem('DEBUG_VIEW_STATE')).toBe('DISABLED');
  return analytics;
}

beforeEach(() => {
  // The host is shared by all tests, so calls and replaced answers would otherwise leak into the
  // next one.
  host.reset();
  vi.restoreAllMocks();
  // Silences the log. Old spies are restored first, so each test gets fresh ones.
  for (const level of ['log', 'warn', 'error', 'display'] as const) vi.spyOn(Logger, level).mockImplementation(() => {});
});

test('vendors start once, in order, and learn each other’s ids', async () => {
  const analytics = createAnalytics();
  // Two overlapping calls and a later one: the ids of the first must win, and the others must
  // start nothing.
  await Promise.all([analytics.initIfOnce('ffid-1', '7'), analytics.initIfOnce('ffid-2', '8')]);
  await analytics.initIfOnce('ffid-3', '9');
  const starts = ['setOnDeeplinkReceived', 'init', 'setDeviceAlias', 'startTracking', 'setSessionTimeoutDuration', 'initSdk'];
  // The filter keeps order and repeats, so this one comparison proves both the sequence and that
  // no vendor started twice.
  expect(methods().filter(method => starts.includes(method))).toEqual(starts);
  expect(argsOf('amplitude', 'init')[0]).toEqual(['stand-in', '7', expect.objectContaining({ appVersion: 'local' })]);
  await vi.waitFor(() => {
    // `fromEntries` keeps the last value sent for each property, whatever the order in which the
    // vendors' ids arrive.
    const ids = Object.fromEntries(argsOf('firebase-analytics', 'setUserProperty'));
    expect(ids).toMatchObject({
      airbridge_device_id: 'airbridge-device',
      appsflyer_id: 'appsflyer-device',
      braze_device_id: expect.stringMatching(/^braze-phone/),
      ffid: 'ffid-1',
      code_bundle_id: 'local',
    });
  });
  expect(argsOf('braze', 'addAlias')).toEqual([['firebase_pseudo_id', 'firebase-installation']]);
  await expect.poll(() => argsOf('airbridge', 'registerPushToken')).toHaveLength(1);
  // A push token can change while the app runs. Both Airbridge and AppsFlyer must then get the new
  // one.
  host.emit('RNAppPushManager', 'tokenUpdated', 'next-token');
  expect(argsOf('airbridge', 'registerPushToken').at(-1)).toEqual(['next-token']);
  expect(argsOf('appsflyer', 'updateServerUninstallToken').at(-1)![0]).toBe('next-token');
  expect(reports()).toEqual([]);
});

test('the feature-flag id is the given one, else the stored one, else the host’s', async () => {
  host.answer('RNAccountManager', 'getFeatureFlagId', Promise.resolve('host-id'));
  // An empty id counts as none, so the host is asked and its answer is stored.
  await (await started('')).getFfid();
  await expect.poll(() => Storage.getItem('USER_FFID')).toBe('host-id');
  // The host now refuses, so the empty list of reports below shows that the stored id was enough.
  host.answer('RNAccountManager', 'getFeatureFlagId', Promise.reject(new Error('host')));
  await started(null);
  expect(await Storage.getItem('USER_FFID')).toBe('host-id');
  expect(reports()).toEqual([]);

  // With the stored id gone and the host still refusing, no source is left. This is reported once,
  // and the vendors start nevertheless.
  await Storage.removeItem('USER_FFID');
  await started('');
  expect(reports()).toEqual(['[AnalyticsContainer: Function] ffid is null!']);
  expect(methods()).toContain('initSdk');
});

test('a vendor that throws, refuses or never answers holds up neither the others nor the caller', async () => {
  // Throws at the call itself. The answers below also cover a promise that rejects and one that
  // never settles, since each needs its own handling.
  const broken = () => {
    throw new Error('no native module');
  };
  host.answer('airbridge', 'setOnDeeplinkReceived', broken);
  host.answer('airbridge', 'trackEvent', broken);
  host.answer('amplitude', 'init', broken);
  host.answer('firebase-analytics', 'logEvent', () => Promise.reject(new Error('quota')));
  // If the start waited for this session id, `started` would never return.
  host.answer('firebase-analytics', 'getSessionId', () => new Promise(() => {}));
  // The crash recorder is broken as well, so reports to Sentry must not depend on it.
  host.answer('firebase-crashlytics', 'recordError', broken);
  const analytics = await started();
  analytics.logLogin('email');
  // The same event twice: Braze must get both, while the repeated failure of another vendor must
  // not be reported again.
  analytics.logLogin('email');
  analytics.logEvent('library', 'open', 'tab');
  expect(argsOf('braze', 'logCustomEvent').map(([name]) => name)).toEqual(['login', 'login', 'library_open_tab']);
  // Airbridge is set to fail in two methods and Firebase refuses every event, yet each message is
  // expected once.
  await expect.poll(reports).toEqual(['[Airbridge] no native module', '[Amplitude] no native module', '[Firebase Analytics] quota']);
});

test('addresses in recorded errors lose their query, in the message and in the stack', async () => {
  Crashlytics.error(new TypeError('Invalid URL: /keyword-finder/x?token=abc'));
  await expect.poll(() => argsOf('firebase-crashlytics', 'recordError')).toHaveLength(1);
  // The error is the last argument of `recordError`, whatever comes before it.
  const { message, name, stack } = argsOf('firebase-crashlytics', 'recordError')[0]!.at(-1) as Error;
  expect([name, message]).toEqual(['TypeError', 'Invalid URL: /keyword-finder/x']);
  // The stack repeats the message in its first line, so the query has to go there too. The next
  // line must still point to this test, which shows that the original frames were kept.
  expect(stack).toMatch(/^TypeError: Invalid URL: \/keyword-finder\/x\n.*Analytics\.browser\.test/);
});

test('a record that makes a member fail is reported once and not passed on to later members', async () => {
  const analytics = createAnalytics();
  // A purchase without items is the first bad record, and broken JSON the second.
  analytics.logPurchase({ value: 1, currency: 'KRW', transactionId: 't', items: [] });
  analytics.logPurchaseWithJson('{');
  // One report for each record, and nothing for Facebook, which would otherwise log a purchase
  // that other members couldn't read.
  expect(reports()).toHaveLength(2);
  expect(argsOf('facebook', 'logPurchase')).toEqual([]);
  analytics.isDebugBuild = true;
  expect(() => analytics.logPurchaseWithJson('{')).toThrow('[AnalyticsContainer: Function]');
});

test('events carry the previous screen’s name and the extra parameters of their screen', async () => {
  const analytics = createAnalytics();
  // Taken off the controller on purpose: the method must work without its `this`.
  const { logScreenView } = analytics;
  // The empty name must be ignored. It sends no event and doesn't replace "library" as the
  // previous screen.
  ['library', '', 'genre_home'].forEach(name => logScreenView(name));
  const views = argsOf('firebase-analytics', 'logEvent');
  expect(views).toEqual([
    ['screen_view', { previous_screen_name: '', screen_class: 'library', screen_name: 'library' }],
    ['screen_view', { previous_screen_name: 'library', screen_class: 'genre_home', screen_name: 'genre_home' }],
  ]);
  analytics.setExtraParamsMap('library', { old: 1 });
  // The second call replaces the screen's parameters instead of adding to them, so `old` must not
  // appear below.
  analytics.setExtraParamsMap('library', { tabTitle: 'y', previousTabTitle: 'z' });
  // The event's own `tabTitle` "x" beats the screen's "y", but its `previousScreenName` loses to
  // the tracked one.
  analytics.logEvent('library', 'select', 'item', { tabTitle: 'x', previousScreenName: 'mine' });
  // Takes its prefix from the current screen, "genre_home", so the extra parameters of "library"
  // don't apply.
  analytics.dangerouslyLogEvent('select', 'app_push');
  // Skips the two screen views. Keys arrive in snake case, such as `tab_title` for `tabTitle`.
  expect(argsOf('firebase-analytics', 'logEvent').slice(2)).toEqual([
    ['library_select_item', { tab_title: 'x', previous_tab_title: 'z', previous_screen_name: 'library' }],
    ['genre_home_select_app_push', { previous_screen_name: 'library' }],
  ]);
});

test('an unchanged user property reaches only the members that want repeats', async () => {
  const analytics = createAnalytics();
  // Each call is awaited, since the next one is compared with the value stored by the one before.
  for (const value of [true, true, false]) await analytics.setUserProperty('is_zelkan', value);
  expect(await Storage.getItem('USER_PROPERTY_is_zelkan')).toBe(false);
  expect(argsOf('firebase-analytics', 'setUserProperty').map(([, value]) => value)).toEqual(['true', 'true', 'false']);
  expect(argsOf('firebase-crashlytics', 'setAttribute')).toHaveLength(3);
  // Three calls lead to two for Braze: the repeated `true` is dropped, and `false` removes the
  // attribute instead of setting it.
  expect(methods('braze')).toEqual(['setCustomUserAttribute', 'unsetCustomUserAttribute']);
  host.clear();

  await analytics.setUserProperties({ is_zelkan: false, app_theme: 'dark', last_search_keyword: null });
  // `is_zelkan` is unchanged but still goes to Firebase, as text. The keyword is left out because
  // it is null.
  expect(argsOf('firebase-analytics', 'setUserProperties')).toEqual([[{ is_zelkan: 'false', app_theme: 'dark' }]]);
  expect(methods('braze')).toEqual([]);
  expect(methods('amplitude')).toEqual(['identify']);
});

test('a user id is sent to Braze only when it changes, to Sentry each time', async () => {
  for (const id of ['7', '7', '8']) {
    // A new controller each time, so the last id can be known only from storage.
    createAnalytics().setUserId(id);
    // The next round must not start before the id is stored, or it would compare with an outdated
    // one.
    await expect.poll(() => Storage.getItem('USER_ID_BRAZEANALYTICS')).toBe(id);
  }
  expect(argsOf('braze', 'changeUser')).toEqual([['7'], ['8']]);
  expect(argsOf('sentry', 'setUser')).toEqual([[{ id: '7' }], [{ id: '7' }], [{ id: '8' }]]);
  host.clear();
  // An empty id means no user and must not reach these vendors as an id.
  createAnalytics().setUserId('');
  expect(methods('sentry')).toEqual([]);
  expect(methods('airbridge')).toEqual([]);
});

test('attribution parameters contain the device’s ids and the parameters of each vendor', async () => {
  const analytics = await started();
  await expect.poll(() => argsOf('firebase-analytics', 'getAppInstanceId')).toHaveLength(1);
  analytics.logScreenView('contents_page');
  // The result is one encoded JSON text, ready for an address. If it were missing, the parser
  // would throw and the test would fail here.
  const read = async () => JSON.parse(decodeURIComponent((await analytics.getSerializedAttributionToolParams())!));
  const android = await read();
  // The platform's ids must come first in the text, which `toMatchObject` below wouldn't notice.
  expect(Object.keys(android)[0]).toBe('android');
  // The screen "contents_page" is reported under the path "book_detail". It is the first screen,
  // so the previous path is empty.
  expect(android).toMatchObject({
    android: { app_set_id: expect.stringMatching(/^vendor-/), gaid: expect.stringMatching(/^ad-/) },
    use_debug_view: false,
    amplitude: { device_id: 'amplitude-device', session_id: expect.any(Number) },
    path: 'book_detail',
    previous_path: '',
    appsflyer: { appsflyer_id: 'appsflyer-device' },
    ga: { app_instance_id: 'firebase-app-instance', firebase_app_id: '1:1024:android:stand-in', session_id: '1700000000' },
  });
  analytics.setDebugViewState('ENABLED');
  // The same controller now runs on iOS: platform and debug state must be read at each call, not
  // kept from the start.
  host.device({ os: 'ios' });
  expect(await read()).toMatchObject({ ios: { idfa: expect.any(String), idfv: expect.any(String) }, use_debug_view: true });
  host.answer('RNAnalyticsManager', 'getVendor', () => Promise.reject(new Error('limited')));
  // One id that can't be read makes the whole result undefined, so no incomplete set is passed on.
  expect(await analytics.getSerializedAttributionToolParams()).toBeUndefined();
});

test('invite links lead into the app, or to the store’s site', async () => {
  const analytics = createAnalytics();
  const share = {
    campaign: 'Contents Home Share',
    fallbackUrl: '/books/12',
    navigation: { screen: 'ContentsHome', params: ['12', 'share'] },
    source: 'Inapp Share',
    targetId: 12,
  };
  // "af" selects AppsFlyer, while the empty text in the second call leads to Airbridge.
  expect(await analytics.generateInviteUrl(share, 'af')).toMatch(/^https:\/\/onelink/);
  // The path "/books/12" must arrive as a full address, encoded once, so it can stand inside the
  // invite link.
  expect(argsOf('appsflyer', 'generateInviteLink')[0]![0]).toMatchObject({
    baseDeeplink: 'quvo://ContentsHome/12/share',
    channel: 'Inapp Share android',
    userParams: { af_sub1: '12', af_web_dp: expect.stringMatching(/^https%3A%2F%2F.*%2Fbooks%2F12$/) },
  });
  expect(await analytics.generateInviteUrl(share, '')).toMatch(/^https:\/\/abr/);
  const [channel, options] = argsOf('airbridge', 'createTrackingLink')[0]!;
  // Airbridge gets the same source and platform as AppsFlyer, but in lower case and joined by
  // underscores.
  expect(channel).toBe('inapp_share_android');
  expect(options).toMatchObject({ deeplink_url: 'quvo://ContentsHome/12/share', ogtag_website_crawl: 'desktop' });

  vi.useFakeTimers();
  // This answer never delivers a link, so the caller must get `undefined` after ten seconds at
  // most. Fake timers make that wait instant.
  host.answer('airbridge', 'createTrackingLink', () => {});
  const hanging = analytics.generateInviteUrl(share);
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  expect(await hanging).toBeUndefined();
});

test('deep links from AppsFlyer wait until the app is open, and a deferred one opens only once', async () => {
  const analytics = await started();
  const receive = callbackOf('appsflyer', 'onDeepLink');
  // Replaces the opening of links, so the calls can be counted and nothing leaves the test.
  const opened = vi.spyOn((await import('react-native')).Linking, 'openURL').mockResolvedValue(true);
  const found = (data: object, isDeferred = false) => receive({ deepLinkStatus: 'FOUND', isDeferred, data });
  // Arrives while the app is still starting, so it has to wait. The link after it takes its place.
  found({ af_dp: 'quvo://ContentsHome/1' });
  found({ af_dp: 'quvo://ContentsHome/2?host=query' }, true);
  // A link that also carries an `airbridge_deeplink` value is skipped: it is neither opened nor
  // logged below.
  found({ af_dp: 'quvo://ContentsHome/3', airbridge_deeplink: 'x' });
  // The install data names the deferred link's target again, which must not open it a second time.
  const data = { is_first_launch: 'true', af_status: 'Non-organic', media_source: 'ads', af_dp: 'quvo://ContentsHome/2' };
  callbackOf('appsflyer', 'onInstallConversionData')({ data });
  expect(opened).not.toHaveBeenCalled();
  analytics.logAppOpen({});
  // The waiting link is used up by the first call, so a second one must open nothing.
  analytics.logAppOpen({});
  // The link opens with the scheme of the Android app, "quvoplaystore", and keeps its query.
  await expect.poll(() => opened.mock.calls).toEqual([['quvoplaystore://ContentsHome/2?host=query']]);
  // The fields that the install data lacks are sent as empty texts.
  expect(argsOf('braze', 'setAttributionData')).toEqual([['ads', '', '', '']]);
  expect(await Storage.getItem('CONVERSION_DATA')).toEqual(data);
  const links = argsOf('firebase-analytics', 'logEvent').filter(([name]) => name === 'deeplink_opened');
  // The second link's own `host` parameter takes the place of the host read from its address.
  expect(links.map(([, params]) => (params as { host: string }).host)).toEqual(['ContentsHome', 'query']);
  // Anybody can write a deep link, so only app and web addresses are opened.
  for (const target of ['tel:1', 'file:///x', 'https://quvo.com.localhost/cart']) found({ deep_link_value: target });
  // The app is open now, so links no longer wait. The first entry is the link opened above, and of
  // the three new targets only the web address may follow.
  await expect.poll(() => opened.mock.calls.slice(1)).toEqual([['https://quvo.com.localhost/cart']]);
});
