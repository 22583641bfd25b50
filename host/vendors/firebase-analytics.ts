import { firebase, soon } from './log';

const instance = { app: 'analytics' };
export const getAnalytics = () => instance;

export const {
  getAppInstanceId,
  getSessionId,
  logEvent,
  logLogin,
  logScreenView,
  logSearch,
  logSignUp,
  resetAnalyticsData,
  setAnalyticsCollectionEnabled,
  setConsent,
  setSessionTimeoutDuration,
  setUserId,
  setUserProperties,
  setUserProperty,
} = firebase('firebase-analytics', {
  getAppInstanceId: async () => 'firebase-app-instance',
  getSessionId: async () => 1_700_000_000,
  logEvent: soon,
  logLogin: soon,
  logScreenView: soon,
  logSearch: soon,
  logSignUp: soon,
  resetAnalyticsData: soon,
  setAnalyticsCollectionEnabled: soon,
  setConsent: soon,
  setSessionTimeoutDuration: soon,
  setUserId: soon,
  setUserProperties: soon,
  setUserProperty: soon,
});
