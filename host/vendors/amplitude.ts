/*
 * Logs the app's Amplitude calls and answers them with fixed IDs and resolved promises.
 */
import { nothing, recordedAll } from './log';

export { Identify } from '@amplitude/analytics-core';

const sessionId = Date.now();
/**
 * Callers await the promise field, not the result itself.
 */
const done = () => ({ promise: Promise.resolve() });

export const { getDeviceId, getSessionId, identify, init, setUserId, track } = recordedAll('amplitude', {
  getDeviceId: () => 'amplitude-device',
  getSessionId: () => sessionId,
  identify: done,
  init: done,
  setUserId: nothing,
  track: done,
});
