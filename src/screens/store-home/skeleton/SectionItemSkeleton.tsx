import { createElement, memo } from 'react';
import { getSectionSkeleton } from './section-skeletons';

/** Stands for a section's content, below its real title. */
export const SectionItemSkeleton = memo(function SectionItemSkeleton({ layout }: { layout: string }) {
  return createElement(getSectionSkeleton(layout), { isVisibleHeader: false });
});
