import { useLayoutEffect } from 'react';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ReportSectionHeight } from '../section-props';

interface Props {
  section: GenreHomeSection;
  onLayout: ReportSectionHeight;
}

/** A section of which there is nothing to draw: the page hears that it takes no place. */
export function NoSection({ onLayout, section }: Props) {
  const tell = useEffectEvent(() => onLayout(section, 0));
  useLayoutEffect(() => tell(), []);
  return null;
}
