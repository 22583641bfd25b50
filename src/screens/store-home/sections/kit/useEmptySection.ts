import { useLayoutEffect } from 'react';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ReportSectionHeight } from '../section-props';

/** Tells the page that a section takes no place while there is nothing of it to draw. */
export function useEmptySection(section: GenreHomeSection, isEmpty: boolean, onLayout: ReportSectionHeight): void {
  const tell = useEffectEvent(() => onLayout(section, 0));
  useLayoutEffect(() => {
    if (isEmpty) tell();
  }, [isEmpty]);
}
