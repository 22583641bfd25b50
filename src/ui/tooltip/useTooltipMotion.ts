import { cancelAnimation, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';

const FADE_IN_MS = 300;
const HOLD_MS = 2000;
const FADE_OUT_MS = 600;

/** Animates the tooltip's opacity. `onGone` receives the number of the show that has faded out. */
export function useTooltipMotion(onGone: (showNumber: number) => void) {
  const opacity = useSharedValue(0);

  const show = (showNumber: number) => {
    scheduleOnUI(() => {
      'worklet';
      const fadeOut = withTiming(0, { duration: FADE_OUT_MS }, isFinished => {
        if (isFinished) scheduleOnRN(onGone, showNumber);
      });
      opacity.set(0);
      opacity.set(withSequence(withTiming(1, { duration: FADE_IN_MS }), withDelay(HOLD_MS, fadeOut)));
    });
  };

  const hide = () => {
    scheduleOnUI(() => {
      'worklet';
      cancelAnimation(opacity);
      opacity.set(0);
    });
  };

  return { opacity, show, hide };
}
