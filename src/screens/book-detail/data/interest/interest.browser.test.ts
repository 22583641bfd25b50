/*
 * Runs the follow-status hook on a screen against a test host and checks what it shows, what it
 * sends to the store and what it tells other screens. Each test starts as the same signed-in user,
 * with the title not followed and the request log empty. From there the tests cover plain changes,
 * overlapping presses, failures, logins, a change of user, news from other screens and the
 * notification dialog. Status checks poll, because a press can resolve before the screen has
 * rendered its result.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { RemoveUserInterestBookDocument } from '#/api/graphql/followed-titles';
import { fetcher } from '#/api/GraphQLApi';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { Storage } from '#/store/Storage';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { expectHeld } from '#host/testing/held';
import { pause } from '#host/testing/pause';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useInterestContentsStatus } from './useInterestContentsStatus';

const book = await storeBook('20020001');
/**
 * The spy lets the real method run, so listeners still hear the changes.
 */
const tell = vi.spyOn(LibraryBridge, 'updateLastModifiedInterestBook');

const FOLLOWED = { isNotificationOn: true, isUserInterestBook: true };
const SILENT = { isNotificationOn: false, isUserInterestBook: true };
const NOT_FOLLOWED = { isNotificationOn: false, isUserInterestBook: false };

const { isUseSeries, serial } = book;
const openPage = async (bookId = book.bookId) => {
  const view = await runOnScreen(() => useInterestContentsStatus({ bookId, isUseSeries, serialId: serial!.serialId }));
  // While loading, the status reads as not followed, so a check made earlier could pass for the
  // wrong reason.
  await expect.poll(() => view.current.isLoadingInterestStatus).toBe(false);
  return view;
};
/**
 * Lists the names of the mutations sent, in order: "mutation AddUserInterestBook" gives
 * AddUserInterestBook. Plain queries and requests without a query text are dropped.
 */
const sent = async () =>
  (await host.store.requests())
    .map(({ body }) => /mutation (\w+)/.exec((body as { query?: string } | null)?.query ?? '')?.[1])
    .filter(name => name !== undefined);

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  ModalHandler.hideModal();
  tell.mockClear();
  // A time left by an earlier test could keep the permission dialog from showing.
  await Storage.setItem('NEXT_APP_PUSH_PERMISSION_SUGGESTION_TIMESTAMP', undefined);
  host.answer('RNAppPushManager', 'hasAppPushPermission', true);
  host.answer('RNAppPushManager', 'openAppPushPermissionSettings', null);
  await host.user('newcomer');
  // This runs after the sign-in, since the follow belongs to the account, and before the log is
  // cleared, so that sent() doesn't list it.
  await fetcher(RemoveUserInterestBookDocument, { bookIds: [book.bookId], categoryIncludes: [], option: 'INCLUDE' })();
  await host.store.clearRequests();
});

test('following, muting and unfollowing a title each notify the other screens', async () => {
  const view = await openPage();
  expect(view.current.interestBookStatus).toEqual(NOT_FOLLOWED);
  // Reads the handlers anew for each press, as the hook returns new ones on every render.
  const press = () => view.current;
  expect(await press().onPressInterestContents(true)).toBe(true);
  await expect.poll(() => view.current.interestBookStatus).toEqual(FOLLOWED);
  expect(await press().onPressNotification(false)).toBe(true);
  await expect.poll(() => view.current.interestBookStatus).toEqual(SILENT);
  expect(await press().onPressInterestContents(false)).toBe(true);
  await expect.poll(() => view.current.interestBookStatus).toEqual(NOT_FOLLOWED);
  const change = { bookId: book.bookId, isUseSeries, seriesId: serial!.serialId };
  expect(tell.mock.calls.map(([told]) => told)).toEqual([
    { ...change, interestBook: expect.objectContaining({ isNotificationOn: true }) },
    { ...change, interestBook: expect.objectContaining({ isNotificationOn: false }) },
    { ...change, interestBook: null },
  ]);
});

test('a press while a change is running sends no request', async () => {
  const view = await openPage();
  const { onPressInterestContents, onPressNotification } = view.current;
  // None is awaited before the next starts, so the second and third find the first still running
  // and give false.
  const presses = [onPressInterestContents(true), onPressInterestContents(true), onPressNotification(false)];
  expect(await Promise.all(presses)).toEqual([true, false, false]);
  expect(await sent()).toEqual(['AddUserInterestBook']);
});

