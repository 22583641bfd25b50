import { firebase, nothing, soon } from './log';

const instance = { app: 'crashlytics' };
export const getCrashlytics = () => instance;

export const { crash, log, recordError, setAttribute, setAttributes, setCrashlyticsCollectionEnabled, setUserId } = firebase(
  'firebase-crashlytics',
  {
    crash: nothing,
    log: nothing,
    recordError: nothing,
    setAttribute: soon,
    setAttributes: soon,
    setCrashlyticsCollectionEnabled: soon,
    setUserId: soon,
  },
);
