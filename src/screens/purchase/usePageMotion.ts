import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useWindowInfo } from '#/context/WindowInfo';
import { useEffectEvent } from '#/store/useEffectEvent';

const MOTION = { duration: 100 };

/** Darkens the screen below at the start. The back key slides the page out of the window before it leaves. */
export function usePageMotion(leave: () => void) {
  const { height } = useWindowInfo();
  const opacity = useSharedValue(0);
  const slide = useSharedValue(0);

  const leaveNow = useEffectEvent(leave);
  useEffect(() => {
    opacity.set(withTiming(1, MOTION));
    const tell = () => leaveNow();
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      slide.set(withTiming(1, MOTION, () => scheduleOnRN(tell)));
      return true;
    });
    return () => subscription.remove();
  }, [opacity, slide]);

  return {
    backdropStyle: useAnimatedStyle(() => ({ opacity: opacity.get() })),
    pageStyle: useAnimatedStyle(() => ({ transform: [{ translateY: slide.get() * height }] })),
  };
}
