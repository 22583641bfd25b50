import { useLayoutEffect } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ReportSectionHeight } from '../section-props';
import { estimateSectionHeight } from './section-height';

const EMPTY = { display: 'none' } as const;

/** Gives a section's container its height from the start, and tells the page of it: where sections stand depends on it. One with nothing to show takes no place. */
export function useSectionWrapper(section: GenreHomeSection, onLayout: ReportSectionHeight) {
  const estimated = estimateSectionHeight(section, useWindowInfo());
  const height = estimated === 'auto' ? undefined : estimated;

  const tellEstimate = useStableCallback(() => {
    if (height !== undefined) onLayout(section, height, true);
  });
  // Before the container is laid out with it, which makes it final.
  useLayoutEffect(() => tellEstimate(), [height, tellEstimate]);

  return {
    containerStyle: height === 0 ? EMPTY : { height },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => onLayout(section, Math.round(nativeEvent.layout.height)),
  };
}
