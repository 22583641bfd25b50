import { useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStatusBar } from '#/ui/screen/useStatusBar';

interface Props {
  startsOverCover: boolean;
  pageLooks: SharedValue<number[]>;
  rowPosition: SharedValue<number>;
}

/** The status bar over the store home: light over a cover, until the page that shows most has an opaque header. */
export function HeaderStatusBar({ pageLooks, rowPosition, startsOverCover }: Props) {
  const [isOverCover, setIsOverCover] = useState(startsOverCover);
  useAnimatedReaction(
    () => (pageLooks.get()[Math.round(rowPosition.get())] ?? 1) < 1,
    (isNow, before) => {
      if (isNow !== before) scheduleOnRN(setIsOverCover, isNow);
    },
  );
  useStatusBar({ backgroundColor: 'transparent', style: isOverCover ? 'light' : undefined });
  return null;
}
