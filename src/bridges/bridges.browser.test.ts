import { host } from '#host';
import { beforeEach, expect, test, vi } from 'vitest';
import { AccountBridge } from './AccountBridge';
import { type DownloadedItem, LibraryBridge } from './LibraryBridge';
import { getQuvoPlatform, isAndroidAPIOlderThan29 } from './platform';
import { ScreenBridge } from './ScreenBridge';

/**
 * Gives one argument list per call, in order, so comparing the whole result also checks how often
 * the method was called.
 */
const called = (module: string, method: string) =>
  host
    .calls(module)
    .filter(call => call.method === method)
    .map(({ args }) => args);

beforeEach(() => host.reset());

test('the host watches a book from its first listener to its last, and is asked for each finished one', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const report = (state: string) => {
    const book = { id: 'b', downloadTask: { progress: 1, state } } as DownloadedItem;
    host.emit('RNLibraryManager', 'bookDownload', { book, isStateChanged: true });
    return book;
  };
  LibraryBridge.addBookDownloadEventListener('b', first);
  LibraryBridge.addBookDownloadEventListener('b', second);
  const book = report('downloading');
  expect([first.mock.calls, second.mock.calls]).toEqual([[[book, true]], [[book, true]]]);
  // A download still in progress must not make the bridge ask for the book's record.
  expect(called('RNLibraryManager', 'fetchBooks')).toEqual([]);

  // One listener is left, so the host must go on watching; only the next removal may stop it.
  LibraryBridge.removeBookDownloadEventListener('b', first);
  expect(called('RNLibraryManager', 'removeBookDownloadEventListener')).toEqual([]);
  LibraryBridge.removeBookDownloadEventListener('b', second);
  // The refused request must be handled inside the bridge, since Vitest fails a run on an
  // unhandled rejection.
  host.answer('RNLibraryManager', 'fetchBooks', () => Promise.reject(new Error('busy')));
  // Both listeners are gone by now, yet the finished book is still fetched, while `second` stays
  // at its single call.
  report('completed');
  expect(second).toHaveBeenCalledOnce();
  expect(called('RNLibraryManager', 'addBookDownloadEventListener')).toEqual([['b']]);
  expect(called('RNLibraryManager', 'removeBookDownloadEventListener')).toEqual([['b']]);
  // The nesting reads as one call with one argument, the list ['b']; the two lines above expect
  // the bare id.
  expect(called('RNLibraryManager', 'fetchBooks')).toEqual([[['b']]]);
});

test('the library hands on opened books and changes of followed titles', () => {
  const [opened, followed, ignored] = [vi.fn(), vi.fn(), vi.fn()];
  LibraryBridge.addBookOpenEventListener(opened);
  // The host may send null here, and the listener must not be called with it.
  host.emit('RNLibraryManager', 'bookOpened', null);
  host.emit('RNLibraryManager', 'bookOpened', { id: 'b' });
  LibraryBridge.removeBookOpenEventListener(opened);
  host.emit('RNLibraryManager', 'bookOpened', { id: 'c' });
  expect(opened.mock.calls).toEqual([[{ id: 'b' }]]);

  const remove = LibraryBridge.addLastModifiedInterestBookListener('key', followed);
  // Added under the same key and removed at once: this must take away only `ignored` and leave
  // `followed` in place.
  LibraryBridge.addLastModifiedInterestBookListener('key', ignored)();
  LibraryBridge.updateLastModifiedInterestBook({ bookId: 'b' });
  remove();
  LibraryBridge.updateLastModifiedInterestBook({ bookId: 'c' });
  expect([followed.mock.calls, ignored.mock.calls]).toEqual([[[{ bookId: 'b' }]], []]);
});

test('a purchase passes its place on, and its failure disturbs nobody', async () => {
  const completion = vi.fn();
  const request = { bookId: 'b', needsOpenBook: true, from: 'here', completion };
  host.answer('RNLibraryManager', 'tryPurchaseBook', () => Promise.reject(new Error('closed')));
  LibraryBridge.tryPurchase(request);
  // A timer runs after the pending promise callbacks, so the rejection has been dealt with before
  // the check that nothing was called.
  await new Promise(resolve => setTimeout(resolve));
  expect(completion).not.toHaveBeenCalled();
  host.answer('RNLibraryManager', 'tryPurchaseBook', () => Promise.resolve('bought'));
  LibraryBridge.tryPurchase(request);
  await expect.poll(() => completion.mock.calls).toEqual([['bought']]);
  // The request names no initial location, which reaches the host as null.
  expect(called('RNLibraryManager', 'tryPurchaseBook')[0]).toEqual(['b', true, 'here', null]);
});

