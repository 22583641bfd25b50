import { recordedAll } from './log';

export { Identify, Revenue } from '@amplitude/analytics-core';

const sessionId = Date.now();
const done = () => ({ promise: Promise.resolve({ code: 200, message: 'OK', event: {} }) });

export const {
  init,
  flush,
  getDeviceId,
  getSessionId,
  getUserId,
  identify,
  logEvent,
  reset,
  revenue,
  setDeviceId,
  setOptOut,
  setSessionId,
  setUserId,
  track,
} = recordedAll('amplitude', {
  init: done,
  flush: done,
  getDeviceId: () => 'amplitude-device',
  getSessionId: () => sessionId,
  getUserId: () => undefined,
  identify: done,
  logEvent: done,
  reset: () => {},
  revenue: done,
  setDeviceId: () => {},
  setOptOut: () => {},
  setSessionId: () => {},
  setUserId: () => {},
  track: done,
});
