/*
 * Logs the app's Firebase Analytics calls without the instance that callers pass first. The two
 * getters resolve to fixed values, the other methods to nothing.
 */
import { firebase, soon } from './log';

/**
 * One shared object, so repeated calls of getAnalytics give the same instance.
 */
const instance = { app: 'analytics' };
export const getAnalytics = () => instance;

export const {
  getAppInstanceId,
  getSessionId,
  logEvent,
  logLogin,
  logSearch,
  logSignUp,
  setSessionTimeoutDuration,
  setUserId,
  setUserProperties,
  setUserProperty,
} = firebase('firebase-analytics', {
  getAppInstanceId: async () => 'firebase-app-instance',
  getSessionId: async () => 1_700_000_000,
  logEvent: soon,
  logLogin: soon,
  logSearch: soon,
  logSignUp: soon,
  setSessionTimeoutDuration: soon,
  setUserId: soon,
  setUserProperties: soon,
  setUserProperty: soon,
});
