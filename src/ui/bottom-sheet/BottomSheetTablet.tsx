import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { BottomSheetContentsView } from './BottomSheetContentsView';
import type { FrameProps } from './frame';
import { BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT, useBottomSheetSize } from './sheet-size';

/** The frame in wider layouts: a card that fades in and has no gestures. */
export function BottomSheetTablet<Props extends object>({
  bottomSheetOpacity,
  bottomSheetHeight,
  bottomSheetWidth,
  contentsViewProps: { component: Contents, props },
  onScrollEndDrag,
}: FrameProps<Props>) {
  const size = useBottomSheetSize();
  const backgroundColor = useThemeColor(VizeDezoz.bgElevated);
  const fade = useAnimatedStyle(() => ({ opacity: bottomSheetOpacity.get() }));
  const width = bottomSheetWidth ?? size.width;
  const height = bottomSheetHeight ?? size.height;
  return (
    <Animated.View style={[styles.card, { backgroundColor, width, height }, fade]}>
      <BottomSheetContentsView style={styles.contents} onScrollEndDrag={onScrollEndDrag}>
        <Contents {...props} onScrollEndDragContents={onScrollEndDrag} />
      </BottomSheetContentsView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, overflow: 'hidden' },
  contents: { borderRadius: 16, paddingTop: BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT },
});
