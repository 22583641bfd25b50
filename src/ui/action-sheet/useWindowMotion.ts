import { useLayoutEffect, useRef, useState } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { type ModalWindowProps, useModalWindow } from '#/ui/dialog/useModalWindow';

const FADE = { duration: 300 };

export interface WindowMotion {
  dimming: SharedValue<number>;
  contentsOpacity: SharedValue<number>;
  modal: ModalWindowProps;
  /** True until the window starts to fade out. */
  isVisible: boolean;
}

/** Fades a window in and out, and calls `onChanged` at the end. The sheet in it has its own opening animation. */
export function useWindowMotion(onChanged: (isShown: boolean) => void) {
  const dimming = useSharedValue(0);
  const contentsOpacity = useSharedValue(0);
  const [isOpen, setIsOpen] = useState(false);
  const [isVisible, setIsVisible] = useState(false);
  // The next state, since several events can come before the next render.
  const latest = useRef({ isOpen: false, isVisible: false });

  const tellHidden = () => {
    if (!latest.current.isOpen || latest.current.isVisible) return;
    latest.current.isOpen = false;
    onChanged(false);
  };

  const tellShown = () => {
    if (latest.current.isVisible) onChanged(true);
  };

  const { isGone, modal } = useModalWindow(isOpen || undefined);
  useLayoutEffect(() => {
    if (!isOpen && isGone) tellHidden();
  });

  const close = () => {
    if (!latest.current.isVisible) setIsOpen(false);
  };

  const setVisible = (isWanted: boolean) => {
    if (latest.current.isVisible === isWanted) return;
    latest.current = { isOpen: true, isVisible: isWanted };
    setIsVisible(isWanted);
    setIsOpen(true);
    if (isWanted) contentsOpacity.set(1);
    else contentsOpacity.set(withTiming(0, FADE));
    const end = isWanted ? tellShown : close;
    dimming.set(
      withTiming(isWanted ? 1 : 0, FADE, isFinished => {
        if (isFinished) scheduleOnRN(end);
      }),
    );
  };

  const motion: WindowMotion = { dimming, contentsOpacity, modal, isVisible };
  return { motion, latest, setVisible };
}
