import { useEffect } from 'react';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { PageOffsets } from '../../scrolling/useGenreHomeScrollOffsets';

/** Tells a section where its page stands, each time the page tells: `index` is the section's place on it. */
export function usePagePlace(sectionId: number, follow: (page: PageOffsets, index: number) => void): void {
  const tell = useStableCallback(follow);
  useEffect(() => {
    const subscription = ScreenBridge.registerGenreHomeScrollOffsetsRequestEventListener(({ subTabOffsets, viewId }) => {
      const page = viewId ? (subTabOffsets as Record<string, PageOffsets>)[viewId] : undefined;
      const index = page?.[sectionId];
      if (page && index !== undefined) tell(page, index);
    });
    return () => subscription.remove();
  }, [sectionId, tell]);
}