// The first case makes the request itself fail. In the second the request succeeds and the hook
// throws on the FAIL status.
test.each([
  ['a failing store', { status: 500 }],
  ['a refusal', { body: { data: { removeUserInterestBook: { message: '', status: 'FAIL' } } } }],
])('%s when unfollowing leaves the title followed', async (_, answer) => {
  const view = await openPage();
  await view.current.onPressInterestContents(true);
  await expect.poll(() => view.current.interestBookStatus).toEqual(FOLLOWED);
  // Forgets the call made by following, so that the check below concerns the unfollowing alone.
  tell.mockClear();
  await host.store.answer({ path: 'RemoveUserInterestBook', service: 'graphql' }, answer);
  await expect(view.current.onPressInterestContents(false)).rejects.toThrow();
  expect(view.current.interestBookStatus).toEqual(FOLLOWED);
  expect(tell).not.toHaveBeenCalled();

  // Drops the prepared answer. That the next press succeeds also shows that the error didn't leave
  // the hook blocked.
  await host.store.reset();
  expect(await view.current.onPressInterestContents(false)).toBe(true);
});

test('a press that leads to a login only loads the follow status, and changes nothing', async () => {
  const first = await openPage();
  await first.current.onPressInterestContents(true);
  await host.user(null);
  const view = await openPage();
  // First the login is given up, which must not even reload the status.
  host.answer('RNAccountManager', 'tryLogin', false);
  await host.store.clearRequests();
  expect(await view.current.onPressInterestContents(true)).toBe(false);
  expect(await host.store.requests()).toEqual([]);

  host.answer('RNAccountManager', 'tryLogin', async () => {
    await host.user('newcomer');
    return true;
  });
  // The press asks to unfollow a followed title, so if it were carried out after the login, the
  // status would show it.
  expect(await view.current.onPressInterestContents(false)).toBe(false);
  await expect.poll(() => view.current.interestBookStatus).toEqual(FOLLOWED);
  expect(await sent()).toEqual([]);
});

test('ignores the result of a change after another user has signed in', async () => {
  const view = await openPage();
  await view.current.onPressInterestContents(true);
  await expect.poll(() => view.current.interestBookStatus).toEqual(FOLLOWED);
  tell.mockClear();
  const release = await host.store.hold({ path: 'RemoveUserInterestBook', service: 'graphql' });
  const change = view.current.onPressInterestContents(false);
  // The user may change only once the request is out: the hook notes the current user just before
  // it starts the change.
  await expectHeld();
  await host.user('reader');
  await release();
  expect(await change).toBe(false);
  expect(tell).not.toHaveBeenCalled();
});

test('applies changes made on other screens to the title itself, its series or another episode', async () => {
  // The page is opened with one episode and the changes name another, so only the series id can
  // link them.
  const view = await openPage('20020003');
  await view.current.onPressInterestContents(true);
  await expect.poll(() => view.current.interestBookStatus).toEqual(FOLLOWED);
  const { interestBook } = tell.mock.lastCall![0];
  const seriesId = serial!.serialId;
  const change = (told: object) => LibraryBridge.updateLastModifiedInterestBook({ bookId: '20020007', seriesId, ...told });
  // If this change to another series were applied, no entry would be left for the next one to
  // mute.
  change({ interestBook: null, seriesId: 'another' });
  // Without isUseSeries, a change to another episode passes on only its notification switch.
  change({ interestBook: { ...(interestBook as object), isNotificationOn: false } });
  await expect.poll(() => view.current.interestBookStatus).toEqual(SILENT);
  // With isUseSeries the change counts as the page's own, so null ends the follow.
  change({ interestBook: null, isUseSeries: true });
  await expect.poll(() => view.current.interestBookStatus).toEqual(NOT_FOLLOWED);
});

test('following suggests to allow notifications if the phone blocks them, at most once in 30 days', async () => {
  host.answer('RNAppPushManager', 'hasAppPushPermission', false);
  const view = await openPage();
  await view.current.onPressInterestContents(true);
  await page.getByText('좋아요').click();
  // The list also holds the permission checks, hence toContain.
  await expect.poll(() => host.calls('RNAppPushManager').map(({ method }) => method)).toContain('openAppPushPermissionSettings');

  await view.current.onPressNotification(true);
  await page.getByText('다음에').click();
  const next = () => Storage.getItem<number>('NEXT_APP_PUSH_PERMISSION_SUGGESTION_TIMESTAMP');
  // Rounding absorbs the moments since the click: 29.9999 days gives 30. Until the time is stored
  // the result is NaN, and the poll goes on.
  await expect.poll(async () => Math.round(((await next())! - Date.now()) / 86_400_000)).toBe(30);
  const asked = () => host.calls('RNAppPushManager').filter(({ method }) => method === 'hasAppPushPermission').length;
  const before = asked();
  await view.current.onPressNotification(true);
  // The hook doesn't wait for the permission check, so the test must see it happen before a
  // missing dialog means anything.
  await expect.poll(asked).toBeGreaterThan(before);
  await pause(100);
  expect(ModalHandler.getType()).toBeUndefined();
});
