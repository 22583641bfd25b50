import { startTransition, useEffect, useImperativeHandle, useLayoutEffect, useState, type ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useWindowInfo } from '#/context/WindowInfo';
import { useEffectRef } from '#/hooks/useEffectRef';
import { SLIDE_EASING } from '#/ui/animation/slide-easing';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { withMemoRef } from '#/ui/primitives/withMemoRef';
import { VizeDezoz } from '#/ui/theme/colours';
import { pageAfterDrag, readDrag, type PageScroll } from './page-moves';
import { useSidewaysPan } from './useSidewaysPan';

export interface ViewPagerHandle {
  /** Neither `setPage` nor `setPageWithoutAnimation` calls `onPageSelected`. */
  setPage: (page: number, isAnimated?: boolean) => void;
  setPageWithoutAnimation: (page: number) => void;
}

/** Props that owners of a pager pass on to it. */
export interface PagerGestureProps {
  gestureEnabled?: boolean;
  /** Whether the strip at the left edge is left to the screen's own gesture. */
  edgeGestureEnabled?: boolean;
  /** Number of pages that stay mounted on each side of the current one. */
  lazyLoadThreshold?: number;
  /** Shortest drag, in points, that turns the page. */
  swipeGestureThreshold?: number;
  activeOffsetX?: [number, number];
  activeOffsetY?: [number, number];
}

interface Props extends PagerGestureProps {
  /** One element for each page, with a `key`. */
  children: ReactElement[];
  initialPage?: number;
  /** Width of the pager. Defaults to the window's width. */
  containerWidth?: number;
  style?: StyleProp<ViewStyle>;
  /** Called for every movement of a drag. */
  onPageScroll?: (scroll: PageScroll) => void;
  /** Called after every drag, on mount, and when the pager's width changes. */
  onPageSelected?: (page: number) => void;
}

const EDGE_WIDTH = 50;
const SETTLE_MS = 300;
const ACTIVE_X: [number, number] = [-7, 7];
/** A range that no drag exceeds, so that vertical movement never turns the page. */
const ACTIVE_Y: [number, number] = [-10000, 10000];

export const ViewPager = withMemoRef<ViewPagerHandle, Props>(function ViewPager(
  {
    children: pages,
    initialPage = 0,
    containerWidth,
    style,
    onPageScroll,
    onPageSelected,
    gestureEnabled = true,
    edgeGestureEnabled = true,
    lazyLoadThreshold = 3,
    swipeGestureThreshold = 36,
    activeOffsetX = ACTIVE_X,
    activeOffsetY = ACTIVE_Y,
  },
  ref,
) {
  const window = useWindowInfo();
  const width = containerWidth ?? window.width;
  const pageCount = pages.length;

  const page = useSharedValue(initialPage);
  const left = useSharedValue(-initialPage * width);
  const dragStart = useSharedValue(0);
  const [shownPage, setShownPage] = useState(initialPage);

  // A transition mounts the pages without interrupting the movement.
  const mountAround = (index: number) => startTransition(() => setShownPage(index));
  const latestScroll = useEffectRef(onPageScroll);
  const latestSelected = useEffectRef(onPageSelected);
  const reportScroll = (scroll: PageScroll) => latestScroll.current?.(scroll);
  const reportSettled = (index: number) => {
    mountAround(index);
    latestSelected.current?.(index);
  };

  const pan = useSidewaysPan({
    enabled: gestureEnabled && pageCount > 1,
    edgeWidth: edgeGestureEnabled ? EDGE_WIDTH : 0,
    activeOffsetX,
    activeOffsetY,
    onStart: () => {
      'worklet';
      dragStart.set(left.get());
    },
    onMove: travel => {
      'worklet';
      const scroll = readDrag(page.get(), pageCount, travel / width);
      if (!scroll) return;
      left.set(dragStart.get() + travel);
      scheduleOnRN(reportScroll, scroll);
    },
    onEnd: travel => {
      'worklet';
      const next = pageAfterDrag(page.get(), pageCount - 1, travel, swipeGestureThreshold);
      const rest = Math.abs(-left.get() / width - next);
      page.set(next);
      left.set(withTiming(-next * width, { duration: SETTLE_MS * rest, easing: SLIDE_EASING }));
      scheduleOnRN(reportSettled, next);
    },
  });

  const setPage = (index: number, isAnimated = true) => {
    page.set(index);
    left.set(isAnimated ? withTiming(-index * width, { duration: SETTLE_MS, easing: SLIDE_EASING }) : -index * width);
    mountAround(index);
  };
  useImperativeHandle(ref, () => ({ setPage, setPageWithoutAnimation: index => setPage(index, false) }));

  useLayoutEffect(() => left.set(-page.get() * width), [left, page, width]);
  useEffect(() => latestSelected.current?.(page.get()), [latestSelected, page, width]);

  const move = useAnimatedStyle(() => ({ transform: [{ translateX: left.get() }] }));
  const pageStyle = { width };

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View style={[styles.window, pageStyle]}>
        <Animated.View style={[style, styles.row, { width: width * pageCount }, move]}>
          {pages.map((element, index) => (
            <ThemedView
              key={element.key}
              themeColor={pageCount > 1 ? VizeDezoz.bgBase : VizeDezoz.transparent}
              // Otherwise phones move the page to another native parent when `aria-hidden` changes, which cancels a drag in it.
              collapsable={false}
              aria-hidden={index !== shownPage && pageCount > 1}
              style={pageStyle}
            >
              {(pageCount === 1 || Math.abs(index - shownPage) <= lazyLoadThreshold) && element}
            </ThemedView>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
});

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  row: { flexDirection: 'row' },
});
