import { useCallback, useRef } from 'react';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { ViewableSection } from './viewable-sections';

/** Where a page stands: its scroll offset, its sections' tops, and each section's place in them by its id. */
export type PageOffsets = { scrollOffset: number; viewableOffsets: readonly number[] } & Record<number, number>;

/** Tells a page's sections where it stands. */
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
