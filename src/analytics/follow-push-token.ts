import { Logger } from '#/base/Logger';
import { AppPushBridge } from '#/bridges/AppPushBridge';

/** Attribution vendors notice an uninstall by a push that no longer arrives: they need each token. */
export function followPushToken(register: (token: string) => void): void {
  const take = (token?: string | null) => {
    if (token) register(token);
  };
  AppPushBridge.getAppPushToken().then(take).catch(Logger.warn);
  AppPushBridge.addTokenListener(take);
}
