import settings from 'app-settings';
import { Dimensions } from 'react-native-web';
import { asked } from './address';
import { remembered } from './memory';

export type Os = 'android' | 'ios';
export type Channel = 'play' | 'one' | 'app';
export type Theme = 'light' | 'dark';
type Activity = 'active' | 'background';

export interface Device {
  os: Os;
  /** The app store that the build was made for. */
  channel: Channel;
  theme: Theme;
  /** Development and staging builds have an id that ends in "dev" or "staging". */
  appId: string;
  isTablet: boolean;
  /** Android's API level or the iOS version. */
  systemVersion: number | string;
  activity: Activity;
  isOnline: boolean;
}

const FRESH: Device = {
  os: 'android',
  channel: 'play',
  theme: 'light',
  appId: 'com.quvo.books',
  isTablet: false,
  systemVersion: 35,
  activity: 'active',
  isOnline: true,
};

const fromAddress = (): Partial<Device> => ({
  ...(asked.has('os') && { os: asked.get('os') as Os }),
  ...(asked.has('channel') && { channel: asked.get('channel') as Channel }),
  ...(asked.has('theme') && { theme: asked.get('theme') as Theme }),
  ...(asked.has('tablet') && { isTablet: asked.get('tablet') === 'true' }),
});

/** iOS has only the App Store as a channel, and Android never has it. */
function consistent(device: Device, change: Partial<Device>): Device {
  const next = { ...device, ...change };
  if (change.channel && !change.os) next.os = change.channel === 'app' ? 'ios' : 'android';
  if (next.os === 'ios') next.channel = 'app';
  else if (next.channel === 'app') next.channel = 'play';
  if (next.os !== device.os && !change.systemVersion) next.systemVersion = next.os === 'ios' ? '18.5' : 35;
  return next;
}

/** Components read the device through `useDevice`, everything else through `device()`. */
export const deviceState = remembered('device', FRESH);
deviceState.set({ ...consistent(deviceState.get(), fromAddress()), activity: 'active' });

export const device = deviceState.get;
export const watchDevice = deviceState.watch;
export const changeDevice = (change: Partial<Device>): void => deviceState.set(consistent(deviceState.get(), change));

/** Development builds use a store domain of their own. */
export const storeDomain = (): string => (device().appId.endsWith('dev') ? settings.domain.development : settings.domain.production);

export function windowInfo() {
  const { width, height } = Dimensions.get('window') as { width: number; height: number };
  const size = width && height ? { width, height } : { width: 390, height: 844 };
  const isLandscape = size.width > size.height;
  const bars = device().os === 'ios' ? { top: isLandscape ? 0 : 47, bottom: isLandscape ? 21 : 34 } : { top: 24, bottom: 48 };
  return {
    ...size,
    insets: { ...bars, left: 0, right: 0 },
    screenOrientation: isLandscape ? 'landscape' : 'portrait',
  };
}
