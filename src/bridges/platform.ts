import { Platform } from 'react-native';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';

export const isIos = (): boolean => Platform.OS === 'ios';
export const isAndroid = (): boolean => Platform.OS === 'android';
export const isOneStore = (): boolean => ConstantsBridge.isOneStore();
export const isPlayStore = (): boolean => ConstantsBridge.isPlayStore();

/** Returns the catalogue to request from the store server. `isZelkan` is the full-edition mode. */
export function getQuvoPlatform(isZelkan: boolean): string {
  if (isIos()) return 'ios';
  if (isPlayStore()) return 'android';
  return isZelkan ? 'zelkan_on' : 'zelkan_off';
}

/** Android's API level, or the main version of iOS. */
export const getSystemVersion = (): number => Number.parseInt(String(Platform.Version), 10);

/** API level 29 itself counts as older. */
export const isAndroidAPIOlderThan29 = (): boolean => isAndroid() && getSystemVersion() <= 29;
