import { memo } from 'react';
import { View } from 'react-native';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { useSectionWrapper } from './kit/useSectionWrapper';
import type { ReportSectionHeight } from './section-props';

/** The space below a carousel at the top of a page. */
export const BumpSection = memo(function BumpSection({ onLayout, section }: { section: GenreHomeSection; onLayout: ReportSectionHeight }) {
  const wrapper = useSectionWrapper(section, onLayout);
  return <View style={wrapper.containerStyle} onLayout={wrapper.onLayout} />;
});
