import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlainSection } from '#/models/store-home/sections';
import { getSectionSkeleton } from '../../skeleton/section-skeletons';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import type { ReportSectionHeight } from '../section-props';

interface Props {
  section: PlainSection;
  onLayout: ReportSectionHeight;
}

/** Keeps a section's place until its books are there, so that what lies below doesn't move. Its height remains an estimate. */
export function LateBooksSkeleton({ onLayout, section }: Props) {
  const { containerStyle } = useSectionWrapper(section, onLayout);
  return <View style={[styles.place, containerStyle]}>{createElement(getSectionSkeleton(section.layout))}</View>;
}

const styles = StyleSheet.create({
  // The skeleton of a whole grid is as high as the window.
  place: { overflow: 'hidden' },
});
