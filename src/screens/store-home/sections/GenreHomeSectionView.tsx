import { memo } from 'react';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ReportSectionHeight, ScrollEventContext, SectionProps, SectionViewport, TopCarouselHandle } from './section-props';

interface Props {
  isFocusedSubTab?: boolean;
  isTabComponentVisible?: boolean;
  scrollEventContext: ScrollEventContext;
  section: GenreHomeSection;
  sectionIndex: number;
  sectionProps: SectionProps;
  updateTopCarouselRef(handle: TopCarouselHandle): void;
  viewId: number;
  viewport: SectionViewport;
  onLayout: ReportSectionHeight;
}

export const GenreHomeSectionView = memo(function GenreHomeSectionView(props: Props) {
  void props;
  return null;
});
