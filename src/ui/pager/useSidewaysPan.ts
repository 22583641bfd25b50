import { usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';

interface Options {
  enabled: boolean;
  /** How much of the left edge leaves touches to others. */
  edgeWidth?: number;
  activeOffsetX: [number, number];
  activeOffsetY?: [number, number];
  /** These are worklets. `travel` counts from where the finger touched down, which was at the height `touchY` of the window. */
  onStart: (touchY: number) => void;
  onMove: (travel: number) => void;
  onEnd: (travel: number) => void;
}

/** A pan that takes over once it has gone far enough sideways. What is taken from it goes back where it was. */
export function useSidewaysPan({ enabled, edgeWidth, activeOffsetX, activeOffsetY, onStart, onMove, onEnd }: Options) {
  const touchX = useSharedValue(0);
  const touchY = useSharedValue(0);
  /** What the finger travelled before the pan took over; the gesture doesn't count it. */
  const head = useSharedValue(0);
  return usePanGesture({
    enabled,
    hitSlop: edgeWidth ? { left: -edgeWidth } : undefined,
    activeOffsetX,
    activeOffsetY,
    onBegin: ({ absoluteX, absoluteY }) => {
      touchX.set(absoluteX);
      touchY.set(absoluteY);
    },
    onActivate: ({ absoluteX }) => {
      head.set(absoluteX - touchX.get());
      onStart(touchY.get());
    },
    onUpdate: ({ translationX }) => onMove(head.get() + translationX),
    onDeactivate: ({ translationX, canceled }) => onEnd(canceled ? 0 : head.get() + translationX),
  });
}
