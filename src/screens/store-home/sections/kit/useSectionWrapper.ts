import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { SectionLayout } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ReportSectionHeight } from '../section-props';
import { estimateSectionHeight } from './section-height';

/** Sections whose content alone tells their height. */
const MEASURED: readonly string[] = [SectionLayout.Keyword, SectionLayout.Footer, SectionLayout.VerticalScrollWithOptionedTab];

/** Gives a section's container its height from the start, and tells the page of it: where sections stand depends on it. */
export function useSectionWrapper(section: GenreHomeSection, onLayout: ReportSectionHeight) {
  const window = useWindowInfo();
  const estimated = estimateSectionHeight(section, window);
  const [measured, setMeasured] = useState<number>();

  // Turned or resized, the container starts over.
  const shape = `${window.width} ${String(window.screenOrientation)}`;
  const [measuredShape, setMeasuredShape] = useState(shape);
  if (measuredShape !== shape) {
    setMeasuredShape(shape);
    setMeasured(undefined);
  }

  useEffect(() => {
    if (estimated !== 'auto') onLayout(section, estimated, true);
  }, [estimated, onLayout, section]);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (estimated === 'auto' && !MEASURED.includes(section.layout)) return;
    const height = Math.round(nativeEvent.layout.height);
    onLayout(section, height);
    setMeasured(height);
  };

  return { containerStyle: { height: measured || (estimated === 'auto' ? undefined : estimated) }, onLayout: measure };
}
