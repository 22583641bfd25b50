/*
 * Switches a page between its skeleton and its real content. While `sections` is missing, only the
 * skeleton layouts and the tab flag are used. Once there are sections, they are framed by two
 * spacers, and the remaining props pass unchanged through `PageSections` to each section.
 */
import { memo } from 'react';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { SectionLayout } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { getHeaderDepth } from '../header-depth';
import type { ReportSectionHeight, ScrollEventContext, SectionProps, SectionViewport, TopCarouselHandle } from '../sections/section-props';
import { GenreHomeSkeleton } from '../skeleton/GenreHomeSkeleton';
import { PageSections } from './PageSections';

const END_SPACE = 9.5;

interface Props {
  isFocusedSubTab: boolean;
  isTabComponentVisible: boolean;
  scrollEventContext: ScrollEventContext;
  sectionProps: SectionProps;
  /** `undefined` while the page is loading or inactive. */
  sections?: readonly GenreHomeSection[];
  skeletonSectionLayouts: readonly { layout: string }[];
  updateTopCarouselRef(sectionId: number, handle: TopCarouselHandle): void;
  viewId: number;
  viewport: SectionViewport;
  onSectionsLayout: ReportSectionHeight;
}

/** A page's sections, or their skeleton. */
export const GenreHomeSubTabView = memo(function GenreHomeSubTabView({
  isTabComponentVisible,
  onSectionsLayout,
  sections,
  skeletonSectionLayouts,
  ...shared
}: Props) {
  const { top } = useSafeAreaInsets();
  // Only a missing list shows the skeleton. An empty array is truthy, so a loaded page without
  // sections renders just its spacers.
  if (!sections) return <GenreHomeSkeleton isTabComponentVisible={isTabComponentVisible} skeletonSectionLayouts={skeletonSectionLayouts} />;
  // The upper spacer keeps the first section clear of the header. A cover gets none because it
  // extends behind the header.
  return (
    <>
      {sections[0]?.layout !== SectionLayout.TopCarouselCover && <EmptyBlock height={top + getHeaderDepth(isTabComponentVisible)} />}
      <PageSections {...shared} isTabComponentVisible={isTabComponentVisible} sections={sections} onLayout={onSectionsLayout} />
      <EmptyBlock height={END_SPACE} />
    </>
  );
});
