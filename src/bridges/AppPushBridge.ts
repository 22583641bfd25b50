import { type EmitterSubscription, NativeEventEmitter, NativeModules } from 'react-native';
import { type AppPush, AppPushFactory, type PushRecord } from '#/bridges/app-push';
import { fire } from '#/bridges/host-module';

export const RNAppPushManagerEvent = {
  PUSH_RECEIVED: 'pushReceived',
  PUSH_TOUCHED: 'pushTouched',
  TOKEN_UPDATED: 'tokenUpdated',
} as const;

type PushEvent = typeof RNAppPushManagerEvent.PUSH_RECEIVED | typeof RNAppPushManagerEvent.PUSH_TOUCHED;

interface AppPushModule {
  addListener(name: string): void;
  removeListeners(count: number): void;
  getInitialAppPush(): Promise<PushRecord | null>;
  getAppPushToken(): Promise<string | null>;
  hasAppPushPermission(): Promise<boolean>;
  openAppPushPermissionSettings(): void;
}

const host: AppPushModule = NativeModules.RNAppPushManager;
const emitter = new NativeEventEmitter(host);

export class AppPushBridge {
  /** The push that started the app. */
  static async getInitialAppPush(): Promise<AppPush | undefined> {
    const record = await host.getInitialAppPush();
    return record ? AppPushFactory.from(record) : undefined;
  }

  static getAppPushToken = () => host.getAppPushToken();

  static addPushListener(name: PushEvent, listener: (push: AppPush) => void): EmitterSubscription {
    return emitter.addListener(name, (record?: PushRecord | null) => {
      const push = record ? AppPushFactory.from(record) : undefined;
      if (!push) return;
      push.debug(name);
      listener(push);
    });
  }

  static addTokenListener = (listener: (token: string) => void): EmitterSubscription =>
    emitter.addListener(RNAppPushManagerEvent.TOKEN_UPDATED, listener);

  static hasAppPushPermission = () => host.hasAppPushPermission();
  static openAppPushPermissionSettings = () => fire(host.openAppPushPermissionSettings());
}
