import type { GestureResponderEvent } from 'react-native';

export interface Point {
  x: number;
  y: number;
}

/** Where on the page a touch event happened. Browsers tell it only in the event's list of touches. */
export function touchPoint({ nativeEvent }: GestureResponderEvent): Point {
  const { pageX, pageY } = nativeEvent.changedTouches?.[0] ?? nativeEvent;
  return { x: pageX, y: pageY };
}

/** False for a mouse, a key and a screen reader, which press without any touch event. */
export function isPressedByTouch(event: GestureResponderEvent): boolean {
  const native = event.nativeEvent as Partial<{ changedTouches: unknown; pointerType: string; type: string }>;
  return native.pointerType === 'touch' || (native.changedTouches !== undefined && !native.type?.startsWith('mouse'));
}
