import { type EmitterSubscription, NativeEventEmitter, NativeModules } from 'react-native';
import { eventRegistration } from '#/bridges/host-module';

export const RNAppPushManagerEvent = { TOKEN_UPDATED: 'tokenUpdated' } as const;

interface AppPushModule {
  addListener(name: string): void;
  removeListeners(count: number): void;
  getAppPushToken(): Promise<string | null>;
}

const host: AppPushModule = NativeModules.RNAppPushManager;
const emitter = new NativeEventEmitter(host);

export class AppPushBridge {
  static getAppPushToken = () => host.getAppPushToken();
  static addTokenListener: (listener: (token: string) => void) => EmitterSubscription = eventRegistration(
    emitter,
    RNAppPushManagerEvent.TOKEN_UPDATED,
  );
}
