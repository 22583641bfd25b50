import AsyncStorage from '@react-native-async-storage/async-storage';
import './modules/index';
// Here already, so that their answers can be set before the app asks.
import './vendors/index';
import { signIn, userName, watchUser } from './modules/account-manager';
import { push } from './modules/app-push-manager';
import { emitAny, nativeCalls } from './native/modules';
import { answerable, clearAnswers, setAnswer } from './phone/answers';
import { downloads } from './phone/books';
import { changeDevice, device, watchDevice, type Theme } from './phone/device';
import { appStorage, forgetAppStorage, forgetEverything } from './phone/memory';
import { closeBook, openBook } from './phone/reader';
import { store } from './phone/store';
import { sheets } from './shell/sheets';
import { webWindow } from './shell/web-window';
import { pressBack } from './toolkit/back-handler';
import { openLink } from './toolkit/linking';
import { vendorCalls } from './vendors/log';

// In a browser the phone's own notes lie beside the app's.
AsyncStorage.clear = async () => forgetAppStorage();

/** The stand-in phone's controls, for tests and for the control panel; `window.host` in a browser. */
export const host = {
  /** Every native call so far. */
  calls: (module?: string) => nativeCalls.all().filter(call => !module || call.module === module),
  /** Sets what a native method or constant answers: a value or a function; a rejected promise is a failure. */
  answer: setAnswer,
  /** Whatever is sent: a host may be at fault. */
  emit: emitAny,
  link: openLink,
  push,
  back: pressBack,
  background: () => changeDevice({ activity: 'background' }),
  foreground: () => changeDevice({ activity: 'active' }),
  online: (isOnline: boolean) => changeDevice({ isOnline }),
  theme: (theme: Theme) => changeDevice({ theme }),
  /** Turns the phone or makes it another one. A window of its own can't be resized from within: use the browser's means. */
  resize(width: number, height: number) {
    const frame = window.frameElement as HTMLElement | null;
    if (!frame) throw new Error('Only a phone in a frame can be resized');
    Object.assign(frame.style, { width: `${width}px`, height: `${height}px` });
  },
  /** Platform, channel, tablet…: what the app reads at its start shows after a reload. */
  device: (change?: Partial<ReturnType<typeof device>>) => {
    if (change) changeDevice(change);
    return device();
  },
  vendors: (name?: string) => vendorCalls.all().filter(call => !name || call.vendor === name),
  store,
  /** Signs in as a seeded user of the store, or out. */
  async user(name: string | null) {
    // How far a book was read is noted for whoever read it.
    if (name !== userName()) await closeBook();
    return signIn(name);
  },
  storage: appStorage,
  /** How long downloads take, and whether they fail half way. */
  downloads: (change: Partial<ReturnType<typeof downloads.get>>) => downloads.set({ ...downloads.get(), ...change }),
  /** What `answer` takes, as "owner.name". */
  answerable,
  watchDevice,
  watchUser,
  userName,
  /** Tells when there is something new in `calls` or `vendors`. */
  watch(listener: () => void) {
    const stops = [nativeCalls.watch(listener), vendorCalls.watch(listener)];
    return () => stops.forEach(stop => stop());
  },
  /** Forgets everything that was recorded, but not what the phone keeps. */
  clear() {
    nativeCalls.clear();
    vendorCalls.clear();
  },
  /** A phone fresh from its box, and a store that has never seen it. */
  reset() {
    host.clear();
    clearAnswers();
    sheets.get().forEach(sheet => sheet.answer(null));
    webWindow.get()?.close();
    openBook.set(null);
    forgetEverything();
  },
};

declare global {
  interface Window {
    host: typeof host;
  }
}
if (typeof window !== 'undefined') window.host = host;
