/*
 * Works out how much room a section needs before its content exists, so that the page can place
 * the sections below it. An empty section gets 0, a layout with a listed height gets that one, and
 * stacked layouts are computed from their rows. What remains is "auto", which leaves the height to
 * the rendered content. The row arithmetic has to match what the section components draw, or the
 * page shifts when they mount.
 */
import { getFilling } from '#/models/store-home/section-filling';
import {
  FORCE_MOUNT_SECTIONS,
  GenreHomeSectionLayoutScheme,
  getSectionLayoutsKey,
  SectionLayout,
} from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { getVerticalBookCoverSize } from '#/ui/book/useVerticalBookCoverSize';
import {
  COMMON_SECTION_HORIZONTAL_LIST_HEIGHT,
  COMMON_SECTION_ITEM_SEPARATOR,
  COMMON_SECTION_ITEM_TEXTAREA,
  COMMON_SECTION_NAVBAR_HEIGHT,
  COMMON_SECTION_SEPARATOR,
  COMMON_SECTION_VERTICAL_SPACING,
} from '#/ui/layout/sizes';
import { getOriginalCovers } from './carousel-sizes';

export const EVENT_ITEM_HEIGHT = 90;
/** Maximum number of events stacked in a narrow window. */
export const MOST_VERTICAL_EVENTS = 3;

/** Number of items assumed until they have loaded. Most sections have as many. */
const EXPECTED_ITEMS = 9;

export interface SectionWindow {
  width: number;
  isCompactLayout: boolean;
  isRegularLayout: boolean;
}

/**
 * Height of the title bar and the space below the content, 62 together, which the row heights are
 * added to.
 */
const ENDS = COMMON_SECTION_NAVBAR_HEIGHT + COMMON_SECTION_VERTICAL_SPACING;

/**
 * Rows of equal height. The gaps are counted separately because some layouts have one after the
 * last row and others don't.
 */
interface Rows {
  itemHeight: number;
  count: number;
  gap: number;
  gapCount: number;
  bottom?: number;
}

function getRows(layout: string, itemCount: number, window: SectionWindow): Rows | undefined {
  if (layout === SectionLayout.EventVertical) {
    // A wide window puts the events side by side, so the item count doesn't matter.
    if (!window.isCompactLayout) return { itemHeight: EVENT_ITEM_HEIGHT, count: 1, gap: COMMON_SECTION_SEPARATOR, gapCount: 1 };
    const count = Math.min(itemCount, MOST_VERTICAL_EVENTS);
    return {
      itemHeight: EVENT_ITEM_HEIGHT,
      count,
      gap: COMMON_SECTION_ITEM_SEPARATOR,
      gapCount: count - 1,
      bottom: COMMON_SECTION_SEPARATOR,
    };
  }
  if (layout === SectionLayout.SelectionMultiline) {
    const { height, rowBookCount } = getVerticalBookCoverSize(window.width);
    const count = Math.ceil(itemCount / rowBookCount);
    // Each row has a gap below it, the last one included, so there are as many gaps as rows.
    return { itemHeight: height + COMMON_SECTION_ITEM_TEXTAREA, count, gap: COMMON_SECTION_SEPARATOR, gapCount: count };
  }
  if (layout === SectionLayout.SelectionOriginal) {
    const { coverSize, rowLength } = getOriginalCovers(window.width, window);
    const count = Math.ceil(itemCount / rowLength);
    return { itemHeight: coverSize.height, count, gap: COMMON_SECTION_SEPARATOR, gapCount: count - 1 };
  }
  return undefined;
}

/** Returns a section's height before it renders, or "auto" if only its content determines it. */
export function estimateSectionHeight(section: GenreHomeSection, window: SectionWindow): number | 'auto' {
  const { isLazyMountRequired, layout } = section;
  const filling = getFilling(section);
  // Must precede the layout heights, which would otherwise reserve room for a section with nothing
  // to show.
  if (filling === 'empty') return 0;
  if (isLazyMountRequired && (layout === SectionLayout.AiRecommendation || layout === SectionLayout.PreExclusive)) {
    return ENDS + COMMON_SECTION_HORIZONTAL_LIST_HEIGHT;
  }
  // Only getRows uses the count. A late EventVertical assumes 9 items but still counts 3 events,
  // because getRows caps them.
  const itemCount = filling === 'late' || !('items' in section) ? EXPECTED_ITEMS : section.items.length;
  const known = GenreHomeSectionLayoutScheme[getSectionLayoutsKey(layout)]?.[window.isCompactLayout ? 'Mobile' : 'Tablet'] ?? 'auto';
  // Sections that are mounted from the start can be measured from their content, so they stay
  // "auto" rather than get a computed height.
  if (known !== 'auto' || FORCE_MOUNT_SECTIONS.includes(layout)) return known;
  const rows = getRows(layout, itemCount, window);
  if (!rows) return 'auto';
  const { bottom = 0, count, gap, gapCount, itemHeight } = rows;
  // Rounds the sum of the rows, not each row, so fractions don't add up. Three rows of late books
  // at 390 points give 62 + 739 + 3 * 16 = 849.
  return ENDS + Math.round(itemHeight * count) + gap * gapCount + bottom;
}
