import { useSyncExternalStore } from 'react';
import { deviceState, windowInfo } from './device';
import type { State } from './memory';

export const useValue = <Value>(value: State<Value>): Value => useSyncExternalStore(value.watch, value.get, value.get);

export const useDevice = () => useValue(deviceState);

function watchWindow(draw: () => void) {
  const stop = deviceState.watch(draw);
  // The toolkit also updates its window size when the visual viewport is resized.
  window.visualViewport?.addEventListener('resize', draw);
  return () => {
    stop();
    window.visualViewport?.removeEventListener('resize', draw);
  };
}
const described = () => JSON.stringify(windowInfo());

export const useWindowInfo = (): ReturnType<typeof windowInfo> => JSON.parse(useSyncExternalStore(watchWindow, described, described));
