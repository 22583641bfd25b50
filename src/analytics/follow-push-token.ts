import { Logger } from '#/base/Logger';
import { AppPushBridge } from '#/bridges/AppPushBridge';

/** Registers each push token, since attribution vendors detect an uninstall by an undeliverable push. */
export function followPushToken(register: (token: string) => void): void {
  const take = (token?: string | null) => {
    if (token) register(token);
  };
  AppPushBridge.getAppPushToken().then(take).catch(Logger.warn);
  AppPushBridge.addTokenListener(take);
}
