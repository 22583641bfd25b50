import { memo, useImperativeHandle, useMemo, useRef, type Ref } from 'react';
import {
  type ScrollView as ToolkitScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useFollowedState } from '#/hooks/useFollowedState';
import { HAIRLINE } from '#/ui/layout/hairline';
import { SWIPE_TAB_HEIGHT, SWIPE_TAB_INDICATOR_HEIGHT } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

/** Minimum tab width for screens whose tabs would otherwise be too narrow. */
export const SWIPE_TAB_MIN_WIDTH = 106;
const SWIPE_TAB_BORDER_BOTTOM_WIDTH = HAIRLINE;

export interface SwipeTabHandle {
  /** Scrolls to a tab, and keeps the one before it partly in view. */
  setTabIndex: (index: number) => void;
  /** Position of the underline for each tab. */
  tabOffsets: number[];
}

/** Props that `SwipeTabView` passes to its tab bar, which may be a screen's own. */
export interface SwipeTabProps {
  tabTitles: string[];
  tabWidthMap: Record<number, number>;
  /** Points between two tabs. */
  indicatorSpacing?: number;
  /** The pager's position in tabs: 1.5 lies between the second and the third. */
  positionX: SharedValue<number>;
  translateX: SharedValue<number>;
  inputRange: number[];
  outputRange: number[];
  /** Whether the underline takes the width of its tab. */
  isAnimatedIndicatorStyle?: boolean;
  tabHeight?: number;
  tabStyle?: StyleProp<ViewStyle>;
  barStyle?: StyleProp<ViewStyle>;
  hasBounces?: boolean;
  onTabChanged: (index: number) => void;
  onTabLayout: (index: number, event: LayoutChangeEvent) => void;
  tabRef?: Ref<SwipeTabHandle>;
}

export function getTabOffsets(widths: number[], spacing: number): number[] {
  let before = 0;
  return widths.map((width, index) => {
    const offset = before + width / 2 + index * spacing;
    before += width;
    return offset;
  });
}

interface TabProps {
  title: string;
  index: number;
  isSelected: boolean;
  positionX: SharedValue<number>;
  tabStyle: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
  onTabChanged: SwipeTabProps['onTabChanged'];
  onTabLayout: SwipeTabProps['onTabLayout'];
}

const Tab = memo(function Tab({ title, index, isSelected, positionX, tabStyle, textStyle, onTabChanged, onTabLayout }: TabProps) {
  const active = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(positionX.get() - index)) }));
  const inactive = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.abs(positionX.get() - index)) }));
  return (
    <Pressable
      role="tab"
      // TalkBack ignores the transparent title of a tab that isn't selected.
      aria-label={title}
      aria-selected={isSelected}
      style={[styles.tab, tabStyle]}
      onLayout={event => onTabLayout(index, event)}
      onPress={() => onTabChanged(index)}
    >
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, styles.tab, styles.inactive, inactive]}>
        <ThemedText themeColor={VizeDezoz.grey500} numberOfLines={1} style={[styles.title, { fontWeight: FontWeight.Medium }, textStyle]}>
          {title}
        </ThemedText>
      </Animated.View>
      <Animated.View style={active}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={[styles.title, { fontWeight: FontWeight.Bold }, textStyle]}>
          {title}
        </ThemedText>
      </Animated.View>
    </Pressable>
  );
});

type IndicatorProps = Pick<SwipeTabProps, 'positionX' | 'translateX' | 'inputRange' | 'outputRange'> & {
  isStretching: boolean;
  spacing: number;
  tabWidth: number;
  tabHeight: number;
};

function Indicator({ positionX, translateX, inputRange, outputRange, isStretching, spacing, tabWidth, tabHeight }: IndicatorProps) {
  const width = isStretching ? 1 : tabWidth;
  const place = useAnimatedStyle(() => {
    const stretch = isStretching ? interpolate(positionX.get(), inputRange, outputRange, Extrapolation.CLAMP) : 1;
    return { transform: [{ translateX: translateX.get() }, { scaleX: stretch }] };
  });
  const left = isStretching ? spacing : spacing - tabWidth / 2;
  return (
    <Animated.View
      testID="swipeTabIndicator"
      pointerEvents="none"
      style={[styles.indicator, { left, width, top: tabHeight - SWIPE_TAB_INDICATOR_HEIGHT }, place]}
    >
      <ThemedView themeColor={VizeDezoz.fillPrimary} style={styles.line} />
    </Animated.View>
  );
}

export const SwipeTab = memo(function SwipeTab({
  tabTitles,
  tabWidthMap,
  indicatorSpacing = 0,
  positionX,
  translateX,
  inputRange,
  outputRange,
  isAnimatedIndicatorStyle = false,
  tabHeight = SWIPE_TAB_HEIGHT,
  tabStyle,
  barStyle,
  hasBounces = false,
  onTabChanged,
  onTabLayout,
  tabRef,
}: SwipeTabProps) {
  const scroll = useRef<ToolkitScrollView>(null);
  const tabOffsets = useMemo(() => getTabOffsets(Object.values(tabWidthMap), indicatorSpacing), [tabWidthMap, indicatorSpacing]);
  useImperativeHandle(
    tabRef,
    () => ({
      tabOffsets,
      setTabIndex: index => scroll.current?.scrollTo({ x: tabOffsets[index - 1] ?? 0, animated: true }),
    }),
    [tabOffsets],
  );

  /** Index of the selected tab, for screen readers. The visible state follows the pager on the UI thread. */
  const selected = useFollowedState(-1, () => {
    'worklet';
    return Math.round(positionX.get());
  });

  const isStretching = isAnimatedIndicatorStyle && inputRange.length > 1 && outputRange.length > 1;
  const spacer = indicatorSpacing ? <View style={{ width: indicatorSpacing / 2 }} /> : null;
  return (
    <View role="tablist">
      <ScrollView ref={scroll} horizontal bounces={hasBounces} style={barStyle} contentContainerStyle={styles.tabs}>
        {spacer}
        {tabTitles.map((title, index) => (
          // Two authors may have the same name, so titles alone are no unique keys.
          <Tab
            key={`${index}-${title}`}
            title={title}
            index={index}
            isSelected={index === selected}
            positionX={positionX}
            tabStyle={tabStyle}
            textStyle={isStretching ? undefined : (tabStyle as StyleProp<TextStyle>)}
            onTabChanged={onTabChanged}
            onTabLayout={onTabLayout}
          />
        ))}
        {spacer}
        <Indicator
          {...{ positionX, translateX, inputRange, outputRange, isStretching, tabHeight }}
          spacing={indicatorSpacing}
          tabWidth={tabWidthMap[0] ?? 0}
        />
      </ScrollView>
      <BottomLine themeColor={VizeDezoz.grey300} height={SWIPE_TAB_BORDER_BOTTOM_WIDTH} />
    </View>
  );
});

const styles = StyleSheet.create({
  tab: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  // A title in the lighter weight may be slightly wider than in bold. On the last tab, it extends past the end of the bar.
  inactive: { marginHorizontal: -4 },
  tabs: { overflow: 'hidden' },
  title: { fontSize: 15, lineHeight: 18, textAlign: 'center' },
  indicator: { position: 'absolute' },
  line: { width: '100%', height: SWIPE_TAB_INDICATOR_HEIGHT },
});
