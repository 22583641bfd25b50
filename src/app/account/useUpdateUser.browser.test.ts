import type { QueryClient } from '@tanstack/react-query';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import { type MeQuery, useMeQuery } from '#/api/graphql/account';
import { useInfiniteUserInterestBookQuery } from '#/api/graphql/followed-titles';
import { AccountBridge } from '#/bridges/AccountBridge';
import { FeatureFlagProvider } from '#/context/FeatureFlags';
import { INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES } from '#/models/library/followed-titles/pages';
import { useLoadRecentRead } from '#/models/library/recently-read/useLoadRecentRead';
import { isSignedInAs } from '#/store/late-answers';
import { createQueryClient } from '#/store/query-client';
import { QueryKey } from '#/store/QueryKey';
import { initialAccountState, isSliceKey } from '#/store/slices';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { useUpdateUser } from './useUpdateUser';

beforeEach(() => {
  vi.restoreAllMocks();
  host.reset();
});
// The app never removes its account listener, so each test must.
afterEach(() => AccountBridge.emitter.removeAllListeners('accountChanged'));

/** Runs the account sync together with the user data that screens show. */
async function startApp(client: QueryClient = createQueryClient()) {
  const view = await runHook(client, () => {
    const sync = useUpdateUser();
    const [account] = useQuerySelector('Account');
    const { write: writeAccount } = useSlice('Account');
    const [unreadCount] = useQuerySelector('NotificationUnreadCount');
    const recent = useLoadRecentRead({ categoryIncludes: useQuerySelector('RecentHomeCategoryIncludes')[0] });
    const followed = useInfiniteUserInterestBookQuery(
      { ...INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES, orderFilter: 'TITLE' },
      { placeholderData: kept => kept },
    );
    return {
      account,
      followed: followed.data?.pages[0]!.userInterestBook.items ?? [],
      recent: recent.books,
      sync,
      unreadCount,
      writeAccount,
    };
  });
  return { client, view };
}
type View = Awaited<ReturnType<typeof startApp>>['view'];

/** Waits for the user's data, then returns the ids of the followed and the recently read books. */
async function shownOf(view: View, email: string) {
  await expect
    .poll(
      () => view.current.account.email === email && view.current.unreadCount && view.current.recent.length && view.current.followed.length,
    )
    .toBeTruthy();
  const { recent, followed } = view.current;
  return { followed: followed.map(({ bookId }) => bookId).join(), recent: recent.map(({ bookId }) => bookId).join() };
}
const requestsOf = async (operationName: string) =>
  (await host.store.requests()).filter(({ body }) => (body as { operationName?: string })?.operationName === operationName).length;

test('the account follows sign-in, change of user and sign-out at the host', async () => {
  const setUserId = vi.spyOn(Analytics, 'setUserId');
  const setFfid = vi.spyOn(Analytics, 'setFfid');
  const { client, view } = await startApp();
  expect(view.current.account).not.toHaveProperty('user');
  await view.current.sync();
  await expect.poll(() => view.current.account.user).toBe(null);
  expect([view.current.unreadCount, await requestsOf('NotificationInfo')]).toEqual([0, 0]);

  await host.user('reader');
  const reader = await shownOf(view, 'bookmark@mail.example');
  expect(view.current.account).toMatchObject({
    adultVerificationStatus: 'VERIFIED',
    isSubscribingDavavezizi: true,
    socialAccountStatus: { GOOGLE: 'jiyul@google.example', KAKAO: 'jiyul@kakao.example' },
    user: { id: 'bookmark_ham', idx: 1024071 },
  });
  expect(setUserId).toHaveBeenLastCalledWith('1024071');
  expect(setFfid).toHaveBeenCalledWith(expect.stringMatching(/./));

  const cartMark = QueryKey.GetInCart('1');
  client.setQueryData(cartMark, true);
  await host.user('unverified');
  const other = await shownOf(view, 'dawnmoon@mail.example');
  expect(client.getQueryData(cartMark)).toBeUndefined();
  expect(view.current.account).toMatchObject({ adultVerificationStatus: 'NOT_VERIFIED', user: { idx: 3150926 } });
  expect([other.recent === reader.recent, other.followed === reader.followed]).toEqual([false, false]);

  await host.user(null);
  await expect.poll(() => view.current.account.user === null && !view.current.recent.length && !view.current.followed.length).toBeTruthy();
  expect([view.current.account, view.current.unreadCount]).toEqual([{ ...initialAccountState, user: null }, 0]);
  expect(client.getQueryData<MeQuery>(useMeQuery.getKey())?.me).toBeFalsy();
});

