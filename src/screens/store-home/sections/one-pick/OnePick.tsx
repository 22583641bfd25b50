import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { OnePickItem as Item } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { VizeDezoz } from '#/ui/theme/colours';
import { ONEPICK_ITEM_SEPARATOR_WIDTH } from '../kit/carousel-sizes';
import { SnapListWithScrollContext } from '../kit/SnapListWithScrollContext';
import { TitledSection } from '../kit/TitledSection';
import { useOnePickItemContainerSize } from '../kit/useOnePickItemContainerSize';
import { useSectionItems } from '../kit/useSectionItems';
import type { ReportSectionHeight, ScrollEventContext, SectionProps } from '../section-props';
import { OnePickItem } from './OnePickItem';
import { getPickOffsets } from './pick-offsets';

interface Props {
  section: PlainSection<'OnePick'>;
  scrollEventContext: ScrollEventContext;
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  onPressEvent: SectionProps['onPressOnePickEvent'];
  onPressItem: SectionProps['onPressOnePick'];
  onPressNavigate: SectionProps['onPressHeader'];
}

const Logo = <ThemedImage asset={Images.iconOnePick} themeColor={VizeDezoz.blue} style={{ marginLeft: 7 }} />;

/** Large cards that each recommend one book. */
export const OnePick = memo(function OnePick({
  logSwipeEvent,
  onLayout,
  onPressEvent,
  onPressItem,
  onPressNavigate,
  scrollEventContext,
  section,
}: Props) {
  const loaded = useSectionItems(section);
  const { contents, id, items, moreDetailsResourceUrl } = loaded;
  const { width: windowWidth } = useWindowInfo();
  const { height, layoutType, width } = useOnePickItemContainerSize({ itemLength: items.length });
  const slot = width + ONEPICK_ITEM_SEPARATOR_WIDTH;

  const drawCard = (item: Item, index: number) => (
    <OnePickItem
      containerHeight={height}
      containerWidth={width}
      index={index}
      item={item}
      layoutType={layoutType}
      onPressOnePick={(...pressed) => onPressItem(...pressed, section)}
      onPressOnePickEvent={(...pressed) => onPressEvent(...pressed, section)}
    />
  );

  return (
    <TitledSection
      section={loaded}
      onLayout={onLayout}
      TitleBadge={contents?.isLogoVisible === true && Logo}
      onPressTitle={moreDetailsResourceUrl ? () => onPressNavigate(section) : undefined}
    >
      <SnapListWithScrollContext
        {...getPickOffsets(items.length, width, windowWidth)}
        containerWidth={width}
        contentContainerStyle={styles.list}
        contentStyle={{ width: slot }}
        data={items}
        initialNumToRender={Math.ceil(windowWidth / width)}
        keyPrefix="one-pick"
        logSwipeEvent={logSwipeEvent}
        renderItem={drawCard}
        scrollEventContext={scrollEventContext}
        sectionId={id}
        viewableColumnCount={1}
        wrapperWidth={slot * items.length + COMMON_SECTION_HORIZONTAL_SPACING}
      />
    </TitledSection>
  );
});

const styles = StyleSheet.create({
  list: { paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING },
});
