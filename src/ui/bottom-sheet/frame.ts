import type { ComponentProps, ReactNode, RefObject } from 'react';
import type { GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type Animated from 'react-native-reanimated';
import type { SharedValue } from 'react-native-reanimated';
import type { BottomSheetGestureDirection } from './sheet-gestures';

export type TouchHandler = (event: GestureResponderEvent) => void;
export type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** Props that a sheet adds to those of its contents. */
export interface SheetContentsProps {
  /** Direction of the drag, to be read during a gesture. `undefined` means horizontal: the sheet has no gestures. */
  gestureDirection?: RefObject<BottomSheetGestureDirection>;
  /** For the `onScrollEndDrag` of scroll views in the contents. */
  onScrollEndDragContents: ScrollHandler;
}

export interface SheetContents<Props extends object> {
  component: (props: Props & SheetContentsProps) => ReactNode;
  props: Props;
}

export interface FrameProps<Props extends object> {
  bottomSheetAnimation: ComponentProps<typeof Animated.View>['style'];
  bottomSheetOpacity: SharedValue<number>;
  bottomSheetHeight?: number;
  bottomSheetWidth?: number;
  gestureDirection: RefObject<BottomSheetGestureDirection>;
  contentsViewProps: SheetContents<Props>;
  onTouchStartIndicator: TouchHandler;
  onTouchMoveIndicator: TouchHandler;
  onTouchEndIndicator: TouchHandler;
  onTouchStart: TouchHandler;
  onTouchEnd: TouchHandler;
  onScrollEndDrag: ScrollHandler;
  screenName: string;
}

export type SheetFrame = <Props extends object>(props: FrameProps<Props>) => ReactNode;
