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

defineModule('RNCNetInfo', { tell: { configure: () => {} }, ask: { getCurrentState: connection } });

watchDevice(({ isOnline }, before) => {
  if (isOnline !== before.isOnline) emit('RNCNetInfo', 'netInfo.networkStatusDidChange', connection());
});
