/*
 * Tests the phone's native modules in a browser, calling them through NativeModules as the app
 * does. `host` plays the world outside the app, such as the store, links and pushes, while `page`
 * touches the sheets and the reader. `hear` records the events that the modules emit, and its
 * subscriptions end through `cleanups`. After each test the phone is reset, so no test may count
 * on what another left behind.
 */
import { Linking, NativeEventEmitter, NativeModules, Share } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { host } from '#host';

const { RNAccountManager: account, RNLibraryManager: library, RNSettingsManager: settings, RNAppPushManager: push } = NativeModules;

/**
 * Records the name and payload of each event in one mock, which keeps their order across names.
 * Call it before the action, since earlier events aren't repeated for a new listener.
 */
function hear(...names: string[]) {
  const heard = vi.fn();
  const emitter = new NativeEventEmitter();
  const subscriptions = names.map(name => emitter.addListener(name, payload => heard(name, payload)));
  cleanups.push(() => subscriptions.forEach(subscription => subscription.remove()));
  return heard;
}

const cleanups: (() => void)[] = [];
afterEach(() => {
  // `splice(0)` empties the list as it returns it, so no function runs again after a later test.
  // Listeners go before the reset and don't hear what it causes.
  cleanups.splice(0).forEach(clean => clean());
  host.reset();
});

test('signing in, on the sheet or through the controls, reports whether the user changed', async () => {
  const heard = hear('accountChanged');
  // Not awaited yet, because the promise settles only when a button on the sheet is touched;
  // awaiting it here would hang.
  const cancelled = account.tryLogin(false);
  await page.getByRole('button', { name: '취소' }).click();
  expect(await cancelled).toBe(false);
  expect(await account.getUser()).toBeNull();

  const done = account.tryLogin(false);
  await page.getByRole('button', { name: 'newcomer' }).click();
  expect(await done).toBe(true);
  const user = await account.getUser();
  expect(user).toMatchObject({ idx: expect.any(Number), id: expect.any(String) });

  await account.tryLogout();
  await host.user('newcomer');
  await host.user('reader');
  // The first sign-in is a change, and signing out has no user and counts as none. Signing in as
  // newcomer again matches the last user, so it is `false`, while reader differs and gives `true`.
  // The cancelled sheet emitted nothing.
  expect(heard.mock.calls.map(([, change]) => [change.user?.idx, change.isUserChanged])).toEqual([
    [user.idx, true],
    [undefined, false],
    [user.idx, false],
    [expect.any(Number), true],
  ]);

  await host.store.expireToken();
  await account.refreshAccessToken();
  // With `true` the renewal fails too. The account still exists, so the module keeps the user and
  // passes the store's error on.
  await host.store.expireToken(true);
  await expect(account.refreshAccessToken()).rejects.toThrow();
});

// The first row expects the whole address, query included, to be encoded as one parameter. In the
// others the store's domain is only the start of the host name, or stands in the path, or the
// protocol isn't https.
test.each([
  [
    'https://quvo.com.localhost/event/1?tab=2',
    /^https:\/\/quvo\.com\.localhost\/.*=https%3A%2F%2Fquvo\.com\.localhost%2Fevent%2F1%3Ftab%3D2/,
  ],
  ['https://quvo.com.localhost.evil.example/', null],
  ['https://evil.example/quvo.com.localhost', null],
  ['http://quvo.com.localhost/', null],
])("only the store's own pages are opened signed in: %s", async (url, expected) => {
  // Without a user the answer is `null` for any address, and the `null` rows would prove nothing.
  await host.user('reader');
  const proxy = await account.getSsoProxy(url);
  if (expected) expect(proxy).toMatch(expected);
  else expect(proxy).toBeNull();
});

