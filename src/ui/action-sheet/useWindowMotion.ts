import { useLayoutEffect, useRef, useState } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isIos } from '#/bridges/platform';

const FADE = { duration: 300 };

export interface WindowMotion {
  dimming: SharedValue<number>;
  contentsOpacity: SharedValue<number>;
  /** Until it has faded out. */
  isOpen: boolean;
  /** Until it begins to fade out. */
  isVisible: boolean;
  onDismiss: () => void;
}

/** Shows and hides a window, and tells when it has come and gone. The sheet in it brings its own entrance. */
export function useWindowMotion(onChanged: (isShown: boolean) => void) {
  const dimming = useSharedValue(0);
  const contentsOpacity = useSharedValue(0);
  const [isOpen, setIsOpen] = useState(false);
  const [isVisible, setIsVisible] = useState(false);
  // What the state will be: events can follow each other before the next render.
  const latest = useRef({ isOpen: false, isVisible: false });

  const tellHidden = () => {
    if (!latest.current.isOpen || latest.current.isVisible) return;
    latest.current.isOpen = false;
    onChanged(false);
  };

  const tellShown = () => {
    if (latest.current.isVisible) onChanged(true);
  };

  // Not before React has taken the window away. iOS tells itself when it has gone, and shows no second one until then.
  useLayoutEffect(() => {
    if (!isOpen && !isIos()) tellHidden();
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

  const motion: WindowMotion = { dimming, contentsOpacity, isOpen, isVisible, onDismiss: tellHidden };
  return { motion, latest, setVisible };
}
