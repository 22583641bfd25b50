/*
 * Shows placeholders for a page's sections while the real ones aren't there yet. It takes the
 * expected layouts, keeps those that start within the window and creates the matching skeleton for
 * each.
 */
import { createElement, memo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import {
  FALLBACK_VIEWABLE_SECTION_LAYOUTS,
  GenreHomeSectionLayoutScheme,
  getSectionLayoutsKey,
  SectionLayout,
} from '#/models/store-home/section-layouts';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { getHeaderDepth } from '../header-depth';
import { getSectionSkeleton } from './section-skeletons';

type Layouts = readonly { layout: string }[];

interface Props {
  skeletonSectionLayouts?: Layouts;
  /** Whether the header shows its tab bar. */
  isTabComponentVisible?: boolean;
}

/** Returns as many sections as fit into the window. Those without a fixed height count as 0. */
function fillWindow(layouts: Layouts, windowHeight: number, isCompactLayout: boolean): Layouts {
  let filled = 0;
  // The callback adds up heights as it goes, so it depends on the order of the layouts. In a
  // window of 800, heights of 500, 400 and 300 keep the first two: the third would start at 900.
  return layouts.filter(({ layout }) => {
    const isSeen = filled <= windowHeight;
    // A layout without an entry gives undefined and adds nothing.
    const height = GenreHomeSectionLayoutScheme[getSectionLayoutsKey(layout)]?.[isCompactLayout ? 'Mobile' : 'Tablet'];
    if (typeof height === 'number') filled += height;
    return isSeen;
  });
}

export const GenreHomeSkeleton = memo(function GenreHomeSkeleton({
  isTabComponentVisible = false,
  skeletonSectionLayouts = FALLBACK_VIEWABLE_SECTION_LAYOUTS,
}: Props) {
  const { height, isCompactLayout } = useWindowInfo();
  const { top } = useSafeAreaInsets();
  // A leading TopCarouselCover lies behind the header, so it gets no spacer. An empty list does.
  const isBelowHeader = skeletonSectionLayouts[0]?.layout !== SectionLayout.TopCarouselCover;
  return (
    <View style={{ flex: 1, overflow: 'hidden' }}>
      {isBelowHeader && <EmptyBlock height={top + getHeaderDepth(isTabComponentVisible)} />}
      {fillWindow(skeletonSectionLayouts, height, isCompactLayout).map(({ layout }, index) =>
        createElement(getSectionSkeleton(layout), { key: index }),
      )}
    </View>
  );
});
