import { cancelAnimation, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { SLIDE_EASING } from '#/ui/animation/slide-easing';

const TimingConfig = { duration: 360, easing: SLIDE_EASING };

/**
 * Animates the toast's rise, hold and fade-out on the UI thread. `progress` runs from 0 (hidden) to 1 (shown). `onGone`
 * receives the number of the latest show, so that it can't remove a toast that was requested meanwhile.
 */
export function useToastMotion(onGone: (showNumber: number) => void) {
  const progress = useSharedValue(0);
  const phase = useSharedValue<'hidden' | 'rising' | 'displaying'>('hidden');
  const latestShow = useSharedValue(0);

  const show = (showNumber: number, holdTime: number) => {
    scheduleOnUI(() => {
      'worklet';
      latestShow.set(showNumber);
      if (phase.get() === 'rising') return;

      const holdAndFade = withDelay(
        holdTime,
        withTiming(0, TimingConfig, isFinished => {
          if (!isFinished) return;
          phase.set('hidden');
          scheduleOnRN(onGone, latestShow.get());
        }),
      );
      if (phase.get() === 'displaying') {
        progress.set(1);
        progress.set(holdAndFade);
        return;
      }
      phase.set('rising');
      const rise = withTiming(1, TimingConfig, isFinished => {
        if (isFinished) phase.set('displaying');
      });
      progress.set(withSequence(rise, holdAndFade));
    });
  };

  const hide = () => {
    scheduleOnUI(() => {
      'worklet';
      cancelAnimation(progress);
      progress.set(0);
      phase.set('hidden');
    });
  };

  return { progress, show, hide };
}
