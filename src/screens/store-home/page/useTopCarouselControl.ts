import { useState } from 'react';
import { SectionLayout } from '#/models/store-home/section-layouts';
import type { ViewableSection } from '../scrolling/viewable-sections';
import type { TopCarouselHandle } from '../sections/section-props';

const STEERED = [SectionLayout.TopCarouselCover, SectionLayout.TopCarouselBanner] as const;
type Steered = (typeof STEERED)[number];

function apply(handle: TopCarouselHandle | undefined, isViewable: boolean): void {
  handle?.handleViewable(isViewable);
  handle?.handleAutoplay(isViewable ? 'start' : 'stop');
}

const isSeen = (list: readonly ViewableSection[], layout: Steered) =>
  list.find(({ section }) => section.layout === layout)?.isViewable ?? false;

function carouselControl() {
  const handles: Partial<Record<Steered, TopCarouselHandle>> = {};
  const seen: Record<Steered, boolean> = { TopCarouselCover: true, TopCarouselBanner: true };
  return {
    /** Lets carousels play while they are seen. */
    follow(list: readonly ViewableSection[]): void {
      if (!list.some(({ section }) => STEERED.some(layout => layout === section.layout))) return;
      for (const layout of STEERED) {
        const isViewable = isSeen(list, layout);
        if (seen[layout] === isViewable) continue;
        seen[layout] = isViewable;
        apply(handles[layout], isViewable);
      }
    },
    register(handle: TopCarouselHandle, firstLayout: string | undefined, list: readonly ViewableSection[], isFocused: boolean): void {
      const layout = firstLayout === SectionLayout.TopCarouselCover ? firstLayout : SectionLayout.TopCarouselBanner;
      handles[layout] = handle;
      apply(handle, isFocused && isSeen(list, layout));
    },
  };
}

/** Steers the carousel at the top of a page. */
export function useTopCarouselControl() {
  const [control] = useState(carouselControl);
  return control;
}
