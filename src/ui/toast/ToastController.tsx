import { useLayoutEffect, useRef, useState } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import { useEffectRef } from '#/hooks/useEffectRef';
import { ToastContents } from './ToastContents';
import { ToastHandler, type ShownToast } from './ToastHandler';
import { useToastMotion } from './useToastMotion';

const DEFAULT_DELAY_MS = 2000;
const TOAST_MARGIN_BOTTOM = 10;

/** Renders the toast that the handler shows. */
export function ToastController() {
  const { insets, isCompactLayout } = useWindowInfo();
  const [toast, setToast] = useState<ShownToast>();
  const shows = useRef(0);
  const motion = useToastMotion(showNumber => {
    if (showNumber === shows.current) setToast(undefined);
  });
  const latestMotion = useEffectRef(motion);

  useLayoutEffect(() => {
    ToastHandler.setEvent(shown => {
      setToast(shown);
      if (!shown) return latestMotion.current.hide();
      if (typeof shown.text === 'string') AccessibilityInfo.announceForAccessibility(shown.text);
      shows.current += 1;
      latestMotion.current.show(shows.current, shown.hideTime || DEFAULT_DELAY_MS);
    });
    return () => ToastHandler.setEvent();
  }, [latestMotion]);

  const bottom = toast?.position.bottom ?? 0;
  const rise = TOAST_MARGIN_BOTTOM + (bottom > 0 ? 0 : insets.bottom);
  const { progress } = motion;
  const motionStyle = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: -progress.get() * rise }],
  }));

  if (!toast) return null;
  return (
    <View pointerEvents="box-none" style={[styles.row, { bottom }]}>
      <Animated.View pointerEvents="box-none" style={[isCompactLayout ? styles.compact : styles.wide, motionStyle]}>
        <ToastContents
          text={toast.text}
          icon={toast.icon}
          style={toast.style}
          onPressToast={() => {
            ToastHandler.hideToast();
            toast.onPressToast?.();
          }}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  compact: { width: '100%', paddingHorizontal: 16 },
  wide: { width: 343 },
});
