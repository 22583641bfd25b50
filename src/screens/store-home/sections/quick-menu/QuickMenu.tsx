/*
 * Shows a section's icons in a horizontal list between two blocks of empty space. The section is
 * first passed through `useSectionItems`, and the result feeds the layout wrapper, the viewability
 * wrapper and the icons alike. Swipes and presses are handed to the callbacks of the parent, which
 * also receives the scroll context it shares with the list.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { PlainSection } from '#/models/store-home/sections';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { ListWithScrollContext } from '../kit/ListWithScrollContext';
import { useSectionItems } from '../kit/useSectionItems';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import { ViewableWrapper } from '../kit/ViewableWrapper';
import type { ReportSectionHeight, ScrollEventContext, SectionProps } from '../section-props';
import { QUICK_MENU_SIZE, QuickMenuItem } from './QuickMenuItem';

interface Props {
  section: PlainSection<'QuickMenu'>;
  scrollEventContext: ScrollEventContext;
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  onPress: SectionProps['onPressQuickMenu'];
}

const SWIPE_THRESHOLD = 70;

/** Icons that link to parts of the store. A short row is centred. */
export const QuickMenu = memo(function QuickMenu({ logSwipeEvent, onLayout, onPress, scrollEventContext, section: record }: Props) {
  // Everything below uses this result instead of `record`, so that the items drawn and the section
  // passed along with a press belong together.
  const section = useSectionItems(record);
  const { id, items } = section;
  const wrapper = useSectionWrapper(section, onLayout);
  // The width decides how many icons are rendered at first. Dividing by the icon size alone and
  // rounding up gives at least enough to fill the row: icons 60 wide on a width of 390 would make
  // 7, and the gaps only lower the need.
  const { isCompactLayout, width } = useWindowInfo();
  // Counts towards `itemSize`, the space the list reckons with for each icon.
  const gap = isCompactLayout ? 10 : 16;
  return (
    <View style={wrapper.containerStyle} onLayout={wrapper.onLayout}>
      <EmptyBlock height={COMMON_SECTION_SEPARATOR} />
      <ViewableWrapper section={section}>
        <ListWithScrollContext
          contentContainerStyle={styles.menus}
          data={items}
          initialNumToRender={Math.ceil(width / QUICK_MENU_SIZE)}
          itemSize={QUICK_MENU_SIZE + gap}
          keyExtractor={(_, index) => String(index)}
          logSwipeEvent={logSwipeEvent}
          renderItem={(item, index) => <QuickMenuItem index={index} item={item} section={section} onPress={onPress} />}
          scrollEventContext={scrollEventContext}
          sectionId={id}
          swipeThreshold={SWIPE_THRESHOLD}
        />
      </ViewableWrapper>
      <EmptyBlock height={COMMON_SECTION_VERTICAL_SPACING} />
    </View>
  );
});

/**
 * `flexGrow` stretches the content to the width of the list when there are few icons, and only
 * then is there room left for `justifyContent` to centre them. A longer row exceeds that width and
 * scrolls from its first icon.
 */
const styles = StyleSheet.create({
  menus: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
});
