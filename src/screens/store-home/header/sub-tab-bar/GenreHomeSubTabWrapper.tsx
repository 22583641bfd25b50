import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  scrollTo,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { SubTab } from '#/models/store-home/navigation-record';
import { GENRE_HOME_SUBTAB_HEIGHT } from '#/ui/layout/sizes';
import { CATEGORY_LIST_BUTTON_SPACE, CategoryListButton } from '../CategoryListButton';
import { HeaderStrip, useStripScroll } from '../HeaderStrip';
import { getContentWidth, showSubTab } from '../strip-targets';
import { useLabelWidths } from '../useLabelWidths';
import { SUBTAB_PADDING_LEFT, SUBTAB_SEPARATOR } from './bubble';
import { GenreHomeTabIndicator } from './GenreHomeTabIndicator';
import { SubTabLabel } from './SubTabLabel';

/** Left padding of the labels while the first one is selected. */
const ZERO_SUBTAB_PADDING_LEFT = 12;

interface Props {
  headerProgress: SharedValue<number>;
  selectedSubTab: SubTab;
  subTabs: readonly SubTab[];
  swipePosition: SharedValue<number>;
  /** Only set if the tab bar, which otherwise has the category button, is hidden. */
  onPressCategoryListButton?: () => void;
  onPressSubTab(index: number): void;
}

const widthsByTitle = new Map<string, number>();

/** Row of sub-tabs, with a bubble behind the selected one. */
export const GenreHomeSubTabWrapper = memo(function GenreHomeSubTabWrapper({
  headerProgress,
  onPressCategoryListButton,
  onPressSubTab,
  selectedSubTab,
  subTabs,
  swipePosition,
}: Props) {
  const { width } = useWindowInfo();
  const visibleWidth = width - (onPressCategoryListButton ? CATEGORY_LIST_BUTTON_SPACE : 0);
  const scroll = useStripScroll();
  const { offset, scroller } = scroll;
  const { handleLabelLayout, widths } = useLabelWidths(widthsByTitle, subTabs);
  const buttonWidths = widths?.map(label => label + SUBTAB_SEPARATOR) ?? [];
  const contentWidth = getContentWidth(buttonWidths, SUBTAB_PADDING_LEFT);
  /** Content width with the space after the last bubble. */
  const reach = getContentWidth(buttonWidths, SUBTAB_SEPARATOR);

  /** Until the first press, the strip follows every swipe. Then it scrolls only to labels out of view. */
  const isFollowed = useSharedValue(true);
  const shownIndex = useSharedValue(0);
  const show = (index: number) => {
    'worklet';
    const strip = { contentWidth: reach, offset: offset.get(), visibleWidth, widths: buttonWidths };
    const target = showSubTab(strip, index, shownIndex.get(), isFollowed.get());
    if (target === undefined) return;
    shownIndex.set(index);
    scrollTo(scroller, target, 0, true);
  };
  const showCurrent = useStableCallback(() => scheduleOnUI(() => show(Math.round(swipePosition.get()))));
  // After a restart the labels are measured only after the strip's layout.
  useEffect(() => showCurrent(), [contentWidth, showCurrent]);
  useAnimatedReaction(
    () => Math.round(swipePosition.get()),
    (index, before) => {
      if (index !== before) show(index);
    },
  );

  const row = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(swipePosition.get(), [0, 1], [ZERO_SUBTAB_PADDING_LEFT, SUBTAB_PADDING_LEFT], Extrapolation.CLAMP) },
    ],
  }));
  const press = useStableCallback((index: number) => {
    isFollowed.set(false);
    onPressSubTab(index);
  });

  return (
    <View style={styles.bar}>
      <HeaderStrip
        contentStyle={styles.content}
        contentWidth={contentWidth}
        height={GENRE_HOME_SUBTAB_HEIGHT}
        scroll={scroll}
        visibleWidth={visibleWidth}
        onLayout={showCurrent}
      >
        <Animated.View style={[styles.row, row]}>
          {widths && <GenreHomeTabIndicator swipePosition={swipePosition} widths={widths} />}
          {subTabs.map(({ id, title }, index) => (
            <SubTabLabel
              key={id}
              headerProgress={headerProgress}
              index={index}
              isSelected={id === selectedSubTab.id}
              swipePosition={swipePosition}
              title={title}
              width={widths?.[index]}
              onLabelLayout={handleLabelLayout}
              onPressSubTab={press}
            />
          ))}
        </Animated.View>
      </HeaderStrip>
      {onPressCategoryListButton && <CategoryListButton headerProgress={headerProgress} onPress={onPressCategoryListButton} />}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { height: GENRE_HOME_SUBTAB_HEIGHT },
  content: { alignItems: 'center', height: GENRE_HOME_SUBTAB_HEIGHT, paddingRight: SUBTAB_SEPARATOR },
  row: { flexDirection: 'row', alignItems: 'center', height: GENRE_HOME_SUBTAB_HEIGHT },
});
