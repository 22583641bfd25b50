import type { SharedValue } from 'react-native-reanimated';
import { useFollowedState } from '#/hooks/useFollowedState';
import { useStatusBar } from '#/ui/screen/useStatusBar';

interface Props {
  startsOverCover: boolean;
  pageLooks: SharedValue<number[]>;
  rowPosition: SharedValue<number>;
}

/** Status bar of the store home: light over a cover, until the most visible page has an opaque header. */
export function HeaderStatusBar({ pageLooks, rowPosition, startsOverCover }: Props) {
  const isOverCover = useFollowedState(startsOverCover, () => {
    'worklet';
    return (pageLooks.get()[Math.round(rowPosition.get())] ?? 1) < 1;
  });
  useStatusBar({ backgroundColor: 'transparent', style: isOverCover ? 'light' : undefined });
  return null;
}
