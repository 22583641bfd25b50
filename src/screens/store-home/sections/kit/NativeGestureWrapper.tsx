import { memo, type PropsWithChildren, type ReactElement } from 'react';
import { View } from 'react-native';
import { GestureDetector, useNativeGesture, usePanGesture } from 'react-native-gesture-handler';
import { isIos } from '#/bridges/platform';
import { ACTIVE_OFFSET_X } from '#/ui/lists/swipe';

function OwnGestures({ children }: PropsWithChildren) {
  const native = useNativeGesture({});
  const pan = usePanGesture({ activeOffsetX: ACTIVE_OFFSET_X, simultaneousWith: native });
  return (
    <GestureDetector gesture={pan} touchAction="auto">
      <View collapsable={false}>
        <GestureDetector gesture={native} touchAction="auto">
          <View collapsable={false}>{children}</View>
        </GestureDetector>
      </View>
    </GestureDetector>
  );
}

/** Keeps the store home's pager from taking the drags of a sideways list on Android. */
export const NativeGestureWrapper = memo(function NativeGestureWrapper({ children }: PropsWithChildren) {
  return isIos() ? children : <OwnGestures>{children}</OwnGestures>;
});

/** `NativeGestureWrapper` for the `renderWrapper` prop of lists. */
export const wrapInNativeGestures = (list: ReactElement) => <NativeGestureWrapper>{list}</NativeGestureWrapper>;
