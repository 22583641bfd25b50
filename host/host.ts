import AsyncStorage from '@react-native-async-storage/async-storage';
import './modules/index';
// Vendor packages load here, so that their answers can be set before the app calls them.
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
import { endPages } from './web/processes';

// Browsers keep the phone's data and the app's in one storage. Only the app's is cleared.
AsyncStorage.clear = async () => forgetAppStorage();

/** The stand-in phone's controls, for tests and for the control panel; `window.host` in a browser. */
export const host = {
  calls: (module?: string) => nativeCalls.all().filter(call => !module || call.module === module),
  /** Sets the result of a native method or constant. A rejected promise makes it fail. */
  answer: setAnswer,
  /** Emits a native event with any payload, since a host may send a wrong one. */
  emit: emitAny,
  link: openLink,
  push,
  back: pressBack,
  background: () => changeDevice({ activity: 'background' }),
  foreground: () => changeDevice({ activity: 'active' }),
  endPages,
  online: (isOnline: boolean) => changeDevice({ isOnline }),
  theme: (theme: Theme) => changeDevice({ theme }),
  /** Resizes the phone's frame. Without a frame, resize the browser window instead. */
  resize(width: number, height: number) {
    const frame = window.frameElement as HTMLElement | null;
    if (!frame) throw new Error('Only a phone in a frame can be resized');
    Object.assign(frame.style, { width: `${width}px`, height: `${height}px` });
  },
  /** Changes the device. What the app reads only at its start, such as the platform, needs a reload. */
  device: (change?: Partial<ReturnType<typeof device>>) => {
    if (change) changeDevice(change);
    return device();
  },
  vendors: (name?: string) => vendorCalls.all().filter(call => !name || call.vendor === name),
  store,
  /** Signs in as a seeded user of the store. `null` signs out. */
  async user(name: string | null) {
    // The book closes first, so that its progress is saved for the previous user.
    if (name !== userName()) await closeBook();
    return signIn(name);
  },
  storage: appStorage,
  downloads: (change: Partial<ReturnType<typeof downloads.get>>) => downloads.set({ ...downloads.get(), ...change }),
  /** Methods and constants that `answer` can set, as "owner.name". */
  answerable,
  watchDevice,
  watchUser,
  userName,
  /** Calls the listener when `calls` or `vendors` change. */
  watch(listener: () => void) {
    const stops = [nativeCalls.watch(listener), vendorCalls.watch(listener)];
    return () => stops.forEach(stop => stop());
  },
  /** Clears the recorded calls, but not the phone's data. */
  clear() {
    nativeCalls.clear();
    vendorCalls.clear();
  },
  /** Resets the phone and its data in the stand-in store. */
  reset() {
    host.clear();
    clearAnswers();
    sheets.get().forEach(sheet => sheet.answer(null));
    webWindow.get()?.close();
    openBook.set(null);
    forgetEverything();
  },
};

export type Host = typeof host;

declare global {
  interface Window {
    host: Host;
  }
}
if (typeof window !== 'undefined') window.host = host;
