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

/** Doesn't scroll: it is there to hear every touch on what it holds. */
export function BottomSheetContentsView(props: PropsWithChildren<Props>) {
  return <ScrollView {...props} scrollEnabled={false} />;
}
