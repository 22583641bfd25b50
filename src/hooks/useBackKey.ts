import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useStableCallback } from './useStableCallback';

/**
 * `onPress` returns whether it handled the press. Otherwise earlier listeners are called, and at last the navigator. A
 * change of `turn` makes this listener the first again.
 */
export function useBackKey(onPress: () => boolean, turn?: unknown) {
  const press = useStableCallback(onPress);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => subscription.remove();
  }, [turn, press]);
}
