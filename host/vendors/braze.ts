/*
 * Logs the app's Braze calls and returns nothing, so a test can read the arguments from
 * vendorCalls.
 */
import { nothing, recordedAll } from './log';

export default recordedAll('braze', {
  changeUser: nothing,
  addAlias: nothing,
  setAdTrackingEnabled: nothing,
  setAttributionData: nothing,
  logCustomEvent: nothing,
  logPurchase: nothing,
  setCustomUserAttribute: nothing,
  unsetCustomUserAttribute: nothing,
  incrementCustomUserAttribute: nothing,
});
