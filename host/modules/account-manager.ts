import settings from 'app-settings';
import type { Control } from '../../store-server/control';
import { defineModule, emit } from '../native/modules';
import { forgetLibrary } from '../phone/books';
import { remembered, rememberedId } from '../phone/memory';
import { askStore } from '../phone/store';
import { present } from '../shell/sheets';

type User = Control['login'][1];

const session = remembered<User>('user', null);
/** The user who signed in last. Signing in again as the same user keeps the library. */
const lastUser = remembered<number | null>('last-user', null);
export const ffid = rememberedId('feature-flag-id', 'ff-');

const name = remembered<string | null>('user-name', null);

export const signedInUser = session.get;
/** Whether nobody has ever signed in on this phone. */
export const isNobodys = () => lastUser.get() === null;
export const userName = name.get;
export const watchUser = session.watch;

/** Signs in as a seeded user. `null` signs out. */
export async function signIn(as: string | null): Promise<boolean> {
  const user = await askStore('login', { user: as });
  const isUserChanged = user !== null && user.idx !== lastUser.get();
  // Books that were read or downloaded before the first sign-in stay.
  if (isUserChanged && !isNobodys()) forgetLibrary();
  name.set(user && as);
  session.set(user);
  if (user) lastUser.set(user.idx);
  emit('RNAccountManager', 'accountChanged', { user, isUserChanged });
  return user !== null;
}

/** Updates the user's details, which may have changed in the store. */
export async function renewUser(): Promise<void> {
  if (session.get()) await signIn(name.get());
}

async function chooseUser(title: string, isAnew = false): Promise<boolean> {
  if (session.get() && !isAnew) return true;
  const users = await askStore('users');
  const chosen = await present({ title, choices: users.map(user => ({ label: user.label, detail: user.name, value: user.name })) });
  return chosen !== null && (await signIn(chosen));
}

/** Lets the user choose an account, unless one is signed in. */
export const signInHere = () => chooseUser('로그인');

// The longest domain comes first, since one may be a subdomain of another.
const domains = Object.values(settings.domain).toSorted((a, b) => b.length - a.length);

/** Returns an address that opens a store page signed in, or `null` for other pages. */
function ssoProxy(url: string): string | null {
  if (!session.get() || !URL.canParse(url)) return null;
  const { protocol, hostname } = new URL(url);
  const domain = domains.find(own => hostname === own || hostname.endsWith(`.${own}`));
  if (protocol !== 'https:' || !domain) return null;
  // Callers may append a "return_url".
  return `https://${domain}/auth/authorize?redirect_uri=${encodeURIComponent(url)}&`;
}

function forgetAccount() {
  forgetLibrary();
  return signIn(null);
}

async function renewToken(): Promise<void> {
  try {
    await askStore('renew', {});
  } catch (error) {
    // The account may have been deleted in a browser, or on a page that closed before reporting it.
    const users = await askStore('users');
    if (session.get() && !users.some(user => user.name === name.get())) await forgetAccount();
    throw error;
  }
}

defineModule('RNAccountManager', {
  tell: {
    didSecede: forgetAccount,
  },
  ask: {
    // The checkout requires a new login, since the store doesn't know who is signed in on the phone.
    tryLogin: (isAnew: boolean) => chooseUser('로그인', isAnew),
    trySignUp: () => chooseUser('회원가입'),
    async tryLogout() {
      await signIn(null);
      return true;
    },
    getUser: session.get,
    getSsoProxy: ssoProxy,
    refreshAccessToken: renewToken,
    getFeatureFlagId: ffid,
    async tryPlatformLogin(provider: string) {
      const addresses = [session.get()?.id ?? 'guest', 'wintersleep'].map(name => `${name}@${provider}.example`);
      const details = ['내 계정', '다른 독자가 연동한 계정'];
      const choices = addresses.map((value, index) => ({ label: value, detail: details[index], value }));
      const idToken = await present({ title: `${provider} 로그인`, choices });
      return { idToken, isCancel: !idToken };
    },
    tryPlatformLogout: () => null,
  },
});
