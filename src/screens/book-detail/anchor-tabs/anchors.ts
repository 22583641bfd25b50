import { COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';

/** A tab, and the offset at which its part of the page begins under the fixed bars. */
export interface Anchor {
  title: string;
  anchorOffset: number;
}

/** A part of the page; one without a title has no tab. */
export interface AnchoredPart {
  title?: string;
  height: number;
}

export function getAnchors(start: number, parts: readonly AnchoredPart[]): Anchor[] {
  let anchorOffset = start;
  return parts.flatMap(({ height, title }) => {
    const tab = { anchorOffset, title: title ?? '' };
    anchorOffset += height;
    return title ? [tab] : [];
  });
}

/** Leaves some of the separating space visible above every part but the first. */
export const getScrollTarget = ({ anchorOffset }: Anchor, index: number) =>
  index === 0 ? anchorOffset : anchorOffset - COMMON_SECTION_SEPARATOR;

export function findAnchor(tabs: readonly Anchor[], offset: number): Anchor | undefined {
  const isReached = ({ anchorOffset }: Anchor) => {
    const threshold = anchorOffset - COMMON_SECTION_SEPARATOR - 1;
    return threshold > 0 && threshold < offset;
  };
  return tabs.findLast(isReached) ?? tabs[0];
}
