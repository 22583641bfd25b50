/*
 * Logs Crashlytics calls without their instance argument; log and recordError return at once, the
 * setters a promise.
 */
import { firebase, nothing, soon } from './log';

const instance = { app: 'crashlytics' };
export const getCrashlytics = () => instance;

export const { log, recordError, setAttribute, setUserId } = firebase('firebase-crashlytics', {
  log: nothing,
  recordError: nothing,
  setAttribute: soon,
  setUserId: soon,
});
