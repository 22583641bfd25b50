import { createElement, memo } from 'react';
import { getSectionSkeleton } from './section-skeletons';

/** Skeleton of a section's content, shown below the real title. */
export const SectionItemSkeleton = memo(function SectionItemSkeleton({ layout }: { layout: string }) {
  return createElement(getSectionSkeleton(layout), { isVisibleHeader: false });
});
