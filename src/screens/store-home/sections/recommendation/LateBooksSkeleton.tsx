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

/** Reserves an estimated height until a section's books have loaded, so that the sections below don't move. */
export function LateBooksSkeleton({ onLayout, section }: Props) {
  const { containerStyle } = useSectionWrapper(section, onLayout);
  return <View style={[styles.place, containerStyle]}>{createElement(getSectionSkeleton(section.layout))}</View>;
}

const styles = StyleSheet.create({
  // Cuts off the skeleton of a grid, which is as high as the window.
  place: { overflow: 'hidden' },
});
