import { usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';

interface Options {
  enabled?: boolean;
  /** Width of the strip at the left edge where the pan ignores touches. */
  edgeWidth?: number;
  activeOffsetX: [number, number];
  activeOffsetY?: [number, number];
  /** The callbacks are worklets. `travel` counts from where the finger touched down, at the height `touchY` of the window. */
  onStart?: (touchY: number) => void;
  onMove?: (travel: number) => void;
  onEnd: (travel: number) => void;
}

/**
 * Returns a pan gesture that starts after enough sideways travel. A cancelled pan ends with a travel of 0, which moves
 * the content back.
 */
export function useSidewaysPan({ enabled = true, edgeWidth, activeOffsetX, activeOffsetY, onStart, onMove, onEnd }: Options) {
  const touchX = useSharedValue(0);
  const touchY = useSharedValue(0);
  /** Distance from where the finger touched down to where the gesture's translation starts. */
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
    // On iOS the first translation isn't 0.
    onActivate: ({ absoluteX, translationX }) => {
      head.set(absoluteX - translationX - touchX.get());
      onStart?.(touchY.get());
    },
    onUpdate: ({ translationX }) => onMove?.(head.get() + translationX),
    onDeactivate: ({ translationX, canceled }) => onEnd(canceled ? 0 : head.get() + translationX),
  });
}
