/*
 * Draws placeholders for sections that list books in rows or in ranking columns. The horizontal
 * variants share BookRow and differ in their text lines, height and extra blocks. Most of them
 * pass isVisibleHeader on to TitledSkeleton, so the same skeleton serves with and without a title.
 */
import { View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { repeat, Row, type SectionSkeletonProps, shareOf, TitledSkeleton } from './parts';

const { width: COVER_WIDTH, height: COVER_HEIGHT } = ThumbnailTypeSize.Horizontal;
/**
 * Shared by the skeletons that use BOOK_LINES, so a change here moves the content below all of
 * them.
 */
const ROW_HEIGHT = 331;

/** Row of covers that extends beyond the window, with text lines below each cover. */
function BookRow({ lines }: { lines: readonly { share: number; height: number; below?: number }[] }) {
  const { width } = useWindowInfo();
  // The number of columns ignores the gaps, which only push the row further out. Covers 100 wide
  // in a window of 390 give 4 columns. Each line's share is also its key, so shares must differ
  // within one list.
  return (
    <Row>
      {repeat(Math.ceil(width / COVER_WIDTH), column => (
        <View key={column} style={{ marginRight: COMMON_SECTION_ITEM_SEPARATOR }}>
          <Block width={COVER_WIDTH} height={COVER_HEIGHT} below={6} />
          {lines.map(({ below, height, share }) => (
            <Block key={share} width={shareOf(COVER_WIDTH, share)} height={height} below={below} />
          ))}
        </View>
      ))}
    </Row>
  );
}

/**
 * Shares are fractions of the cover's width.
 */
const BOOK_LINES = [
  { share: 0.8, height: 18, below: 4 },
  { share: 0.5, height: 16, below: 5 },
  { share: 0.3, height: 14 },
];
const HOOKED_LINES = [
  { share: 0.8, height: 18, below: 2 },
  { share: 0.6, height: 18 },
];

export const HorizontalSelectionSkeleton = ({ isVisibleHeader }: SectionSkeletonProps) => (
  <TitledSkeleton isVisibleHeader={isVisibleHeader} style={{ height: ROW_HEIGHT }}>
    <BookRow lines={BOOK_LINES} />
  </TitledSkeleton>
);

/**
 * The round block stands for a picture above the books. The section keeps the same height as one
 * without it.
 */
export const GroupSectionSkeleton = ({ isVisibleHeader }: SectionSkeletonProps) => (
  <TitledSkeleton isVisibleHeader={isVisibleHeader} style={{ height: ROW_HEIGHT }}>
    <Block width={32} height={32} below={8} radius={16} />
    <BookRow lines={BOOK_LINES} />
  </TitledSkeleton>
);

/** Skeleton of the books below the tabs of a group section. */
export const HorizontalSlotListSkeleton = () => (
  <View style={{ height: ROW_HEIGHT }}>
    <BookRow lines={BOOK_LINES} />
  </View>
);

export const SelectionHookingSentenceSkeleton = ({ isVisibleHeader }: SectionSkeletonProps) => (
  <TitledSkeleton isVisibleHeader={isVisibleHeader} style={{ height: 292 }}>
    <BookRow lines={HOOKED_LINES} />
  </TitledSkeleton>
);

/** Skeleton of one row in a list of books. */
const VerticalVidoDeviSkeleton = () => (
  <Row>
    <Block {...ThumbnailTypeSize.List} below={8} />
    <View style={{ marginLeft: 50, marginTop: 15 }}>
      <Block width={120} height={18} below={4} />
      <Block width={80} height={16} below={5} />
      <Block width={30} height={14} />
    </View>
  </Row>
);

/** Skeleton of a ranking's columns. */
function ReadingBookSkeleton() {
  const { isCompactLayout, width } = useWindowInfo();
  // Three spacings are taken off before the width is split. With a spacing of 16, a compact window
  // of 368 gives one column of 320, and a wide one of 800 gives columns of 376. Three columns are
  // drawn in both cases, so the last ones run past the window's edge.
  const columnWidth = (width - 3 * COMMON_SECTION_HORIZONTAL_SPACING) / (isCompactLayout ? 1 : 2);
  return (
    <Row style={{ marginBottom: 34, marginLeft: COMMON_SECTION_HORIZONTAL_SPACING }}>
      {repeat(3, column => (
        <View key={column} style={{ width: columnWidth }}>
          {repeat(3, line => (
            <VerticalVidoDeviSkeleton key={line} />
          ))}
        </View>
      ))}
    </Row>
  );
}

/**
 * Uses the ReadingBookSkeleton above, not the export of the same name in ReadingBookSkeleton.tsx,
 * which renders null. The columns set their own left margin and therefore stand beside the title's
 * wrapper, not inside it.
 */
export const VerticalSelectionSkeleton = ({ isVisibleHeader }: SectionSkeletonProps) => (
  <View>
    <TitledSkeleton isVisibleHeader={isVisibleHeader} />
    <ReadingBookSkeleton />
  </View>
);
