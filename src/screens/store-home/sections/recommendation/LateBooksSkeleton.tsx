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

/**
 * Reserves a section's height until its books have loaded, so that the sections below don't move. The height remains an
 * estimate.
 */
export function LateBooksSkeleton({ onLayout, section }: Props) {
  const { containerStyle } = useSectionWrapper(section, onLayout);
  return <View style={[styles.place, containerStyle]}>{createElement(getSectionSkeleton(section.layout))}</View>;
}

const styles = StyleSheet.create({
  // The skeleton of a whole grid is as high as the window, so its end is cut off.
  place: { overflow: 'hidden' },
});
