import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ScrollView } from '#/ui/primitives/ScrollView';
import type { ScrollHandler, TouchHandler } from './frame';

interface Props {
  style?: StyleProp<ViewStyle>;
  onTouchStart?: TouchHandler;
  onTouchEnd?: TouchHandler;
  onScrollEndDrag: ScrollHandler;
}

/** A scroll view that doesn't scroll, but receives every touch on its contents. */
export function BottomSheetContentsView(props: PropsWithChildren<Props>) {
  return <ScrollView {...props} scrollEnabled={false} />;
}