test('a book is downloaded, read and closed, and the store receives the progress', async () => {
  await host.user('reader');
  host.downloads({ seconds: 0.1 });
  const { askStore } = await import('../phone/store');
  const [owned, another] = await askStore('library');
  // Sets the store's progress to page 30, so the reader should open there and one page forward
  // should report 31.
  await askStore('read', { id: owned!.id, page: 30, pages: owned!.pages });
  const book = await askStore('book', { id: owned!.id });
  const heard = hear('bookDownload', 'bookOpened', 'bookClosed', 'readingProgressSyncCompleted');
  // Download events are left out here, so that the order of the reader's events can be compared
  // exactly; their states are checked separately below.
  const names = () => heard.mock.calls.map(([name]) => name).filter(name => name !== 'bookDownload');

  library.downloadBook(book!.id, false, true, 'from', null);
  await expect.poll(names).toEqual(['bookOpened']);
  // Keeps only the events that mark a new state, so that repeated progress reports don't affect
  // the list.
  const states = heard.mock.calls.filter(([name, { isStateChanged }]) => name === 'bookDownload' && isStateChanged);
  expect(states.map(([, change]) => change.book.downloadTask.state)).toEqual(['pending', 'downloading', 'completed']);
  expect(await library.fetchBooks([book!.id, 'unknown'])).toEqual({
    [book!.id]: expect.objectContaining({ id: book!.id, isDownloaded: true, ownership: book!.ownership }),
  });

  // The book opens at its last page, and the store receives the next one.
  await expect.element(page.getByRole('slider', { name: '쪽' })).toHaveValue('30');
  await page.getByRole('button', { name: '다음 쪽' }).click();
  // Escape closes the book, and the progress reaches the store after that, as the order of events
  // shows.
  await userEvent.keyboard('{Escape}');
  await expect.poll(names).toEqual(['bookOpened', 'bookClosed', 'readingProgressSyncCompleted']);
  expect((await askStore('book', { id: book!.id }))!.page).toBe(31);
  expect(await library.getLastReadBook(book!.seriesId ?? book!.id)).toMatchObject({ id: book!.id, title: book!.title });

  // The book is already closed, so a second close must add no event to the three.
  library.closeBook();
  expect(names()).toHaveLength(3);
  host.downloads({ fail: true });
  library.downloadBook(another!.id, false, true, 'from', null);
  await expect.poll(() => heard.mock.lastCall?.[1].book.downloadTask).toMatchObject({ state: 'failed' });
});

test('the first passcode prompt sets the passcode, later ones verify it', async () => {
  const type = async (code: string) => {
    await page.getByLabelText('암호').last().fill(code);
    await page.getByRole('button', { name: '확인' }).click();
  };
  const set = settings.tryVerifyOrSetupPasscode();
  await type('1234');
  expect(await set).toBe(true);
  const asked = settings.tryVerifyOrSetupPasscode();
  // A wrong code doesn't settle the promise. The prompt stays open with a message, and the right
  // code then resolves the same call.
  await type('9999');
  await expect.element(page.getByText('암호가 다릅니다')).toBeVisible();
  await type('1234');
  expect(await asked).toBe(true);
});

test("links and pushes reach the app; other addresses open in the phone's browser", async () => {
  const links = vi.fn();
  const subscription = Linking.addEventListener('url', ({ url }) => links(url));
  cleanups.push(() => subscription.remove());
  host.link('quvo://Library');
  await Linking.openURL('quvoplaystore://SignIn');
  expect(links.mock.calls.flat()).toEqual(['quvo://Library', 'quvoplaystore://SignIn']);

  await Linking.openURL('https://elsewhere.example/');
  // A web address leaves the app, which stays in the background until the user touches the button
  // to return.
  expect(host.device().activity).toBe('background');
  await page.getByRole('button', { name: '앱으로 돌아가기' }).click();
  await expect.poll(() => host.device().activity).toBe('active');

  const heard = hear('pushReceived', 'pushTouched');
  // The push has no title or message, so the notification shows its `url` as the message, and the
  // button is found by that text.
  host.push({ url: '/event/1', pushId: '7' }, 'received');
  await page.getByRole('button', { name: '/event/1' }).click();
  expect(heard.mock.calls.map(([name]) => name)).toEqual(['pushReceived', 'pushTouched']);
  // The last call is the touched event, which carries the record made when the push was received.
  const { id, data } = heard.mock.lastCall![1];
  expect(data).toMatchObject({ fcmInfo: { url: '/event/1', pushId: '7' } });
  expect(new RegExp(push.REMOTE_PUSH_REGEX).test(id)).toBe(true);
});

test('host.answer overrides native methods, constants and dialogs', async () => {
  // With this answer `tryLogin` settles without a sheet, so nothing has to be touched below.
  host.answer('RNAccountManager', 'tryLogin', true);
  host.answer('RNConstants', 'isOneStore', true);
  host.answer('RNLibraryManager', 'fetchBooks', (ids: string[]) => ({ first: ids[0] }));
  host.answer('Share', 'share', Promise.reject(new Error('refused')));
  expect([await account.tryLogin(false), NativeModules.RNConstants.isOneStore, await library.fetchBooks(['1'])]).toEqual([
    true,
    true,
    { first: '1' },
  ]);
  await expect(Share.share({ message: 'x' })).rejects.toThrow('refused');
  // Without a value the override is removed, and the constant follows the device's channel again.
  host.answer('RNConstants', 'isOneStore');
  expect(NativeModules.RNConstants.isOneStore).toBe(false);
  // A name that no module has is refused at once, so a misspelt override can't pass unnoticed.
  expect(() => host.answer('RNConstants', 'isOneShop', true)).toThrow();
});
