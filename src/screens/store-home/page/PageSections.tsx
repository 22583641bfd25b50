/*
 * Renders a page's sections in their given order, handing each the same shared props plus its own
 * index, and adds space below if the last one is a top carousel.
 */
import { memo } from 'react';
import { SectionLayout } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { GenreHomeSectionView, type SectionViewProps } from '../sections/GenreHomeSectionView';

const TOP_CAROUSELS: readonly string[] = [SectionLayout.TopCarouselBanner, SectionLayout.TopCarouselBook, SectionLayout.TopCarouselCover];

interface Props extends Omit<SectionViewProps, 'section' | 'sectionIndex'> {
  sections: readonly GenreHomeSection[];
}

/**
 * Sections are keyed by id, so ids must be unique within a page. A section that moves keeps its
 * mounted state and just gets a new `sectionIndex`.
 */
export const PageSections = memo(function PageSections({ sections, ...shared }: Props) {
  return (
    <>
      {sections.map((section, index) => (
        <GenreHomeSectionView key={section.id} {...shared} section={section} sectionIndex={index} />
      ))}
      {TOP_CAROUSELS.includes(sections.at(-1)?.layout ?? '') && <EmptyBlock height={COMMON_SECTION_VERTICAL_SPACING} />}
    </>
  );
});
