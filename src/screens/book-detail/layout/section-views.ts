import type { SectionEventEnum } from '#/analytics/names';

export type MeasuredSections = Partial<Record<SectionEventEnum, { height: number; title: string }>>;

/** Returns the measured sections that are at least partly in the window, or touch its edge. */
export function getSectionsInView(
  sections: readonly SectionEventEnum[],
  measured: MeasuredSections,
  startOffset: number,
  shown: { top: number; bottom: number },
): SectionEventEnum[] {
  let bottom = startOffset;
  return sections.filter(type => {
    const top = bottom;
    bottom += measured[type]?.height ?? 0;
    return measured[type] && bottom >= shown.top && top <= shown.bottom;
  });
}
