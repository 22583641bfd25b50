import type { SectionEventEnum } from '#/analytics/names';

export type MeasuredSections = Partial<Record<SectionEventEnum, { height: number; title: string }>>;

/** The measured sections of which any part lies in the window; to touch its edge is enough. */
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
