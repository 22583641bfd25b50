/*
 * Follows the network from its unknown start to wifi, then off and on again. `checkNetwork` must
 * not report offline during the start, and `onNetworkReturn` must call back only for the real
 * return.
 */
import NetInfo from '@react-native-community/netinfo';
import { expect, test, vi } from 'vitest';
import { host } from '#host';
import { checkNetwork } from './check-network';
import { onNetworkReturn } from './on-network-return';

test('a network that is still unknown at the start is not taken for offline', async () => {
  const onReturn = vi.fn();
  const types = new Set<string>();
  const checks: Promise<boolean>[] = [];
  // Starts a check within each event, so that one of them begins while the type is still
  // `unknown`.
  const stopNoting = NetInfo.addEventListener(({ type }) => {
    types.add(type);
    checks.push(checkNetwork());
  });
  const stopWaiting = onNetworkReturn(onReturn);
  await expect.poll(() => [...types]).toEqual(['unknown', 'wifi']);
  expect(await Promise.all(checks)).not.toContain(false);
  expect(onReturn).not.toHaveBeenCalled();

  host.online(false);
  expect(await checkNetwork()).toBe(false);
  host.online(true);
  expect(onReturn).toHaveBeenCalledOnce();
  stopNoting();
  stopWaiting();
});
