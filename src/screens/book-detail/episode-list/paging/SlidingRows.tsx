import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '#/hooks/useStableCallback';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';

interface Props {
  /** The list, already scrolled to where it opens. */
  children: ReactNode;
  /** The rows above the first visible one, shown only during the slide. */
  rowsAbove: ReactNode[];
  durationMs: number;
  /** How far the list has been scrolled since it opened. */
  scrolledBy: SharedValue<number>;
  /** Called after the slide, or at once if there are no rows above. */
  onOpened?: () => void;
}

/** Opens a list as if it were scrolling to its place: the rows above are visible first and slide away. */
export function SlidingRows({ children, durationMs, rowsAbove, scrolledBy, onOpened }: Props) {
  const [above, setAbove] = useState(rowsAbove);
  const [height] = useState(rowsAbove.length * PRODUCT_ITEM_HEIGHT);
  const lowered = useSharedValue(height);

  const end = useStableCallback(() => {
    setAbove([]);
    onOpened?.();
  });
  useEffect(() => {
    if (height === 0) return end();
    // The slide waits for the first render, which would otherwise shorten it.
    const frame = requestAnimationFrame(() => lowered.set(withTiming(0, { duration: durationMs }, () => scheduleOnRN(end))));
    return () => cancelAnimationFrame(frame);
  }, [durationMs, height, lowered, end]);

  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: lowered.get() }] }));
  // The rows above move along if the user scrolls during the slide.
  const follow = useAnimatedStyle(() => ({ transform: [{ translateY: -scrolledBy.get() }] }));
  return (
    <View testID="episodeRows" style={styles.frame}>
      <Animated.View style={[styles.list, slide]}>
        {above.length > 0 && <Animated.View style={[styles.above, follow]}>{above}</Animated.View>}
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  list: { flex: 1 },
  above: { position: 'absolute', right: 0, bottom: '100%', left: 0 },
});
