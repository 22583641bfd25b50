import { deviceId } from './constants';
import { defineModule } from '../native/modules';

const LABELS = [
  'CONTENTS_HOME_CTA',
  'CONTENTS_HOME_DISCOUNT_SECTION',
  'CONTENTS_HOME_LIST',
  'CONTENTS_HOME_PREVIEW',
  'CONTENTS_HOME_READ_SERIAL',
  'IN_APP_MESSAGE',
  'PRODUCT_LIST',
  'RECENT_HOME',
  'DAVAVEZIZI',
  'SELECTABLE_PRODUCT_LIST',
];

defineModule('RNAnalyticsManager', {
  constants: { OpenFromLabels: () => Object.fromEntries(LABELS.map(label => [label, label.toLowerCase()])) },
  tell: {
    sendAttributionToolParams: () => {},
    recordCrashlytics: () => {},
  },
  ask: {
    getAdvertisingState: () => ({ id: `ad-${deviceId()}`, isEnabled: true }),
    getVendor: () => ({ id: `vendor-${deviceId()}` }),
    getBrazeDeviceId: () => `braze-${deviceId()}`,
  },
});
