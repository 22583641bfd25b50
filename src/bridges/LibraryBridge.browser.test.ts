/*
 * Checks LibraryBridge against the test host, from both sides: events are emitted as the host
 * would send them, and the calls that the bridge makes are read back from the host's record. The
 * tests cover shared download listeners, book and followed-title events, and purchases.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import type { DownloadedItem } from './host-contract';
import { LibraryBridge } from './LibraryBridge';

/**
 * Lists the arguments of each call to one host method, in the order of the calls. An empty list
 * means that it was never called.
 */
const called = (module: string, method: string) =>
  host
    .calls(module)
    .filter(call => call.method === method)
    .map(({ args }) => args);

beforeEach(() => host.reset());

test('a download is watched from its first listener to its last, and a finished book is fetched again', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  // Returns the book it sent, so that the test can compare it with what the listeners received.
  const report = (state: string) => {
    const book = { id: 'b', downloadTask: { progress: 1, state } } as DownloadedItem;
    host.emit('RNLibraryManager', 'bookDownload', { book, isStateChanged: true });
    return book;
  };
  const [removeFirst, removeSecond] = [first, second].map(listener => LibraryBridge.addBookDownloadEventListener('b', listener));
  const book = report('downloading');
  expect([first.mock.calls, second.mock.calls]).toEqual([[[book, true]], [[book, true]]]);
  expect(called('RNLibraryManager', 'fetchBooks')).toEqual([]);

  removeFirst!();
  // One listener is left, so the host must keep reporting this book.
  expect(called('RNLibraryManager', 'removeBookDownloadEventListener')).toEqual([]);
  removeSecond!();
  // Makes the request that follows the finished download fail. The test must still pass, so the
  // bridge has to handle the rejection itself.
  host.answer('RNLibraryManager', 'fetchBooks', () => Promise.reject(new Error('busy')));
  report('completed');
  // The single call is the earlier 'downloading' report. The finished book is fetched although
  // nobody listens any more.
  expect(second).toHaveBeenCalledOnce();
  // Two listeners for the same book lead to one registration with the host.
  expect(called('RNLibraryManager', 'addBookDownloadEventListener')).toEqual([['b']]);
  expect(called('RNLibraryManager', 'removeBookDownloadEventListener')).toEqual([['b']]);
  expect(called('RNLibraryManager', 'fetchBooks')).toEqual([[['b']]]);
});

test('listeners get opened books and changes of followed titles until they are removed', () => {
  const [opened, followed, ignored] = [vi.fn(), vi.fn(), vi.fn()];
  const removeOpened = LibraryBridge.addBookOpenEventListener(opened);
  // An event without a book must not reach the listener, so the expected calls below start with
  // book b.
  host.emit('RNLibraryManager', 'bookOpened', null);
  host.emit('RNLibraryManager', 'bookOpened', { id: 'b' });
  removeOpened();
  host.emit('RNLibraryManager', 'bookOpened', { id: 'c' });
  expect(opened.mock.calls).toEqual([[{ id: 'b' }]]);

  const remove = LibraryBridge.addLastModifiedInterestBookListener('key', followed);
  // The key is taken, so `ignored` is not registered. Its unsubscribe function is called at once
  // to show that it leaves `followed` in place.
  LibraryBridge.addLastModifiedInterestBookListener('key', ignored)();
  LibraryBridge.updateLastModifiedInterestBook({ bookId: 'b' });
  remove();
  LibraryBridge.updateLastModifiedInterestBook({ bookId: 'c' });
  expect([followed.mock.calls, ignored.mock.calls]).toEqual([[[{ bookId: 'b' }]], []]);
});

test('a purchase passes on where it started, and calls back only if it succeeds', async () => {
  const completion = vi.fn();
  const request = { bookId: 'b', needsOpenBook: true, from: 'here', completion };
  host.answer('RNLibraryManager', 'tryPurchaseBook', () => Promise.reject(new Error('closed')));
  LibraryBridge.tryPurchase(request);
  // A timer runs after the pending promise callbacks, so a wrong call of `completion` would have
  // happened by now.
  await new Promise(resolve => setTimeout(resolve));
  expect(completion).not.toHaveBeenCalled();
  host.answer('RNLibraryManager', 'tryPurchaseBook', () => Promise.resolve('bought'));
  LibraryBridge.tryPurchase(request);
  // `tryPurchase` returns nothing to await, hence the polling.
  await expect.poll(() => completion.mock.calls).toEqual([['bought']]);
  // The last argument is null because the request names no initial location.
  expect(called('RNLibraryManager', 'tryPurchaseBook')[0]).toEqual(['b', true, 'here', null]);
});
