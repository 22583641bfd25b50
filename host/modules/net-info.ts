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
const tellChange = () => emitAny('RNCNetInfo', 'netInfo.networkStatusDidChange', connection());

const UNKNOWN = { type: 'unknown', isConnected: false, isInternetReachable: false, details: {} };
// The real timer, captured before a test fakes it.
const startTimer = setTimeout;
let isKnown = false;
let lookUp: unknown;

/** At the start, Android only learns the network after the first request for it, and then reports a change. */
function currentState() {
  if (isKnown || device().os === 'ios') return connection();
  lookUp ??= startTimer(() => {
    isKnown = true;
    tellChange();
  });
  return UNKNOWN;
}

// The state is read when the response arrives, so that it can't overwrite a newer change event.
defineAnyModule('RNCNetInfo', { tell: { configure: () => {} }, ask: { getCurrentState: () => currentState } });

watchDevice(({ isOnline }, before) => {
  if (isOnline !== before.isOnline) tellChange();
});
