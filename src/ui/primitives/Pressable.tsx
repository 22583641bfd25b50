import { useEffect, useRef } from 'react';
import { Pressable as ToolkitPressable, type GestureResponderEvent, type PressableProps, type View } from 'react-native';
import { isRepeatedPress, notePress } from './repeated-press';
import { withMemoRef } from './withMemoRef';

const DRAG_DISTANCE = 10;
/** Default of `pressEventThrottle`. */
export const PRESS_THROTTLE_MS = 500;
/**
 * Throttle for buttons that are pressed repeatedly at one place, where another one appears each time: the back button,
 * or one that removes the first row. Only a double tap counts as one press.
 */
export const DOUBLE_TAP_MS = 300;

interface Props extends PressableProps {
  /** Milliseconds for which the element ignores press events after one that it handled. */
  pressEventThrottle?: number;
}

const touchPoint = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({ x: pageX, y: pageY });

/** Keyboards and screen readers press without a touch. A keyboard event may be empty. */
function isTouch({ nativeEvent }: GestureResponderEvent): boolean {
  const { changedTouches, pointerType } = (nativeEvent ?? {}) as { changedTouches?: unknown; pointerType?: string };
  return changedTouches !== undefined || Boolean(pointerType);
}

type PressEvent = 'onPress' | 'onPressIn' | 'onPressOut' | 'onLongPress';

/**
 * Base of every pressable element. Ignores dragged touches and repeated presses, even if another element at the same
 * place took the first press.
 */
export const Pressable = withMemoRef<View, Props>(function Pressable({ pressEventThrottle = PRESS_THROTTLE_MS, ...props }, ref) {
  const touch = useRef({ start: { x: 0, y: 0 }, current: { x: 0, y: 0 } });
  const throttle = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(throttle.current), []);

  function wasDragged(event: GestureResponderEvent): boolean {
    const { start, current } = touch.current;
    return isTouch(event) && Math.hypot(current.x - start.x, current.y - start.y) >= DRAG_DISTANCE;
  }

  const guarded = (name: PressEvent) => (event: GestureResponderEvent) => {
    const handler = props[name];
    if (throttle.current !== undefined || !handler || wasDragged(event)) return;
    if (isTouch(event)) {
      const press = { ...touchPoint(event), time: event.nativeEvent.timestamp ?? event.timeStamp };
      if (isRepeatedPress(press, touch, pressEventThrottle)) return;
      notePress(press, touch);
    }
    handler(event);
    throttle.current = setTimeout(() => {
      throttle.current = undefined;
    }, pressEventThrottle);
  };

  return (
    <ToolkitPressable
      accessibilityRole="button"
      // Otherwise VoiceOver touches the middle of the element, where a bar may lie over it.
      onAccessibilityTap={
        props.disabled || !props.onPress ? undefined : () => guarded('onPress')({ nativeEvent: {} } as GestureResponderEvent)
      }
      {...props}
      ref={ref}
      onTouchStart={event => {
        const point = touchPoint(event);
        touch.current = { start: point, current: point };
      }}
      onTouchMove={event => {
        touch.current.current = touchPoint(event);
      }}
      onPress={guarded('onPress')}
      onPressIn={guarded('onPressIn')}
      onPressOut={guarded('onPressOut')}
      onLongPress={guarded('onLongPress')}
    />
  );
});
