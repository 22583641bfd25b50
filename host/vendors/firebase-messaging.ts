import { deviceId } from '../modules/constants';
import { firebase, soon } from './log';

const instance = { app: 'messaging' };
export const getMessaging = () => instance;

export const {
  deleteToken,
  getAPNSToken,
  getToken,
  hasPermission,
  isDeviceRegisteredForRemoteMessages,
  onMessage,
  onTokenRefresh,
  registerDeviceForRemoteMessages,
  requestPermission,
} = firebase('firebase-messaging', {
  deleteToken: soon,
  getAPNSToken: async () => null,
  getToken: async () => `messaging-${deviceId()}`,
  hasPermission: async () => 1,
  isDeviceRegisteredForRemoteMessages: () => true,
  onMessage: () => () => {},
  onTokenRefresh: () => () => {},
  registerDeviceForRemoteMessages: soon,
  requestPermission: async () => 1,
});
