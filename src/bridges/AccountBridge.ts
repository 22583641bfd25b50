import type { EmitterSubscription } from 'react-native';
import { ListenerList } from '#/base/ListenerList';
import type { HostUser } from '#/bridges/host-contract';
import { fire, hostEmitter, hostModule } from '#/bridges/host-module';

type LoginListener = (user: HostUser) => void;

const host = hostModule('RNAccountManager');
const emitter = hostEmitter('RNAccountManager');

export class AccountBridge {
  static emitter = emitter;
  /** Who is signed in, as the host last said; null for nobody. Screens hear of a change only after it. */
  static userIdx: number | null | undefined;
  /** Called the instant that whoever was signed in no longer is: what stands open for that user goes before the next one sees it. */
  static readonly departures = new ListenerList();
  static contentsHomeStack = 0;
  static contentsHomeListener: LoginListener | undefined;

  /** Tells later whether it is still the same user who is signed in. Whoever the host names first was there before. */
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

  /** The bottom-most book detail page hears of logins; the pages above it are only counted. */
  static setContentsHomeLoginEvent(listener: LoginListener): void {
    if (AccountBridge.contentsHomeStack === 0) AccountBridge.contentsHomeListener = listener;
    AccountBridge.contentsHomeStack += 1;
  }

  static removeContentsHomeLoginEvent(): void {
    AccountBridge.contentsHomeStack -= 1;
    if (AccountBridge.contentsHomeStack === 0) AccountBridge.contentsHomeListener = undefined;
  }

  /** Truthy when a user is signed in afterwards; the purchase page alone passes true. */
  static tryLogin = async (flag?: boolean) => noteChange(await host.tryLogin(flag === true));
  static tryLogout = async () => noteChange(await host.tryLogout());
  static trySignUp = async () => noteChange(await host.trySignUp());
  static async getUser(): Promise<HostUser | null> {
    const known = changes;
    const user = await host.getUser();
    // A change that was told of meanwhile is newer than the answer.
    if (known === changes) noteUser(user);
    return user;
  }
  /** An address that opens a store page already signed in. */
  static getSsoProxy = (url: string) => host.getSsoProxy(url);
  static refreshAccessToken = () => host.refreshAccessToken();
  static didSecede = () => fire(host.didSecede());
  static getFeatureFlagId = () => host.getFeatureFlagId();
  static tryPlatformLogin = (provider: string, screenName: string) => host.tryPlatformLogin(provider.toLowerCase(), screenName);
  static tryPlatformLogout = (provider: string) => host.tryPlatformLogout(provider);
}

let changes = 0;

function noteUser(user: HostUser | null | undefined): void {
  const { departures, userIdx } = AccountBridge;
  AccountBridge.userIdx = user?.idx ?? null;
  if (typeof userIdx === 'number' && userIdx !== user?.idx) departures.call();
}

/** The host may tell of the change only after its answer. */
async function noteChange(hasChanged: boolean): Promise<boolean> {
  if (hasChanged) await AccountBridge.getUser().catch(() => {});
  return hasChanged;
}

emitter.addListener('accountChanged', change => {
  if (!change) return;
  changes += 1;
  noteUser(change.user);
});
