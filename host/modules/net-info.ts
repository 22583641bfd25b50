import { defineAnyModule, emitAny } from '../native/modules';
import { device, watchDevice } from '../phone/device';

const connection = () => {
  const { isOnline } = device();
  return {
    type: isOnline ? 'wifi' : 'none',
    isConnected: isOnline,
    isInternetReachable: isOnline,
    details: isOnline ? { isConnectionExpensive: false } : null,
  };
};

// A phone tells of a change after the answers before it: none of them may bring the old state back.
defineAnyModule('RNCNetInfo', { tell: { configure: () => {} }, ask: { getCurrentState: () => connection } });

watchDevice(({ isOnline }, before) => {
  if (isOnline !== before.isOnline) emitAny('RNCNetInfo', 'netInfo.networkStatusDidChange', connection());
});
