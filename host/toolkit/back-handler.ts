import { changeDevice, device } from '../phone/device';
import { Keyboard } from './keyboard';

type Listener = () => boolean | null | undefined;

const listeners: Listener[] = [];
/** Whatever lies over the app: the phone's own sheets and the app's modal windows. The latest takes the back key. */
const covers: (() => unknown)[] = [];

const remove = <Item>(list: Item[], item: Item) => {
  const at = list.lastIndexOf(item);
  if (at >= 0) list.splice(at, 1);
};

/** Below a cover there is nothing for the keyboard. */
const shieldApp = () => document.getElementById('root')?.toggleAttribute('inert', covers.length > 0);

export function coverApp(onBack: () => unknown): () => void {
  covers.push(onBack);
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

/** The hardware back key. An iPhone has none, but its own sheets close the same way. */
export function pressBack(): void {
  const cover = covers.at(-1);
  if (cover) return void cover();
  if (device().os === 'ios') return;
  // The first press only puts the keyboard away.
  if (Keyboard.isVisible()) return Keyboard.dismiss();
  if (!listeners.toReversed().some(listener => listener())) BackHandler.exitApp();
}

if (typeof window !== 'undefined') {
  const isBack = (event: KeyboardEvent) => event.key === 'Escape' && !event.isComposing;
  window.addEventListener('keydown', event => isBack(event) && !event.repeat && pressBack(), { capture: true });
  // Windows of react-native-web would close once more when the key is let go.
  window.addEventListener('keyup', event => isBack(event) && event.stopImmediatePropagation(), { capture: true });
}
