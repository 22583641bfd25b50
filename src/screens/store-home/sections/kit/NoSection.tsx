import { useLayoutEffect } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ReportSectionHeight } from '../section-props';

interface Props {
  section: GenreHomeSection;
  onLayout: ReportSectionHeight;
}

/** A section of which there is nothing to draw: the page hears that it takes no place. */
export function NoSection({ onLayout, section }: Props) {
  const tell = useStableCallback(() => onLayout(section, 0));
  useLayoutEffect(() => tell(), [tell]);
  return null;
}
