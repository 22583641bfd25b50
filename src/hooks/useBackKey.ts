import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useStableCallback } from './useStableCallback';

/**
 * `onPress` tells whether the press ends there; otherwise it goes on to whoever listened before, at last to the navigator.
 * A change of `turn` puts the listener in front again.
 */
export function useBackKey(onPress: () => boolean, turn?: unknown) {
  const press = useStableCallback(onPress);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => subscription.remove();
  }, [turn, press]);
}
