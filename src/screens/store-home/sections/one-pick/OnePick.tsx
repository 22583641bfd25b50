import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { OnePickItem as Item } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { ONEPICK_ITEM_SEPARATOR_WIDTH } from '../kit/carousel-sizes';
import { SnapListWithScrollContext } from '../kit/SnapListWithScrollContext';
import { useOnePickItemContainerSize } from '../kit/useOnePickItemContainerSize';
import { useSectionItems } from '../kit/useSectionItems';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import { ViewableWrapper } from '../kit/ViewableWrapper';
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
  const { contents, id, items, moreDetailsResourceUrl, title } = loaded;
  const wrapper = useSectionWrapper(loaded, onLayout);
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
    <View style={wrapper.containerStyle} onLayout={wrapper.onLayout}>
      <SectionNavigationBar
        title={title}
        TitleBadge={contents?.isLogoVisible === true && Logo}
        onPress={moreDetailsResourceUrl ? () => onPressNavigate(section) : undefined}
      />
      <ViewableWrapper section={loaded}>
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
      </ViewableWrapper>
    </View>
  );
});

const styles = StyleSheet.create({
  list: { paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING },
});