test('the bottom-most book page hears of logins until every page has gone', () => {
  const [sync, bottom, top] = [vi.fn(), vi.fn(), vi.fn()];
  const change = (user: object | null) => host.emit('RNAccountManager', 'accountChanged', { user, isUserChanged: true });
  const subscription = AccountBridge.addListener(sync);
  AccountBridge.setContentsHomeLoginEvent(bottom);
  AccountBridge.setContentsHomeLoginEvent(top);
  // A logout reaches `sync`, whose user has no `idx`, but not the page's listener.
  change(null);
  change({ idx: 1 });
  // Two pages were registered, so it takes two removals: `bottom` still hears of user 2 after the
  // first, and user 3 reaches only `sync`.
  AccountBridge.removeContentsHomeLoginEvent();
  change({ idx: 2 });
  AccountBridge.removeContentsHomeLoginEvent();
  change({ idx: 3 });
  subscription.remove();
  change({ idx: 4 });
  expect(sync.mock.calls.map(([user]) => user?.idx)).toEqual([undefined, 1, 2, 3]);
  expect(bottom.mock.calls).toEqual([[{ idx: 1 }], [{ idx: 2 }]]);
  expect(top).not.toHaveBeenCalled();
});

test('scroll offsets are repeated for late sections, the latest of each view', () => {
  const listener = vi.fn();
  const subscription = ScreenBridge.registerGenreHomeScrollOffsetsRequestEventListener(listener);
  ScreenBridge.emitGenreHomeScrollOffsets();
  // With no offset stored yet there is nothing to repeat.
  expect(listener).not.toHaveBeenCalled();
  ScreenBridge.emitGenreHomeScrollOffsets('a', 1);
  ScreenBridge.emitGenreHomeScrollOffsets('b', 2);
  ScreenBridge.emitGenreHomeScrollOffsets('a', 3);
  // Drops the calls caused by the three reports above, so that only the repetition is counted.
  listener.mockClear();
  // A view without an offset of its own triggers the repetition: 'a' comes with 3, which replaced
  // 1, and 'b' with 2.
  ScreenBridge.emitGenreHomeScrollOffsets('c');
  subscription.remove();
  expect(listener.mock.calls).toEqual([[{ viewId: 'a', subTabOffsets: 3 }], [{ viewId: 'b', subTabOffsets: 2 }]]);
});

test('the status bar gets a colour number, 0 where there is none', () => {
  for (const colour of ['transparent', 'no colour', undefined, '#ffffff']) ScreenBridge.setStatusBarStyle('dark', colour);
  // `>>> 0` reads the colour as an unsigned 32-bit number, since opaque white may also arrive as
  // the signed value -1.
  expect(called('RNScreenManager', 'setStatusBarStyle').map(([, colour]) => Number(colour) >>> 0)).toEqual([0, 0, 0, 0xffffffff]);
});

test.each([
  ['ios', 'app', 'ios'],
  ['android', 'play', 'android'],
  ['android', 'one', 'zelkan_on'],
] as const)('%s from the %s store asks for the catalogue "%s"', (os, channel, platform) => {
  // The device is set before the call, so the platform must be worked out when asked, not when the
  // module loads.
  host.device({ os, channel });
  expect(getQuvoPlatform(true)).toBe(platform);
});

test('Android 10 counts as older', () => {
  const isOlder = (os: 'android' | 'ios', systemVersion: string) => {
    host.device({ os, systemVersion });
    return isAndroidAPIOlderThan29();
  };
  // API level 29 is Android 10, so the limit itself counts as older. The iOS version 15 is below
  // 29 as a number but must not count.
  expect([isOlder('android', '29'), isOlder('android', '30'), isOlder('ios', '15')]).toEqual([true, false, false]);
});
