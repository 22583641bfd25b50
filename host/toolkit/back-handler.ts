import { changeDevice, device } from '../phone/device';
import { hideKeyboard, Keyboard } from './keyboard';

type Listener = () => boolean | null | undefined;

const listeners: Listener[] = [];
/** Back key callbacks, one for each system window or modal that covers the app. The last one is called. */
const covers: (() => unknown)[] = [];

const remove = <Item>(list: Item[], item: Item) => {
  const at = list.lastIndexOf(item);
  if (at >= 0) list.splice(at, 1);
};

/** Keeps the keyboard focus out of an app that is covered. */
const shieldApp = () => document.getElementById('root')?.toggleAttribute('inert', isAppCovered());

export const isAppCovered = () => covers.length > 0;

export function coverApp(onBack: () => unknown): () => void {
  covers.push(onBack);
  if (device().os === 'android') hideKeyboard();
  shieldApp();
  return () => {
    remove(covers, onBack);
    shieldApp();
  };
}

export const BackHandler = {
  exitApp: () => changeDevice({ activity: 'background' }),
  addEventListener(_name: 'hardwareBackPress', listener: Listener) {
    listeners.push(listener);
    return { remove: () => remove(listeners, listener) };
  },
};

/** Presses the hardware back key. An iPhone has none, so there it only closes the system's own windows. */
export function pressBack(): void {
  const cover = covers.at(-1);
  if (cover) return void cover();
  if (device().os === 'ios') return;
  if (Keyboard.isVisible()) return hideKeyboard();
  if (!listeners.toReversed().some(listener => listener())) BackHandler.exitApp();
}

if (typeof window !== 'undefined') {
  const isBack = (event: KeyboardEvent) => event.key === 'Escape' && !event.isComposing;
  window.addEventListener('keydown', event => isBack(event) && !event.repeat && pressBack(), { capture: true });
  // Modals of react-native-web also close on keyup, which would close them twice.
  window.addEventListener('keyup', event => isBack(event) && event.stopImmediatePropagation(), { capture: true });
}
