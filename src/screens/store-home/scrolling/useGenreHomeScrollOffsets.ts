import { useCallback, useRef } from 'react';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { ViewableSection } from './viewable-sections';

/** A page's scroll offset, its sections' tops, and the index of each section by section id. */
export type PageOffsets = { scrollOffset: number; viewableOffsets: readonly number[] } & Record<number, number>;

/** Sends a page's scroll offset to its sections. */
export function useGenreHomeScrollOffsets({ viewId }: { viewId: number }) {
  const known = useRef<Record<number, PageOffsets>>({});
  return useCallback(
    (scrollOffset: number, viewableOffsets: readonly number[], sections: readonly ViewableSection[]) => {
      const places = Object.fromEntries(sections.map(({ section }, index) => [section.id, index]));
      known.current = { ...known.current, [viewId]: { ...known.current[viewId], ...places, scrollOffset, viewableOffsets } };
      ScreenBridge.emitGenreHomeScrollOffsets(viewId, known.current);
    },
    [viewId],
  );
}
