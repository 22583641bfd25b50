import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { isIos } from '#/bridges/platform';

/**
 * Reloads a list that was pulled down. On iOS the reload waits until the list has sprung back to its refresh indicator,
 * since the list jumps if its content changes before.
 */
export function useReloadAfterPull(reload: () => void) {
  const isPulled = useRef(false);
  return {
    onPull() {
      if (isIos()) isPulled.current = true;
      else reload();
    },
    onMomentumScrollEnd({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      if (!isPulled.current || nativeEvent.contentOffset.y >= 0) return;
      isPulled.current = false;
      reload();
    },
  };
}
