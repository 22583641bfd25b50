/*
 * Answers as a phone registered for remote messages, with a token derived from the device ID.
 */
import { deviceId } from '../modules/constants';
import { firebase } from './log';

const instance = { app: 'messaging' };
export const getMessaging = () => instance;

export const { getToken, isDeviceRegisteredForRemoteMessages } = firebase('firebase-messaging', {
  // The ID is read on each call, not once on import.
  getToken: async () => `messaging-${deviceId()}`,
  isDeviceRegisteredForRemoteMessages: () => true,
});
