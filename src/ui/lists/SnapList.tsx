import { memo, type ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import { useSnapList, type SnapOptions } from './useSnapList';

export const HORIZONTAL_MARGIN = 16;

export interface SnapListProps<Item> extends SnapOptions {
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement | null;
  keyPrefix?: string;
  initialNumToRender: number;
  /** Width of the row. Defaults to that of all pages, so that the last one can be dragged by its empty space. */
  wrapperWidth?: number;
  HeaderComponent?: ReactElement | null;
  /** Rendered after every item, even the last. */
  SeparatorComponent?: ReactElement | null;
  EmptyComponent?: ReactElement | null;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Style of the box around each item. By default, the snap offsets set the box's width. */
  contentStyle?: StyleProp<ViewStyle>;
}

function SnappingList<Item>({
  data,
  renderItem,
  keyPrefix = 'snap-list',
  initialNumToRender,
  wrapperWidth,
  HeaderComponent,
  SeparatorComponent,
  EmptyComponent,
  contentContainerStyle,
  contentStyle,
  ...options
}: SnapListProps<Item>) {
  const { isCompactLayout } = useWindowInfo();
  const { snapToOffsets, viewableColumnCount, containerWidth } = options;
  const viewCount = isCompactLayout ? initialNumToRender : Math.max(initialNumToRender, viewableColumnCount);
  const hasHeader = Boolean(HeaderComponent);
  const { panGesture, translateX, low, high } = useSnapList({ itemCount: data.length, viewCount, hasHeader }, options);

  const columnCount = Math.ceil(data.length / viewableColumnCount) * viewableColumnCount;
  const width = wrapperWidth ?? columnCount * containerWidth + HORIZONTAL_MARGIN;
  const slotWidth = (index: number) => {
    const entry = hasHeader ? index + 1 : index;
    return ((snapToOffsets[entry] ?? width) - (snapToOffsets[entry - 1] ?? 0)) / viewableColumnCount;
  };
  const move = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  return (
    <GestureDetector gesture={panGesture} touchAction="pan-y">
      <Animated.View style={[styles.list, { width }, contentContainerStyle, move]}>
        {HeaderComponent}
        <View style={[styles.row, { width }]}>
          {data.length === 0 && EmptyComponent}
          {data.map((item, index) => (
            <View key={`${keyPrefix}-${index}`} style={contentStyle ?? { width: slotWidth(index) }}>
              {index >= low && index < high && (
                <>
                  {renderItem(item, index)}
                  {SeparatorComponent}
                </>
              )}
            </View>
          ))}
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

/** A carousel that follows the finger and stops page by page. */
export const SnapList = memo(SnappingList) as typeof SnappingList;

const styles = StyleSheet.create({
  list: { flex: 1, flexDirection: 'row' },
  row: { flexDirection: 'row' },
});
