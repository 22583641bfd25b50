/*
 * Remembers each carousel's handle and playing state by section id, and sends commands through
 * that handle. `register` sends one on every call, while `follow` does so only when visibility
 * differs from the remembered state.
 */
import { useState } from 'react';
import type { ViewableSection } from '../scrolling/viewable-sections';
import type { TopCarouselHandle } from '../sections/section-props';

export function carouselControl() {
  const carousels = new Map<number, { handle: TopCarouselHandle; isPlaying: boolean }>();
  const play = (sectionId: number, handle: TopCarouselHandle, isPlaying: boolean) => {
    carousels.set(sectionId, { handle, isPlaying });
    handle.handleViewable(isPlaying);
    handle.handleAutoplay(isPlaying ? 'start' : 'stop');
  };
  return {
    /** Plays the focused page's carousels while they are visible. */
    follow(list: readonly ViewableSection[]): void {
      for (const { isViewable, section } of list) {
        // Sections without a registered carousel are skipped, and a carousel whose section isn't
        // in the list keeps its state.
        const carousel = carousels.get(section.id);
        if (carousel && carousel.isPlaying !== isViewable) play(section.id, carousel.handle, isViewable);
      }
    },
    register(sectionId: number, handle: TopCarouselHandle, list: readonly ViewableSection[], isFocused: boolean): void {
      // A section missing from the list counts as not visible.
      play(sectionId, handle, isFocused && list.some(({ isViewable, section }) => isViewable && section.id === sectionId));
    },
  };
}

/** Starts and stops the carousels of a page. */
export function useTopCarouselControl() {
  const [control] = useState(carouselControl);
  return control;
}
