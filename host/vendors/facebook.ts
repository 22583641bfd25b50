/*
 * Logs the app's Facebook events, which have no result.
 */
import { nothing, recordedAll } from './log';

export const AppEventsLogger = recordedAll('facebook', {
  logEvent: nothing,
  logPurchase: nothing,
  setUserID: nothing,
});
