import type { PropsWithChildren } from 'react';
import { View, type ViewStyle } from 'react-native';
import Animated, {
  type AnimatedRef,
  type SharedValue,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import { useFollowedState } from '#/hooks/useFollowedState';
import { GENRE_HOME_TAB_SUBTAB_MASKED_VIEW_WIDTH } from '#/ui/layout/sizes';
import { MaskedViewGradient } from './MaskedViewGradient';

/** Distance from its end at which a strip stops fading. */
const END_DISTANCE = 5;

interface StripScroll {
  offset: SharedValue<number>;
  scroller: AnimatedRef<Animated.ScrollView>;
}

export function useStripScroll(): StripScroll {
  return { offset: useSharedValue(0), scroller: useAnimatedRef<Animated.ScrollView>() };
}

interface Props extends PropsWithChildren {
  contentStyle?: ViewStyle;
  contentWidth: number;
  height: number;
  scroll: StripScroll;
  visibleWidth: number;
  onLayout?: () => void;
}

/** Row of labels that scrolls if they don't fit, and fades out where more follow. */
export function HeaderStrip({ children, contentStyle, contentWidth, height, onLayout, scroll, visibleWidth }: Props) {
  const { offset, scroller } = scroll;
  const { width } = useWindowInfo();
  const isScrollable = contentWidth > visibleWidth;
  const hasMore = useFollowedState(true, () => {
    'worklet';
    return contentWidth - visibleWidth - offset.get() > END_DISTANCE;
  });
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.x));

  return (
    <View role="tablist">
      <MaskedViewGradient height={height} isFading={isScrollable && hasMore} visibleWidth={visibleWidth}>
        <Animated.ScrollView
          ref={scroller}
          horizontal
          scrollsToTop={false}
          bounces={false}
          directionalLockEnabled
          fadingEdgeLength={GENRE_HOME_TAB_SUBTAB_MASKED_VIEW_WIDTH}
          overScrollMode="never"
          scrollEnabled={isScrollable}
          scrollEventThrottle={1}
          showsHorizontalScrollIndicator={false}
          style={{ marginRight: width - visibleWidth }}
          contentContainerStyle={contentStyle}
          onLayout={onLayout}
          onScroll={onScroll}
        >
          {children}
        </Animated.ScrollView>
      </MaskedViewGradient>
    </View>
  );
}
