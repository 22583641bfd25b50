import { changeDevice, device } from '../phone/device';

type Listener = () => boolean | null | undefined;

const listeners: Listener[] = [];
/** Whatever lies over the app takes the key before it: the phone's own sheets and the app's modal windows. */
const covers: (() => void)[] = [];

const remove = <Item>(list: Item[], item: Item) => {
  const at = list.lastIndexOf(item);
  if (at >= 0) list.splice(at, 1);
};

export function coverBackKey(onBack: () => void): () => void {
  covers.push(onBack);
  return () => remove(covers, onBack);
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
  if (cover) return cover();
  if (device().os === 'ios') return;
  if (!listeners.toReversed().some(listener => listener())) BackHandler.exitApp();
}
