import { useLayoutEffect } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ReportSectionHeight } from '../section-props';

interface Props {
  section: GenreHomeSection;
  onLayout: ReportSectionHeight;
}

/** Reports a height of 0 for a section with nothing to render. */
export function NoSection({ onLayout, section }: Props) {
  const tell = useStableCallback(() => onLayout(section, 0));
  useLayoutEffect(() => tell(), [tell]);
  return null;
}
