import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface Props {
  headerProgress: SharedValue<number>;
  /** Shown over a cover. */
  light: ReactNode;
  /** Shown on the header's opaque background. */
  themed: ReactNode;
}

/** Fades between two versions of an element without re-rendering them. */
export function CrossFade({ headerProgress, light, themed }: Props) {
  const lightLook = useAnimatedStyle(() => ({ opacity: 1 - headerProgress.get() }));
  const themedLook = useAnimatedStyle(() => ({ opacity: headerProgress.get() }));
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, lightLook]}>{light}</Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, themedLook]}>{themed}</Animated.View>
    </>
  );
}
