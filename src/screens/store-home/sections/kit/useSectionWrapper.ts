import { useLayoutEffect } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ReportSectionHeight } from '../section-props';
import { estimateSectionHeight } from './section-height';

const EMPTY = { display: 'none' } as const;

/**
 * Sets a section's height from the start and reports it to the page, which computes the sections' positions from it. An
 * empty section takes up no space.
 */
export function useSectionWrapper(section: GenreHomeSection, onLayout: ReportSectionHeight) {
  const estimated = estimateSectionHeight(section, useWindowInfo());
  const height = estimated === 'auto' ? undefined : estimated;

  const tellEstimate = useStableCallback(() => {
    if (height !== undefined) onLayout(section, height, true);
  });
  // The container's layout event reports the final height, so the estimate must come first.
  useLayoutEffect(() => tellEstimate(), [height, tellEstimate]);

  return {
    containerStyle: height === 0 ? EMPTY : { height },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => onLayout(section, Math.round(nativeEvent.layout.height)),
  };
}
