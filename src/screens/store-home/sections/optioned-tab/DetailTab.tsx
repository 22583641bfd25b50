import { memo, type RefObject } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView as ToolkitScrollView, StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import type { TabOption } from '#/models/store-home/sections';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { DetailTabText, SUB_TAB_FILTER_HEIGHT } from '../kit/DetailTabText';
import { NativeGestureWrapper } from '../kit/NativeGestureWrapper';

interface Props {
  filterList: readonly TabOption[];
  filterRef: RefObject<ToolkitScrollView | null>;
  selectedIndex: number;
  translateY: SharedValue<number>;
  onLayout(displayName: string, x: number, width: number): void;
  onPress(index: number, tab: { displayName: string }): void;
  onScroll(event: NativeSyntheticEvent<NativeScrollEvent>): void;
}

/** The tabs above a book list. */
export const DetailTab = memo(function DetailTab({ filterList, filterRef, onLayout, onPress, onScroll, selectedIndex, translateY }: Props) {
  const { width } = useWindowInfo();
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: translateY.get() }] }));
  return (
    <Animated.View style={[styles.layer, place]}>
      <ThemedView role="tablist" themeColor={VizeDezoz.grey080}>
        <ThemedView themeColor={VizeDezoz.grey100} style={[styles.line, { top: 0 }]} />
        <ThemedView themeColor={VizeDezoz.grey100} style={[styles.line, { bottom: 0 }]} />
        <NativeGestureWrapper>
          <ScrollView
            ref={filterRef}
            horizontal
            scrollEventThrottle={1}
            style={styles.strip}
            contentContainerStyle={[styles.labels, { minWidth: width }]}
            onScroll={onScroll}
          >
            {filterList.map(({ displayName }, index) => (
              <DetailTabText
                key={displayName}
                displayName={displayName}
                index={index}
                isSelected={index === selectedIndex}
                onLayout={onLayout}
                onPress={onPress}
              />
            ))}
          </ScrollView>
        </NativeGestureWrapper>
      </ThemedView>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  layer: { left: 0, position: 'absolute', right: 0, top: 0, zIndex: 1 },
  line: { height: 1, left: 0, position: 'absolute', right: 0 },
  strip: { height: SUB_TAB_FILTER_HEIGHT },
  labels: { paddingHorizontal: 8 },
});
