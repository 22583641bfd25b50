/*
 * Draws a tab bar above a pager and keeps the two in step. A press or a call through the handle
 * goes to `setTabIndex`, which moves pager, underline and bar together. A drag instead sends a
 * stream of `onPageScroll` calls and ends in `onPageSelected`, which settles everything on one
 * page. Both routes share `currentIndex`, and comparing with it before overwriting it is what
 * prevents repeated reports. Tab widths flow back from layout into a new width map, after which
 * the view lines itself up again on the current page.
 */
import { type ComponentType, useEffect, useImperativeHandle, useMemo, useRef, useState, type RefObject } from 'react';
import { PixelRatio, StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Easing, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { BottomSheetGestureDirection } from '#/ui/bottom-sheet/sheet-gestures';
import { SWIPE_TAB_HEIGHT } from '#/ui/layout/sizes';
import type { PageScroll } from '#/ui/pager/page-moves';
import { ViewPager, type PagerGestureProps, type ViewPagerHandle } from '#/ui/pager/ViewPager';
import { withMemoRef } from '#/ui/primitives/withMemoRef';
import { getTabOffsets, SwipeTab, type SwipeTabHandle, type SwipeTabProps } from './SwipeTab';

export interface TabPage {
  /** The component gets `tabTitle`, `onScrollEndDragContents` and the `props` below. */
  // oxlint-disable-next-line typescript/no-explicit-any
  component: ComponentType<any>;
  tabTitle: string;
  /**
   * Without a key, index and title form one, such as `0-T0`, so a changed title mounts the page
   * anew.
   */
  key?: string;
  /**
   * Spread last onto the page, so these win over `tabTitle` and `onScrollEndDragContents` of the
   * same name.
   */
  props?: object;
}

export interface SwipeTabViewHandle {
  /**
   * Does nothing until the pager is mounted. The index isn't checked against the number of pages,
   * and `source` falls back to "tab".
   */
  setTabIndex: (index: number, source?: string) => void;
  tabList: string[];
  translateX: SharedValue<number>;
}

interface Props extends PagerGestureProps {
  contentsViewPropsList: TabPage[];
  initialTabIndex?: number;
  isMoveToTabWithAnimation?: boolean;
  /** Whether tabs are as wide as their titles, with an underline that stretches between them. */
  isAnimatedIndicatorStyle?: boolean;
  tabWidth?: number;
  tabHeight?: number;
  tabHidden?: boolean;
  /** Whether the pages extend behind the tab bar. */
  tabTranslucent?: boolean;
  /**
   * Height of bar and pages together, by default the window's. The bar's height is subtracted from
   * it for the pager.
   */
  tabViewHeight?: number;
  tabViewWidth?: number;
  tabComponent?: ComponentType<SwipeTabProps>;
  tabComponentProps?: {
    tabStyle?: StyleProp<ViewStyle>;
    barStyle?: StyleProp<ViewStyle>;
    indicatorSpacing?: number;
    [name: string]: unknown;
  };
  /** Direction of the current drag in the sheet around this view. */
  gestureDirection?: RefObject<BottomSheetGestureDirection>;
  /** `source` is "tab", "swipe" or the value passed to `setTabIndex`. The first call, after mounting, has none. */
  onTabViewChanged?: (index: number, source?: string) => void;
  onScrollEndDragContents?: unknown;
  onLayout?: ViewProps['onLayout'];
}

/** Tab width until the titles are measured. */
const NATURAL_TAB_WIDTH = 24;
const SETTLE = { duration: 400, easing: Easing.bezier(0, 0.5, 0, 1) };

/** Pages below a tab bar. Give the view a new `key` when the number of pages changes. */
export const SwipeTabView = withMemoRef<SwipeTabViewHandle, Props>(function SwipeTabView(
  {
    contentsViewPropsList: pages,
    initialTabIndex = 0,
    isMoveToTabWithAnimation = true,
    isAnimatedIndicatorStyle = false,
    tabWidth,
    tabHeight = SWIPE_TAB_HEIGHT,
    tabHidden = false,
    tabTranslucent = false,
    tabViewHeight,
    tabViewWidth,
    tabComponent: TabBar = SwipeTab,
    tabComponentProps: { tabStyle, barStyle, indicatorSpacing, ...barProps } = {},
    gestureDirection,
    onTabViewChanged,
    onScrollEndDragContents,
    onLayout,
    ...pagerProps
  },
  ref,
) {
  const window = useWindowInfo();
  const pager = useRef<ViewPagerHandle>(null);
  const bar = useRef<SwipeTabHandle>(null);
  // Kept in state so that a later change of `initialTabIndex` can't alter the first report.
  const [firstIndex] = useState(initialTabIndex);
  // The page last chosen or settled on. As a ref it gives handlers the newest value without a
  // render.
  const currentIndex = useRef(initialTabIndex);
  /** A drag that moves the sheet around this view doesn't turn the page. */
  const drag = useRef<'page' | 'sheet' | null>(null);
  // Position in pages, with fractions during a drag: 1.5 is halfway between pages 1 and 2. The bar
  // gets it together with the list of tab widths.
  const positionX = useSharedValue(initialTabIndex);

  const tabTitles = pages.map(page => page.tabTitle);
  // An equal share of the view unless `tabWidth` is given: 390 for three pages makes 130 each.
  const fixedWidth = tabWidth ?? (tabViewWidth ?? window.width) / pages.length;
  const [measured, setMeasured] = useState<Record<number, number>>({});
  // All or nothing: until the last tab has reported its width, every tab uses the fallback, so
  // measured and assumed widths never mix.
  const isMeasured = pages.every((_, index) => index in measured);
  const widths = pages.map((_, index) => (isMeasured ? measured[index]! : isAnimatedIndicatorStyle ? NATURAL_TAB_WIDTH : fixedWidth));
  // `widths` is a new array on each render, but a string compares by value. `130,130,130` becomes
  // `{0: 130, 1: 130, 2: 130}` once and is reused until a width changes.
  const widthsKey = widths.join();
  // The bar calculates its tab offsets again for each new map, so the map is memoised.
  const tabWidthMap = useMemo(() => ({ ...widthsKey.split(',').map(Number) }), [widthsKey]);

  /** Position of the underline, calculated here for the first frame only. Later the bar provides it. */
  const translateX = useSharedValue(getTabOffsets(widths, indicatorSpacing ?? 0)[initialTabIndex] ?? 0);

  // Gives 0 when the bar is hidden or has no offset for the index.
  const offsetOf = (index: number) => Math.max(0, bar.current?.tabOffsets[index] ?? 0);

  const setTabIndex = (index: number, source = 'tab') => {
    if (!pager.current) return;
    // Read before the ref is overwritten. Choosing the current page again still lines everything
    // up but isn't reported, and `realign` depends on that.
    const previous = currentIndex.current;
    pager.current.setPage(index, isMoveToTabWithAnimation);
    currentIndex.current = index;
    translateX.set(offsetOf(index));
    positionX.set(index);
    bar.current?.setTabIndex(index);
    if (previous !== index) onTabViewChanged?.(index, source);
  };
  useImperativeHandle(ref, () => ({ setTabIndex, tabList: tabTitles, translateX }));

  // `offset` is the fraction of the way from `position` to the next page. With tab offsets 0 and
  // 130, an offset of 0.5 puts the underline at 65. After the last tab `to` equals `from`, so the
  // underline stays.
  const onPageScroll = ({ position, offset }: PageScroll) => {
    const from = offsetOf(position);
    const to = bar.current?.tabOffsets[position + 1] ?? from;
    translateX.set(from + Math.abs(to - from) * offset);
    positionX.set(Math.max(0, position + offset));
    const direction = gestureDirection?.current;
    // Can still turn a drag that began as 'page' into 'sheet'. The reverse can't happen, since the
    // next line fills in only a missing value, so a sheet drag keeps being sent back to the
    // current page until `onPageSelected`.
    if (direction && direction !== BottomSheetGestureDirection.HORIZONTAL) drag.current = 'sheet';
    drag.current ??= 'page';
    if (drag.current === 'sheet') pager.current?.setPage(currentIndex.current);
  };

  const onPageSelected = (selected: number) => {
    const index = drag.current === 'sheet' ? currentIndex.current : selected;
    // Must run before `currentIndex` is updated below. A page chosen through `setTabIndex` is
    // already the current one here, so it isn't reported a second time as a swipe.
    if (drag.current === 'page' && index !== currentIndex.current) requestAnimationFrame(() => onTabViewChanged?.(index, 'swipe'));
    // The sheet doesn't learn how this touch ended, since phones cancel the touch when the pager's gesture starts.
    if (drag.current === 'sheet' && gestureDirection) gestureDirection.current = BottomSheetGestureDirection.HORIZONTAL;
    // Cleared only after the checks above have used it, so that the next drag is classified
    // afresh.
    drag.current = null;
    currentIndex.current = index;
    translateX.set(withTiming(offsetOf(index), SETTLE));
    positionX.set(withTiming(index, SETTLE));
    // Runs in a later task, once this callback has returned. The view may be gone by then, hence
    // the optional calls.
    setTimeout(() => {
      pager.current?.setPage(index);
      bar.current?.setTabIndex(index);
    }, 0);
  };

  const onTabLayout = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    const width = PixelRatio.roundToNearestPixel(nativeEvent.layout.width);
    // Returning the known object for an unchanged width lets React skip the update, so repeated
    // layout events don't cause further renders.
    setMeasured(known => (known[index] === width ? known : { ...known, [index]: width }));
  };

  const reportFirst = useStableCallback(() => onTabViewChanged?.(firstIndex));
  // The first report comes in a task after mounting, and unmounting before then cancels it.
  useEffect(() => {
    const timer = setTimeout(() => reportFirst(), 0);
    return () => clearTimeout(timer);
  }, [reportFirst]);

  // New widths shift the tab offsets, so the underline has to be placed again. The timer and then
  // the frame give the bar time to take up the new map, and the cleanup cancels whichever of the
  // two is pending.
  const realign = useStableCallback(() => setTabIndex(currentIndex.current));
  useEffect(() => {
    let frame = 0;
    const timer = setTimeout(() => {
      frame = requestAnimationFrame(() => realign());
    }, 0);
    return () => {
      clearTimeout(timer);
      cancelAnimationFrame(frame);
    };
  }, [tabWidthMap, realign]);

  const range = pages.map((_, index) => index);
  // A hidden bar takes no room, and a translucent one lies over the pages, so in both cases the
  // pager gets the full height.
  const barHeight = tabHidden || tabTranslucent ? 0 : tabHeight;
  return (
    <View style={styles.view} onLayout={onLayout}>
      {!tabHidden && pages.length > 0 && (
        <TabBar
          tabHeight={tabHeight}
          tabRef={bar}
          tabStyle={[styles.tab, !isAnimatedIndicatorStyle && { width: fixedWidth }, tabStyle]}
          barStyle={[barStyle, styles.bar, { height: tabHeight }]}
          hasBounces={widths.reduce((sum, width) => sum + width, 0) > window.width}
          inputRange={range}
          outputRange={widths}
          onTabChanged={index => setTabIndex(index, 'tab')}
          {...{ tabTitles, indicatorSpacing, tabWidthMap, positionX, translateX, isAnimatedIndicatorStyle, onTabLayout }}
          {...barProps}
        />
      )}
      <ViewPager
        ref={pager}
        initialPage={initialTabIndex}
        containerWidth={tabViewWidth}
        style={{ height: (tabViewHeight ?? window.height) - barHeight }}
        onPageScroll={onPageScroll}
        onPageSelected={onPageSelected}
        {...pagerProps}
      >
        {pages.map(({ component: Page, tabTitle, key, props }, index) => (
          <Page key={key ?? `${index}-${tabTitle}`} tabTitle={tabTitle} onScrollEndDragContents={onScrollEndDragContents} {...props} />
        ))}
      </ViewPager>
    </View>
  );
});

const styles = StyleSheet.create({
  view: { overflow: 'hidden' },
  bar: { zIndex: 9 },
  tab: { paddingHorizontal: 16 },
});
