import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import { useEffectRef } from '#/hooks/useEffectRef';
import { ToastContent, type ToastType } from './contents';
import { ToastContents } from './ToastContents';
import { ToastHandler, type ToastOption } from './ToastHandler';
import { useToastMotion } from './useToastMotion';

const DEFAULT_DELAY_MS = 2000;
const TOAST_MARGIN_BOTTOM = 10;

/** Draws the toast that the handler shows. */
export function ToastController() {
  const { insets, isCompactLayout } = useWindowInfo();
  const [toast, setToast] = useState<{ type: ToastType; option: ToastOption }>();
  const shows = useRef(0);
  const motion = useToastMotion(showNumber => {
    if (showNumber === shows.current) setToast(undefined);
  });
  const latestMotion = useEffectRef(motion);

  useLayoutEffect(() => {
    ToastHandler.setEvent((isShow, type, option = {}) => {
      if (isShow && type) {
        shows.current += 1;
        setToast({ type, option });
        latestMotion.current.show(shows.current, option.hideTime || DEFAULT_DELAY_MS);
      } else {
        setToast(undefined);
        latestMotion.current.hide();
      }
    });
    return () => ToastHandler.setEvent();
  }, [latestMotion]);

  const bottom = toast?.option.position?.bottom ?? 0;
  const rise = TOAST_MARGIN_BOTTOM + (bottom > 0 ? 0 : insets.bottom);
  const { progress } = motion;
  const motionStyle = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: -progress.get() * rise }],
  }));

  if (!toast) return null;
  const { type, option } = toast;
  return (
    <View pointerEvents="box-none" style={[styles.row, { bottom }]}>
      <Animated.View pointerEvents="box-none" style={[isCompactLayout ? styles.compact : styles.wide, motionStyle]}>
        <ToastContents
          text={ToastContent[type] ?? option.text}
          icon={option.icon}
          style={option.style}
          onPressToast={() => {
            ToastHandler.hideToast();
            option.onPressToast?.();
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
