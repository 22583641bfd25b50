/*
 * Adds pull-to-refresh to the scroll view passed as its child. Touch listeners on the surrounding
 * frame measure how far a finger pulls down from the top, and the distance drives the indicator's
 * position and opacity. Letting go far enough down calls `onRefresh`; from then on the parent's
 * `refreshing` keeps the indicator visible.
 */
import { useEffect, useRef, useState, type ReactElement, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native-web';
import { device } from '../phone/device';

interface Props {
  refreshing?: boolean;
  onRefresh?: () => void;
  enabled?: boolean;
  progressViewOffset?: number;
  tintColor?: string;
  colors?: string[];
  style?: unknown;
  /** The scroll view that is refreshed. */
  children?: ReactElement<{ onMomentumScrollEnd?: (event: unknown) => void }> & ReactNode;
}

/** Length of a pull that refreshes, in pixels. */
const ENOUGH = 80;

/**
 * Checks every element from the touched one up to the control, so a nested list that is scrolled
 * down also prevents a pull.
 */
const isAtTop = (place: EventTarget | null, control: HTMLElement): boolean => {
  for (let node = place as HTMLElement | null; node && node !== control; node = node.parentElement) {
    if (node.scrollTop > 0) return false;
  }
  return true;
};

export function RefreshControl({
  refreshing = false,
  onRefresh,
  enabled = true,
  progressViewOffset = 0,
  tintColor,
  colors,
  style,
  children,
}: Props) {
  const control = useRef<HTMLElement>(null);
  const [pulled, setPulled] = useState(0);
  // Holds the newest props for the touch listeners, which would otherwise keep the `onRefresh` of
  // the render that attached them. Listing these props as dependencies instead would reattach the
  // listeners during a pull and lose its start.
  const latest = useRef({ onRefresh, children });
  useEffect(() => {
    latest.current = { onRefresh, children };
  });

  useEffect(() => {
    const node = control.current;
    // No listeners exist while refreshing, so a second pull can't call `onRefresh` again until the
    // parent resets the flag.
    if (!node || !enabled || refreshing) return;
    let start: { x: number; y: number } | null = null;
    let distance = 0;
    const down = (event: TouchEvent) => {
      const finger = event.touches[0];
      start = finger && isAtTop(event.target, node) ? { x: finger.clientX, y: finger.clientY } : null;
      distance = 0;
    };
    const move = (event: TouchEvent) => {
      const finger = event.touches[0];
      if (!start || !finger) return;
      const x = Math.abs(finger.clientX - start.x);
      const y = finger.clientY - start.y;
      // A finger that first moves sideways or up isn't pulling to refresh.
      if (distance === 0 && (y < 0 || x > y) && Math.max(x, Math.abs(y)) > 10) start = null;
      else {
        // The first 10 pixels count as no pull: 10 gives 0, but 11 gives 11. While this is 0, the
        // direction check above can still reject the touch.
        distance = y > 10 ? y : 0;
        setPulled(distance);
      }
    };
    const up = () => {
      // This is read before `start` is cleared. A pull of exactly 80 pixels refreshes, and one
      // moved back up before release doesn't.
      const isEnough = start !== null && distance >= ENOUGH;
      start = null;
      setPulled(0);
      if (!isEnough) return;
      latest.current.onRefresh?.();
      if (device().os !== 'ios') return;
      // While an iPhone refreshes, the list rests below its top and reports that offset.
      const rest = { contentOffset: { x: 0, y: -ENOUGH } };
      requestAnimationFrame(() => latest.current.children?.props.onMomentumScrollEnd?.({ nativeEvent: rest }));
    };
    const cancel = () => {
      start = null;
      setPulled(0);
    };
    const listening = new AbortController();
    const options = { passive: true, signal: listening.signal };
    node.addEventListener('touchstart', down, options);
    node.addEventListener('touchmove', move, options);
    node.addEventListener('touchend', up, options);
    node.addEventListener('touchcancel', cancel, options);
    return () => listening.abort();
  }, [enabled, refreshing]);

  // A pull of 40 pixels gives 0.5: half opacity and 12 pixels above the resting place. Beyond 80
  // it stays at 1.
  const shown = refreshing ? 1 : Math.min(pulled / ENOUGH, 1);
  const place = { top: progressViewOffset + 12, opacity: shown, transform: [{ translateY: (shown - 1) * 24 }] };
  return (
    <View ref={control} style={[style, styles.frame]}>
      {children}
      {shown > 0 && (
        <View style={[styles.indicator, place]} pointerEvents="none">
          <ActivityIndicator animating color={tintColor ?? colors?.[0] ?? '#8a93a0'} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The frame also gets the scroll view's style, but needs only its position.
  frame: { overflow: 'hidden', overscrollBehaviorY: 'contain' },
  indicator: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});
