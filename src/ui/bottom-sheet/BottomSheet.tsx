import Animated from 'react-native-reanimated';
import { BottomSheetContentsView } from './BottomSheetContentsView';
import { BottomSheetIndicator } from './BottomSheetIndicator';
import type { FrameProps } from './frame';

/** The frame on phones: a full-width sheet with a drag handle. */
export function BottomSheet<Props extends object>({
  bottomSheetAnimation,
  gestureDirection,
  contentsViewProps: { component: Contents, props },
  onTouchStartIndicator,
  onTouchMoveIndicator,
  onTouchEndIndicator,
  onTouchStart,
  onTouchEnd,
  onScrollEndDrag,
}: FrameProps<Props>) {
  return (
    <Animated.View style={bottomSheetAnimation}>
      <BottomSheetIndicator onTouchStart={onTouchStartIndicator} onTouchMove={onTouchMoveIndicator} onTouchEnd={onTouchEndIndicator} />
      <BottomSheetContentsView onTouchStart={onTouchStart} onTouchEnd={onTouchEnd} onScrollEndDrag={onScrollEndDrag}>
        <Contents {...props} gestureDirection={gestureDirection} onScrollEndDragContents={onScrollEndDrag} />
      </BottomSheetContentsView>
    </Animated.View>
  );
}
