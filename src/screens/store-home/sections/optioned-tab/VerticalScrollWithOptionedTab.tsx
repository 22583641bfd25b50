import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OptionedTabSection, TabOption } from '#/models/store-home/sections';
import { TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { FilterPopup } from '#/ui/lists/FilterPopup';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { SelectionMultilineWithRankingSkeleton } from '../../skeleton/book-grids';
import { SUB_TAB_FILTER_HEIGHT } from '../kit/DetailTabText';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import type { ReportSectionHeight, SectionViewport } from '../section-props';
import { DetailTab } from './DetailTab';
import { OrderAndFilters } from './OrderAndFilters';
import { type OptionedTabInput, useVerticalScrollWithOptionedTab } from './useVerticalScrollWithOptionedTab';
import { useVerticalScrollWithOptionedTabItems } from './useVerticalScrollWithOptionedTabItems';
import { VerticalScrollWithOptionedTabList } from './VerticalScrollWithOptionedTabList';

const textOf = ({ displayName }: TabOption) => displayName;

const PADDING_TOP_IN_SCROLL_VIEW = SUB_TAB_FILTER_HEIGHT + 10;

interface Props extends Omit<OptionedTabInput, 'storageMapKey'> {
  section: OptionedTabSection;
  viewId: number;
  viewport: SectionViewport;
  onLayout: ReportSectionHeight;
}

/** A book list that fills the page and scrolls by itself, with tabs, an order and filters. */
export const VerticalScrollWithOptionedTab = memo(function VerticalScrollWithOptionedTab({ onLayout, viewId, viewport, ...input }: Props) {
  const { detailTabList, id, shouldShowNumericOrder } = input.section;
  const wrapper = useSectionWrapper(input.section, onLayout);
  const list = useVerticalScrollWithOptionedTab({ ...input, storageMapKey: String(viewId) });
  const { data, isLoading, scrollViewRef, viewableHeight } = list;
  const rows = useVerticalScrollWithOptionedTabItems({
    data,
    isRankingVisible: shouldShowNumericOrder,
    scrollViewRef,
    sectionId: id,
    viewport,
  });

  return (
    <View style={[styles.section, wrapper.containerStyle]} onLayout={wrapper.onLayout}>
      <DetailTab
        filterList={detailTabList}
        filterRef={list.filterRef}
        selectedIndex={list.selectedIndex}
        translateY={list.translateY}
        onLayout={list.onLayoutDetailTab}
        onPress={list.onPressDetailTab}
        onScroll={list.onScrollDetailTab}
      />
      <ScrollView
        ref={scrollViewRef}
        bounces={false}
        overScrollMode="never"
        scrollEnabled={data.length > 0}
        scrollEventThrottle={1}
        style={{ height: viewableHeight }}
        contentContainerStyle={[styles.content, { minHeight: viewableHeight }]}
        onMomentumScrollBegin={list.onScrollBegin}
        onScroll={list.onScroll}
        onScrollBeginDrag={list.onScrollBegin}
      >
        <View style={styles.fill}>
          <OrderAndFilters
            selectedFilterCount={list.selectedFilters.length}
            selectedOrderText={list.selectedOrder?.displayName ?? ''}
            onPressFilter={list.onPressFilter}
            onPressOrder={list.onPressOrder}
          />
          {isLoading ? (
            <View style={styles.skeleton}>
              <SelectionMultilineWithRankingSkeleton isRankingVisible={shouldShowNumericOrder} />
            </View>
          ) : (
            <VerticalScrollWithOptionedTabList
              {...rows}
              isRankingVisible={shouldShowNumericOrder}
              onPressBook={list.onPressBook}
              onRefresh={list.onRefresh}
            />
          )}
          {list.isFilterOpen && (
            <FilterPopup
              items={list.filters.map(textOf)}
              selected={list.selectedFilters.map(textOf)}
              style={styles.filters}
              onClose={list.onCloseFilter}
              onPressFilter={(_, index) => list.onToggleFilter(list.filters[index]!)}
            />
          )}
        </View>
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  // Hides the tabs when they slide out at the top.
  section: { overflow: 'hidden' },
  content: { paddingTop: PADDING_TOP_IN_SCROLL_VIEW },
  fill: { flexGrow: 1 },
  filters: { minWidth: 100, top: TOOLBAR_HEIGHT - 1 },
  // The skeleton is higher than the space for it.
  skeleton: { flexBasis: 0, flexGrow: 1, overflow: 'hidden' },
});
