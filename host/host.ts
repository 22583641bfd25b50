import './modules/index';
import { emit, nativeCalls } from './native/modules';
import { signedInUser, signIn } from './modules/account-manager';
import { push } from './modules/app-push-manager';
import { clearAnswers, setAnswer } from './phone/answers';
import { changeDevice, device, resetDevice, type Theme } from './phone/device';
import { appStorage, forgetAppStorage } from './phone/memory';
import { forgetStore, store } from './phone/store';
import { pressBack } from './toolkit/back-handler';
import { openLink } from './toolkit/linking';
import { vendorCalls } from './vendors/log';

/** The stand-in phone's controls, for tests and for the control panel; `window.host` in a browser. */
export const host = {
  /** Every native call so far. */
  calls: (module?: string) => nativeCalls.all().filter(call => !module || call.module === module),
  /** Sets what a native method or constant answers: a value or a function; a rejected promise is a failure. */
  answer: setAnswer,
  emit,
  link: openLink,
  push,
  back: pressBack,
  background: () => changeDevice({ activity: 'background' }),
  foreground: () => changeDevice({ activity: 'active' }),
  online: (isOnline: boolean) => changeDevice({ isOnline }),
  theme: (theme: Theme) => changeDevice({ theme }),
  /** Platform, channel, tablet…: what the app reads at its start shows after a reload. */
  device: (change?: Partial<ReturnType<typeof device>>) => {
    if (change) changeDevice(change);
    return device();
  },
  vendors: (name?: string) => vendorCalls.all().filter(call => !name || call.vendor === name),
  store,
  /** Signs in as a seeded user, or out; without an argument it tells who is signed in. */
  user: (...name: [] | [string | null]) => (name.length ? signIn(name[0]) : Promise.resolve(signedInUser() !== null)),
  storage: appStorage,
  /** Forgets everything that was recorded, but not what the phone keeps. */
  clear() {
    nativeCalls.clear();
    vendorCalls.clear();
  },
  /** A phone fresh from its box, and a store that has never seen it. */
  reset() {
    host.clear();
    clearAnswers();
    forgetAppStorage();
    resetDevice();
    forgetStore();
  },
};

declare global {
  interface Window {
    host: typeof host;
  }
}
if (typeof window !== 'undefined') window.host = host;
