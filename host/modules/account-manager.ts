import settings from 'app-settings';
import type { Control } from '../../store-server/control';
import { defineModule, emit } from '../native/modules';
import { forgetLibrary } from '../phone/books';
import { remembered, rememberedId } from '../phone/memory';
import { askStore } from '../phone/store';
import { present } from '../shell/sheets';

type User = Control['login'][1];

const session = remembered<User>('user', null);
/** Whoever used the phone last: signing in again as the same user keeps that user's data. */
const lastUser = remembered<number | null>('last-user', null);
export const ffid = rememberedId('feature-flag-id', 'ff-');

/** The seeded user's short name. */
const name = remembered<string | null>('user-name', null);

export const signedInUser = session.get;
/** Nobody has ever signed in here. */
export const isNobodys = () => lastUser.get() === null;
export const userName = name.get;
export const watchUser = session.watch;

/** Signs in as a seeded user of the store, or out. */
export async function signIn(as: string | null): Promise<boolean> {
  const user = await askStore('login', { user: as });
  const isUserChanged = user !== null && user.idx !== lastUser.get();
  // What was read and downloaded before anybody signed in stays.
  if (isUserChanged && !isNobodys()) forgetLibrary();
  name.set(user && as);
  session.set(user);
  if (user) lastUser.set(user.idx);
  emit('RNAccountManager', 'accountChanged', { user, isUserChanged });
  return user !== null;
}

/** The store may know the user by another name by now. */
export async function renewUser(): Promise<void> {
  if (session.get()) await signIn(name.get());
}

async function chooseUser(title: string, isAnew = false): Promise<boolean> {
  if (session.get() && !isAnew) return true;
  const users = await askStore('users');
  const chosen = await present({ title, choices: users.map(user => ({ label: user.label, detail: user.name, value: user.name })) });
  return chosen !== null && (await signIn(chosen));
}

/** Asks who signs in, unless somebody already has. */
export const signInHere = () => chooseUser('로그인');

// The longest first: one domain may lie below another.
const domains = Object.values(settings.domain).toSorted((a, b) => b.length - a.length);

/** Only the store's own pages are opened signed in. */
function ssoProxy(url: string): string | null {
  if (!session.get() || !URL.canParse(url)) return null;
  const { protocol, hostname } = new URL(url);
  const domain = domains.find(own => hostname === own || hostname.endsWith(`.${own}`));
  if (protocol !== 'https:' || !domain) return null;
  // Callers may write a "return_url" behind it.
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
    // The account may have been deleted in a browser, or on a page that was left before it could tell.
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
    // The checkout asks for a login anew: the store doesn't know who the phone takes for signed in.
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
