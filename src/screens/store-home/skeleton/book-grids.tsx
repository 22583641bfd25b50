/*
 * Draws placeholders for grids of books, from a single row up to a page with tabs and toolbar. The
 * row component only draws the sizes it is given. The grid above it measures the window, works out
 * how many rows are needed and passes on the cover size, and the remaining skeletons are variants
 * or compositions of that grid.
 */
import { View } from 'react-native';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useVerticalBookCoverSize } from '#/ui/book/useVerticalBookCoverSize';
import {
  COMMON_SECTION_HORIZONTAL_SPACING,
  COMMON_SECTION_ITEM_SEPARATOR,
  COMMON_SECTION_ITEM_TEXTAREA,
  COMMON_SECTION_ITEM_TEXTAREA_WITH_RANKING,
  COMMON_SECTION_SEPARATOR,
  GENRE_HOME_GENRE_HEIGHT,
  GENRE_HOME_SUBTAB_HEIGHT,
  TAB_BAR_HEIGHT,
  TOOLBAR_HEIGHT,
} from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { SUB_TAB_FILTER_HEIGHT } from '../sections/kit/DetailTabText';
import { repeat, Row } from './parts';

interface RowProps {
  rowLength: number;
  coverHeight: number;
  coverWidth: number;
  /**
   * Adds a block for the rank above the text lines and selects the taller text area. It is off by
   * default for a single row but on for the grid.
   */
  isRankingVisible?: boolean;
}

/**
 * The text area has a fixed height that doesn't depend on the blocks inside it, so changing a
 * block leaves the row's height as it is.
 */
export const SelectionMultilineRowSkeleton = ({ coverHeight, coverWidth, isRankingVisible = false, rowLength }: RowProps) => (
  <Row style={{ marginBottom: COMMON_SECTION_SEPARATOR }}>
    {repeat(rowLength, index => (
      <View key={index} style={{ marginRight: COMMON_SECTION_ITEM_SEPARATOR }}>
        <Block width={coverWidth} height={coverHeight} />
        <View
          style={{ height: isRankingVisible ? COMMON_SECTION_ITEM_TEXTAREA_WITH_RANKING : COMMON_SECTION_ITEM_TEXTAREA, paddingTop: 2 }}
        >
          {isRankingVisible && <Block width={30} height={18} radius={2} style={{ marginTop: 4 }} />}
          <Block width={100} height={18} below={4} radius={2} style={{ marginTop: 4 }} />
          <Block width={60} height={16} below={5} radius={2} />
          <Block width={40} height={14} radius={2} />
        </View>
      </View>
    ))}
  </Row>
);

/** Fills the window with skeleton rows. */
export function SelectionMultilineWithRankingSkeleton({ isRankingVisible = true }: { isRankingVisible?: boolean }) {
  const window = useWindowInfo();
  const { top } = useSafeAreaInsets();
  // Cover size and number of covers per row come from one hook, so they must be used together.
  const { height, rowBookCount, width } = useVerticalBookCoverSize();
  // Height left for the grid after the top inset and the three bars.
  const space = window.height - (top + TAB_BAR_HEIGHT + GENRE_HOME_SUBTAB_HEIGHT + GENRE_HOME_GENRE_HEIGHT);
  // Rounded up so that a partly visible last row is drawn too: a space of 600 with 250 per row
  // gives 3. The result is negative when the bars are taller than the window, hence the lower
  // limit of 0 below.
  const rows = Math.ceil(space / (height + COMMON_SECTION_ITEM_TEXTAREA + COMMON_SECTION_ITEM_SEPARATOR));
  return (
    <View style={{ marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING }}>
      {repeat(Math.max(0, rows), row => (
        <SelectionMultilineRowSkeleton
          key={row}
          coverHeight={height}
          coverWidth={width}
          isRankingVisible={isRankingVisible}
          rowLength={rowBookCount}
        />
      ))}
    </View>
  );
}

/**
 * The grid shows rankings by default, so they have to be switched off explicitly.
 */
export const SelectionMultilineSkeleton = () => <SelectionMultilineWithRankingSkeleton isRankingVisible={false} />;

/**
 * Thin rule drawn above and below the row of tabs.
 */
const Line = () => <ThemedView themeColor={VizeDezoz.grey100} style={{ height: 1 }} />;

/** Skeleton of the tabs, order and filter above a book grid. */
export const VerticalScrollWithOptionedTabSkeleton = () => (
  <View>
    <View style={{ height: SUB_TAB_FILTER_HEIGHT, justifyContent: 'space-between', marginBottom: 10, overflow: 'hidden' }}>
      <Line />
      <Row style={{ paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING }}>
        {repeat(11, index => (
          <Block key={index} width={50} height={20} style={{ marginRight: COMMON_SECTION_SEPARATOR }} />
        ))}
      </Row>
      <Line />
    </View>
    <Row
      style={{
        alignItems: 'center',
        height: TOOLBAR_HEIGHT,
        justifyContent: 'space-between',
        paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
      }}
    >
      <Block width={76} height={20} />
      <Block width={40} height={20} />
    </Row>
    <SelectionMultilineWithRankingSkeleton />
  </View>
);
