/** Toolkit parts that have no counterpart in a browser, but are imported by libraries. */

import { createContext } from 'react';
import { DeviceEventEmitter, SectionList, View } from 'react-native-web';
import { requireNativeComponent } from './native-components';

export const DeviceInfo = { getConstants: () => ({ Dimensions: {} }) };
export const DevSettings = { addMenuItem: () => {}, reload: () => window.location.reload() };
export const NativeAppEventEmitter = DeviceEventEmitter;
export const PermissionsAndroid = {
  PERMISSIONS: { POST_NOTIFICATIONS: 'android.permission.POST_NOTIFICATIONS' },
  RESULTS: { GRANTED: 'granted', DENIED: 'denied', NEVER_ASK_AGAIN: 'never_ask_again' },
  check: async () => true,
  request: async () => 'granted',
};
export const PlatformColor = (...names: string[]) => names[0];
export const ToastAndroid = { SHORT: 0, LONG: 1, show: () => {} };
export const ActionSheetIOS = {};
export const DrawerLayoutAndroid = View;
export const NativeComponentRegistry = { get: requireNativeComponent };
export const RootTagContext = createContext(null);
export const Settings = { get: () => undefined, set: () => {} };
export const Systrace = { beginEvent: () => {}, endEvent: () => {}, isEnabled: () => false };
export const VirtualizedSectionList = SectionList;
export const registerCallableModule = () => {};
