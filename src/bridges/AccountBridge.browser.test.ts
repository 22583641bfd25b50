/*
 * Sends account changes through the test host and checks which listeners of AccountBridge hear of
 * them, first with two book pages open, then with one and with none.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { AccountBridge } from './AccountBridge';

beforeEach(() => host.reset());

test('only the bottom-most book page is notified of logins, until every page has gone', () => {
  const [sync, bottom, top] = [vi.fn(), vi.fn(), vi.fn()];
  const change = (user: object | null) => host.emit('RNAccountManager', 'accountChanged', { user, isUserChanged: true });
  const subscription = AccountBridge.addListener(sync);
  AccountBridge.setContentsHomeLoginEvent(bottom);
  AccountBridge.setContentsHomeLoginEvent(top);
  // A change without a user reaches `sync`, which records undefined, but not the login listener.
  change(null);
  change({ idx: 1 });
  // The count falls from 2 to 1, so `bottom` still hears of user 2. The next removal reaches 0 and
  // clears it before user 3.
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
