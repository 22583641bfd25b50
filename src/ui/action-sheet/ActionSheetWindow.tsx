/*
 * Draws the layer that the action sheet lies in: a modal window with a backdrop to press and the
 * sheet above it. Both opacities come from `useWindowMotion` as shared values, so they animate
 * without a render. A press on the backdrop and the modal's own close request end in the same
 * callback, and the owner of `motion` decides what follows.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import { BACKGROUND_OPACITY } from '#/ui/bottom-sheet/sheet-size';
import { ModalWindow } from '#/ui/dialog/ModalWindow';
import { Pressable } from '#/ui/primitives/Pressable';
import { useExpectRepeatedPress } from '#/ui/primitives/repeated-press';
import { inFront } from '#/ui/screen/in-front';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import type { WindowMotion } from './useWindowMotion';

interface Props {
  motion: WindowMotion;
  onPressOutside: () => void;
}

/** A dimmed window above every screen, its contents at the bottom of a phone or in the middle of a wider window. */
export function ActionSheetWindow({ motion, onPressOutside, children }: PropsWithChildren<Props>) {
  const { width, height, isCompactLayout } = useWindowInfo();
  const backgroundColor = useThemeColor(VizeDezoz.black);
  // The backdrop is large enough to dim the whole window while the phone rotates.
  const side = 1.5 * Math.max(width, height);
  const { dimming, contentsOpacity } = motion;
  // `dimming` runs from 0 to 1, so at 0.5 the backdrop has half of `BACKGROUND_OPACITY`.
  const dim = useAnimatedStyle(() => ({ opacity: dimming.get() * BACKGROUND_OPACITY }));
  // Jumps to 1 on opening, since the sheet slides in by itself, and fades on closing.
  const fade = useAnimatedStyle(() => ({ opacity: contentsOpacity.get() }));
  useExpectRepeatedPress(motion.modal.visible);
  // The window stops taking presses as soon as it starts to fade out. The view around the contents
  // is `box-none`, so a press beside the sheet falls through to the backdrop.
  return (
    <ModalWindow {...motion.modal} onRequestClose={onPressOutside}>
      <View {...inFront(onPressOutside)} style={styles.window} pointerEvents={motion.isVisible ? 'auto' : 'none'}>
        <Pressable accessible={false} accessibilityRole="none" tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onPressOutside}>
          <Animated.View style={[{ width: side, height: side, backgroundColor }, dim]} />
        </Pressable>
        <Animated.View pointerEvents="box-none" style={[styles.contents, !isCompactLayout && styles.centred, fade]}>
          {children}
        </Animated.View>
      </View>
    </ModalWindow>
  );
}

/**
 * `overflow` clips the backdrop, which on a phone of 390 by 844 is a square of 1.5 * 844 = 1266.
 */
const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  contents: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  centred: { justifyContent: 'center' },
});
