/*
 * Gives the app its push messages and push token from the host. The initial push is requested once
 * by the caller, while later ones arrive as events; both are converted by `AppPushFactory`, so
 * callers don't handle raw records.
 */
import type { EmitterSubscription } from 'react-native';
import { type AppPush, AppPushFactory } from '#/bridges/app-push';
import { fire, hostEmitter, hostModule } from '#/bridges/host-module';

const host = hostModule('RNAppPushManager');
const emitter = hostEmitter('RNAppPushManager');

export class AppPushBridge {
  static async getInitialAppPush(): Promise<AppPush | undefined> {
    const record = await host.getInitialAppPush();
    // Without an initial push the host's record is empty, and the caller gets undefined.
    return record ? AppPushFactory.from(record) : undefined;
  }

  static getAppPushToken = () => host.getAppPushToken();

  static addPushListener(name: 'pushReceived' | 'pushTouched', listener: (push: AppPush) => void): EmitterSubscription {
    return emitter.addListener(name, record => {
      const push = record ? AppPushFactory.from(record) : undefined;
      // Events without a usable record end here, so listeners can rely on getting a push.
      if (!push) return;
      push.debug(name);
      listener(push);
    });
  }

  static addTokenListener = (listener: (token: string) => void): EmitterSubscription =>
    emitter.addListener('tokenUpdated', token => listener(token!));

  static hasAppPushPermission = () => host.hasAppPushPermission();
  static openAppPushPermissionSettings = () => fire(host.openAppPushPermissionSettings());
}
