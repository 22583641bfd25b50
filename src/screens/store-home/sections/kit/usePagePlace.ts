import { useEffect } from 'react';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { PageOffsets } from '../../scrolling/useGenreHomeScrollOffsets';

/** Calls `follow` when the section's page sends its scroll offsets. `index` is the section's position on the page. */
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
