import { memo, type ReactElement } from 'react';
import { View } from 'react-native';
import { GestureDetector, useNativeGesture, usePanGesture } from 'react-native-gesture-handler';
import { isIos } from '#/bridges/platform';
import { ACTIVE_OFFSET_X } from '#/ui/lists/swipe';

interface Props {
  /** A sideways list, whose outermost native view is its scroll view. */
  children: ReactElement;
}

function OwnGestures({ children }: Props) {
  // Android asks the view in the detector whether it scrolls, so that must be the scroll view itself.
  const native = useNativeGesture({ shouldCancelWhenOutside: false });
  const pan = usePanGesture({ activeOffsetX: ACTIVE_OFFSET_X, simultaneousWith: native });
  return (
    <GestureDetector gesture={pan} touchAction="auto">
      <View collapsable={false}>
        <GestureDetector gesture={native} touchAction="auto">
          {children}
        </GestureDetector>
      </View>
    </GestureDetector>
  );
}

/** Keeps the store home's pager from taking the drags of a sideways list on Android. */
export const NativeGestureWrapper = memo(function NativeGestureWrapper({ children }: Props) {
  return isIos() ? children : <OwnGestures>{children}</OwnGestures>;
});

/** `NativeGestureWrapper` for the `renderWrapper` prop of lists. */
export const wrapInNativeGestures = (list: ReactElement) => <NativeGestureWrapper>{list}</NativeGestureWrapper>;
