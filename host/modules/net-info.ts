import { device, watchDevice } from '../phone/device';
import { defineModule, emit } from '../native/modules';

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
defineModule('RNCNetInfo', { tell: { configure: () => {} }, ask: { getCurrentState: () => connection } });

watchDevice(({ isOnline }, before) => {
  if (isOnline !== before.isOnline) emit('RNCNetInfo', 'netInfo.networkStatusDidChange', connection());
});
