/*
 * Provides the app's native constants, some fixed and some read from the device's settings when
 * asked, and the `deviceId` from which other modules build their ids and tokens.
 */
import { defineModule } from '../native/modules';
import { device } from '../phone/device';
import { rememberedId } from '../phone/memory';

export const deviceId = rememberedId('device-id', 'phone-');

const UTM_MEDIUM = { play: 'playstore', one: 'onestore', app: 'appstore' };

defineModule('RNConstants', {
  constants: {
    appId: () => device().appId,
    binaryVersion: () => '1.0.0',
    buildVersion: () => '100',
    codeBundleId: () => 'local',
    deviceId,
    isTablet: () => device().isTablet,
    isIapUnavailable: () => device().channel === 'one',
    // The channel is the key, so 'one' gives 'onestore'. A new channel needs an entry in
    // UTM_MEDIUM.
    utmMedium: () => UTM_MEDIUM[device().channel],
    isAITTSAvailable: () => true,
    isPlayStore: () => device().channel === 'play',
    isOneStore: () => device().channel === 'one',
    amplitudeApiKey: () => 'stand-in',
  },
  ask: {
    // Gives `null` where the environment has no navigator.
    getUserAgent: () => globalThis.navigator?.userAgent ?? null,
    getDeviceNick: () => '책상 위 휴대폰',
  },
});
