import { useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';

/** Tells how wide the row of segments is at first, and how its segments share the room when that is too wide. */
export function useMetaLayout(onMeasured: (width: number) => void) {
  const isMeasured = useRef(false);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (isMeasured.current) return;
    isMeasured.current = true;
    onMeasured(nativeEvent.layout.width);
  };
  return { onLayout, dynamicStyle: (isOverflowing: boolean) => (isOverflowing ? sharing : natural) };
}

const natural = StyleSheet.create({ ellipsisWrapper: { flexShrink: 1 }, scheduleWrapper: { flexShrink: 1 } });
/** The authors keep their names as long as they leave the others enough. */
const sharing = StyleSheet.create({ ellipsisWrapper: { maxWidth: '40%' }, scheduleWrapper: { flexShrink: 1 } });