test('slow responses for one user are never shown to the next', async () => {
  await host.user('reader');
  const { client, view } = await startApp();
  await view.current.sync();
  const reader = await shownOf(view, 'bookmark@mail.example');

  // All data is requested again for the old user, and the responses come only after the change of user.
  const release = await host.store.hold({ service: 'graphql' });
  await host.user('reader');
  await expectHeld(2);
  void client.refetchQueries({ predicate: ({ queryKey }) => !isSliceKey(queryKey) }, { cancelRefetch: false });
  await expect.poll(() => client.isFetching()).toBe(4);
  await expectHeld(4);
  await host.store.answer({ service: 'graphql' }, {});
  await host.user('unverified');
  await expect.poll(() => view.current.account.user?.idx).toBe(3150926);
  await shownOf(view, 'dawnmoon@mail.example');
  await release();
  await pause(700);

  const seen = view.drawings.slice(view.drawings.findIndex(({ account }) => account.user?.idx === 3150926));
  for (const { account, followed, recent } of seen) {
    expect([undefined, 'dawnmoon@mail.example']).toContain(account.email);
    expect(account.adultVerificationStatus).not.toBe('VERIFIED');
    expect(followed.length && followed.map(({ bookId }) => bookId).join()).not.toBe(reader.followed);
    expect(recent.length && recent.map(({ bookId }) => bookId).join()).not.toBe(reader.recent);
  }
});

test('a profile that is still loading when the user changes is not used for the next user', async () => {
  await host.user('reader');
  const release = await host.store.hold({ service: 'graphql', path: 'Me' }, { times: 1 });
  const { view } = await startApp();
  await view.current.sync();
  await expectHeld();
  await host.user('unverified');
  await expect.poll(() => view.current.account.email).toBeTruthy();
  await release();
  await pause(700);
  expect(view.drawings.map(({ account }) => account.email)).not.toContain('bookmark@mail.example');
});

test("a profile that arrives before its user's sign-in is handled has no effect until then", async () => {
  const { client, view } = await startApp();
  await view.current.sync();
  await expect.poll(() => view.current.account.user).toBe(null);
  // Holds back idle callbacks, as a busy phone does.
  const waiting: (() => void)[] = [];
  vi.spyOn(window, 'requestIdleCallback').mockImplementation(follow => waiting.push(follow as () => void));
  host.background();
  await pause(50);
  await host.user('reader');
  host.foreground();
  await expect.poll(() => client.getQueryData<MeQuery>(useMeQuery.getKey())?.me?.idx).toBe(1024071);
  await pause(100);
  expect(view.current.account.user).toBe(null);
  vi.restoreAllMocks();
  waiting.forEach(follow => follow());
  await shownOf(view, 'bookmark@mail.example');
});

test("a new user whose profile fails to load gets none of the previous user's data", async () => {
  await host.user('reader');
  const { view } = await startApp();
  await view.current.sync();
  await shownOf(view, 'bookmark@mail.example');
  await host.store.answer({ service: 'graphql', path: 'Me' }, { status: 500 });
  await host.user('newcomer');
  await expect.poll(() => view.current.account.user?.idx === 2087340 && view.current.unreadCount).toBeTruthy();
  expect(view.current.account).toMatchObject({ ...initialAccountState, user: { id: 'firstsnow' } });
  expect(view.current.account).not.toHaveProperty('adultVerificationStatus');
});

test('after a failed load, the account takes the profile that another screen has loaded since', async () => {
  await host.user('reader');
  await host.store.answer({ service: 'graphql', path: 'Me' }, { status: 500 });
  const { client, view } = await startApp();
  await view.current.sync();
  await expect.poll(() => view.current.unreadCount > 0 && client.isFetching()).toBe(0);
  expect(view.current.account).not.toHaveProperty('adultVerificationStatus');
  await host.store.reset();
  await client.refetchQueries({ queryKey: useMeQuery.getKey() });
  await expect.poll(() => view.current.account.adultVerificationStatus).toBe('VERIFIED');
});

