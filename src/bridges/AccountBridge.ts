import type { EmitterSubscription } from 'react-native';
import { ListenerList } from '#/base/ListenerList';
import { NETWORK_MS } from '#/base/timing';
import type { HostUser } from '#/bridges/host-contract';
import { fire, hostEmitter, hostModule, inTime } from '#/bridges/host-module';

type LoginListener = (user: HostUser) => void;

const host = hostModule('RNAccountManager');
const emitter = hostEmitter('RNAccountManager');

export class AccountBridge {
  static emitter = emitter;
  /** `idx` of the signed-in user, null for nobody. Updated before the screens are notified. */
  static userIdx: number | null | undefined;
  /** Called as soon as a user is signed out or replaced, to close everything that the next user must not see. */
  static readonly departures = new ListenerList();
  static contentsHomeStack = 0;
  static contentsHomeListener: LoginListener | undefined;

  /**
   * Returns a function that checks whether the same user is still signed in. The first user that the host reports is no
   * change.
   */
  static followUser(): () => boolean {
    const { userIdx } = AccountBridge;
    return () => userIdx === undefined || userIdx === AccountBridge.userIdx;
  }

  static addListener(listener: (user: HostUser | null | undefined, isUserChanged: boolean) => void): EmitterSubscription {
    return emitter.addListener('accountChanged', change => {
      if (!change) return;
      const { user, isUserChanged } = change;
      listener(user, isUserChanged);
      if (user) AccountBridge.contentsHomeListener?.(user);
    });
  }

  /** Only the bottom-most book page is notified of logins. The pages above it are just counted. */
  static setContentsHomeLoginEvent(listener: LoginListener): void {
    if (AccountBridge.contentsHomeStack === 0) AccountBridge.contentsHomeListener = listener;
    AccountBridge.contentsHomeStack += 1;
  }

  static removeContentsHomeLoginEvent(): void {
    AccountBridge.contentsHomeStack -= 1;
    if (AccountBridge.contentsHomeStack === 0) AccountBridge.contentsHomeListener = undefined;
  }

  /** True if a user is signed in afterwards. Only the purchase page sets `flag`, to require a new login. */
  static tryLogin = async (flag?: boolean) => noteChange(await host.tryLogin(flag === true));
  static tryLogout = async () => noteChange(await host.tryLogout());
  static trySignUp = async () => noteChange(await host.trySignUp());
  static async getUser(): Promise<HostUser | null> {
    const known = changes;
    const user = await inTime(host.getUser(), 'getUser');
    // An account change that arrived meanwhile is newer than this response.
    if (known === changes) noteUser(user);
    return user;
  }
  static getSsoProxy = (url: string) => inTime(host.getSsoProxy(url), 'getSsoProxy', NETWORK_MS);
  static refreshAccessToken = () => inTime(host.refreshAccessToken(), 'refreshAccessToken', NETWORK_MS);
  static didSecede = () => fire(host.didSecede());
  static getFeatureFlagId = () => host.getFeatureFlagId();
  static tryPlatformLogin = (provider: string, screenName: string) => host.tryPlatformLogin(provider.toLowerCase(), screenName);
  static tryPlatformLogout = (provider: string) => inTime(host.tryPlatformLogout(provider), 'tryPlatformLogout', NETWORK_MS);
}

let changes = 0;

function noteUser(user: HostUser | null | undefined): void {
  const { departures, userIdx } = AccountBridge;
  AccountBridge.userIdx = user?.idx ?? null;
  if (typeof userIdx === 'number' && userIdx !== user?.idx) departures.call();
}

/** Updates the user at once, since the host may send `accountChanged` later. */
async function noteChange(hasChanged: boolean): Promise<boolean> {
  if (hasChanged) await AccountBridge.getUser().catch(() => {});
  return hasChanged;
}

emitter.addListener('accountChanged', change => {
  if (!change) return;
  changes += 1;
  noteUser(change.user);
});
