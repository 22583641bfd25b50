/*
 * Answers the app's analytics module with fixed labels and made-up ids, and drops whatever the app
 * reports.
 */
import { defineModule } from '../native/modules';
import { deviceId } from './constants';

defineModule('RNAnalyticsManager', {
  constants: {
    OpenFromLabels: () => ({
      CONTENTS_HOME_CTA: 'contents_home_cta',
      CONTENTS_HOME_DISCOUNT_SECTION: 'contents_home_discount_section',
      CONTENTS_HOME_LIST: 'contents_home_list',
      CONTENTS_HOME_PREVIEW: 'contents_home_preview',
      CONTENTS_HOME_READ_SERIAL: 'contents_home_read_serial',
      IN_APP_MESSAGE: 'in_app_message',
      PRODUCT_LIST: 'product_list',
      RECENT_HOME: 'recent_home',
      DAVAVEZIZI: 'davavezizi',
      SELECTABLE_PRODUCT_LIST: 'selectable_product_list',
    }),
  },
  tell: {
    sendAttributionToolParams: () => {},
    recordCrashlytics: () => {},
  },
  ask: {
    // This id and the two below are `deviceId` behind different prefixes, so they differ from one
    // another and change only when it does.
    getAdvertisingState: () => ({ id: `ad-${deviceId()}`, isEnabled: true }),
    getVendor: () => ({ id: `vendor-${deviceId()}` }),
    getBrazeDeviceId: () => `braze-${deviceId()}`,
  },
});