test('a return to the foreground refreshes the profile once, and signing in again as the same user keeps the lists', async () => {
  await host.user('reader');
  const { view } = await startApp();
  await view.current.sync();
  await shownOf(view, 'bookmark@mail.example');
  await host.store.clearRequests();
  host.background();
  await pause(50);
  host.foreground();
  await expect.poll(() => requestsOf('Me')).toBeGreaterThan(0);
  await pause(200);
  expect(await requestsOf('Me')).toBe(1);

  await host.user('reader');
  await expect.poll(() => requestsOf('Me')).toBeGreaterThan(1);
  expect([await requestsOf('RecentRead'), await requestsOf('UserInterestBook')]).toEqual([0, 0]);
});

test("a return to the foreground requests the user's feature flags, even if the profile is unchanged", async () => {
  await host.user('reader');
  const client = createQueryClient();
  const view = await runHook(
    client,
    () => ({ account: useQuerySelector('Account')[0], sync: useUpdateUser() }),
    undefined,
    FeatureFlagProvider,
  );
  await view.current.sync();
  const isQuiet = () => expect.poll(() => Boolean(view.current.account.email) && client.isFetching()).toBe(0);
  const flagRequests = async () => (await host.store.requests()).filter(({ path }) => path === '/v2/feature-flag').length;
  await isQuiet();
  await host.store.clearRequests();
  host.background();
  await expect.poll(flagRequests).toBe(1);
  await isQuiet();
  host.foreground();
  await expect.poll(flagRequests).toBe(2);
});

test('a profile requested before a social account was linked does not undo the link, but the next one may', async () => {
  await host.user('reader');
  const { view } = await startApp();
  await view.current.sync();
  await shownOf(view, 'bookmark@mail.example');
  const links = view.current.account.socialAccountStatus;
  const goAndReturn = async () => {
    host.background();
    await pause(50);
    host.foreground();
  };

  const release = await host.store.hold({ service: 'graphql', path: 'Me' }, { times: 1 });
  await goAndReturn();
  await expectHeld();
  view.current.writeAccount(account => ({ ...account, email: 'old', socialAccountStatus: { ...links, NAVER: 'new@naver.example' } }));
  await expect.poll(() => view.drawings.some(({ account }) => account.email === 'old')).toBe(true);
  await release();
  await expect.poll(() => view.current.account.email).toBe('bookmark@mail.example');
  expect(view.current.account.socialAccountStatus).toEqual({ ...links, NAVER: 'new@naver.example' });

  await goAndReturn();
  await expect.poll(() => !('NAVER' in view.current.account.socialAccountStatus)).toBeTruthy();
});

test('takes the user from the store, and follows a later sign-in, if the host fails to return the user at the start', async () => {
  await host.user('unverified');
  AccountBridge.userIdx = undefined;
  host.answer('RNAccountManager', 'getUser', () => Promise.reject(new Error('not ready')));
  const { view } = await startApp();
  await expect(view.current.sync()).rejects.toThrow('not ready');
  await expect.poll(() => view.current.account.user?.idx).toBe(3150926);
  expect(isSignedInAs(3150926)).toBe(true);
  host.answer('RNAccountManager', 'getUser');
  await host.user('reader');
  await shownOf(view, 'bookmark@mail.example');
});

test('the user requested at the start does not replace one who has signed in since', async () => {
  await host.user('unverified');
  const answers: ((user: object) => void)[] = [];
  host.answer('RNAccountManager', 'getUser', () => new Promise(resolve => answers.push(resolve)));
  const { view } = await startApp();
  const start = view.current.sync();
  host.answer('RNAccountManager', 'getUser');
  await host.user('reader');
  answers[0]!({ id: 'dawnmoon', idx: 3150926 });
  await start;
  await shownOf(view, 'bookmark@mail.example');
  expect(view.drawings.map(({ account }) => account.user?.idx)).not.toContain(3150926);
});
