import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useEffectEvent } from './useEffectEvent';

/** `onPress` tells whether the press ends there; otherwise it goes on to the navigator. */
export function useBackKey(onPress: () => boolean) {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => subscription.remove();
  }, []);
}
