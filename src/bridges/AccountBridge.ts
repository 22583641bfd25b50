import { type EmitterSubscription, NativeEventEmitter, NativeModules } from 'react-native';
import { ListenerList } from '#/base/ListenerList';
import { fire } from '#/bridges/host-module';

/** Event names are one space for all host modules, so this one names its module. */
export const RNAccountManagerEvent = { CHANGE: 'accountChanged' } as const;

export interface HostUser {
  idx: number;
  /** The login id. */
  id: string;
  [field: string]: unknown;
}

export interface AccountChange {
  user?: HostUser | null;
  isUserChanged: boolean;
}

interface PlatformLogin {
  idToken?: string | null;
  isCancel?: boolean;
}

interface AccountModule {
  addListener(name: string): void;
  removeListeners(count: number): void;
  tryLogin(flag: boolean): Promise<unknown>;
  tryLogout(): Promise<unknown>;
  trySignUp(): Promise<unknown>;
  getUser(): Promise<HostUser | null>;
  getSsoProxy(url: string): Promise<string | null>;
  refreshAccessToken(): Promise<unknown>;
  didSecede(): void;
  getFeatureFlagId(): Promise<string>;
  tryPlatformLogin(provider: string, screenName: string): Promise<PlatformLogin | null>;
  tryPlatformLogout(provider: string): Promise<unknown>;
}

type LoginListener = (user: HostUser) => void;

const host: AccountModule = NativeModules.RNAccountManager;
const emitter = new NativeEventEmitter(host);

export class AccountBridge {
  static emitter = emitter;
  /** Who is signed in, as the host last said. Screens hear of a change only after it. */
  static userIdx: number | undefined;
  /** Called the instant that whoever was signed in no longer is: what stands open for that user goes before the next one sees it. */
  static readonly departures = new ListenerList();
  static contentsHomeStack = 0;
  static contentsHomeListener: LoginListener | undefined;

  static addListener(listener: (user: HostUser | null | undefined, isUserChanged: boolean) => void): EmitterSubscription {
    return emitter.addListener(RNAccountManagerEvent.CHANGE, (change?: AccountChange | null) => {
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
  static tryLogin = async (flag?: boolean) => noteLogin(await host.tryLogin(flag === true));
  static tryLogout = () => host.tryLogout();
  static trySignUp = async () => noteLogin(await host.trySignUp());
  static async getUser(): Promise<HostUser | null> {
    const known = changes;
    const user = await host.getUser();
    // A change that was told of meanwhile is newer than the answer.
    return known === changes ? noteUser(user) : user;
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

function noteUser<User extends HostUser | null | undefined>(user: User): User {
  const { departures, userIdx } = AccountBridge;
  AccountBridge.userIdx = user?.idx;
  if (userIdx !== undefined && userIdx !== user?.idx) departures.call();
  return user;
}

/** The host may tell of the change only after its answer. */
async function noteLogin(isLoggedIn: unknown): Promise<unknown> {
  if (isLoggedIn) await AccountBridge.getUser().catch(() => {});
  return isLoggedIn;
}

emitter.addListener(RNAccountManagerEvent.CHANGE, (change?: AccountChange | null) => {
  if (!change) return;
  changes += 1;
  noteUser(change.user);
});
