/*
 * Stacks two Lottie players that take their frame from one shared progress value, so they stay in
 * step while the fade reveals the upper one.
 */
import LottieView from 'lottie-react-native';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import type { BarFade } from './bar-fade';

type Source = ComponentProps<typeof LottieView>['source'];

/**
 * Both sources need matching timing, or the heart or bell would appear doubled halfway through the
 * fade.
 */
interface Props {
  /** Two versions of the animation: over the header's picture, and over the page's background. */
  sources: readonly [Source, Source];
  fade: BarFade;
  progress: SharedValue<number>;
}

const Player = Animated.createAnimatedComponent(LottieView);

export function FadingAnimation({ fade, progress, sources: [overPicture, onPage] }: Props) {
  // Reading the shared value here moves the players without rendering the component again.
  const animatedProps = useAnimatedProps(() => ({ progress: progress.get() }));
  return (
    <>
      <Player animatedProps={animatedProps} loop={false} source={overPicture} style={StyleSheet.absoluteFill} />
      <Animated.View style={[StyleSheet.absoluteFill, fade]}>
        <Player animatedProps={animatedProps} loop={false} source={onPage} style={StyleSheet.absoluteFill} />
      </Animated.View>
    </>
  );
}
