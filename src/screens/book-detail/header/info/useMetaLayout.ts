import { useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';

/** Measures the row of segments once. `dynamicStyle` makes them share the width if the row is too wide. */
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
/** Limits the authors' names, so that the other texts keep enough width. */
const sharing = StyleSheet.create({ ellipsisWrapper: { maxWidth: '40%' }, scheduleWrapper: { flexShrink: 1 } });
