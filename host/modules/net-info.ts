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

// The state is read when the response arrives, so that it can't overwrite a newer change event.
defineAnyModule('RNCNetInfo', { tell: { configure: () => {} }, ask: { getCurrentState: () => connection } });

watchDevice(({ isOnline }, before) => {
  if (isOnline !== before.isOnline) emitAny('RNCNetInfo', 'netInfo.networkStatusDidChange', connection());
});
