/*
 * Checks that a guard from `followUser` follows the user's identity and not the number of account
 * events.
 */
import { beforeEach, expect, test } from 'vitest';
import { AccountBridge } from '#/bridges/AccountBridge';
import { host } from '#host';
import { followUser, isSignedInAs } from './late-answers';

beforeEach(() => host.reset());

test('guards created after a login belong to the new user, even if the host reports the change later', async () => {
  host.answer('RNAccountManager', 'tryLogin', () => true);
  host.answer('RNAccountManager', 'getUser', () => ({ id: 'bookmark_ham', idx: 1024071 }));
  await AccountBridge.tryLogin();
  const isSameUser = followUser();
  // The late event names the user who is already signed in, so it must not end the guard.
  host.emit('RNAccountManager', 'accountChanged', { isUserChanged: true, user: { id: 'bookmark_ham', idx: 1024071 } });
  expect([isSameUser(), isSignedInAs(1024071)]).toEqual([true, true]);

  // Signing out ends the guard, and the next user's login does not revive it.
  host.emit('RNAccountManager', 'accountChanged', { isUserChanged: false, user: null });
  expect(isSameUser()).toBe(false);
  host.emit('RNAccountManager', 'accountChanged', { isUserChanged: true, user: { id: 'dawnmoon', idx: 3150926 } });
  expect(isSameUser()).toBe(false);
});
