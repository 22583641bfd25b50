import { memo, type PropsWithChildren, startTransition, useRef, useState } from 'react';
import { useWindowInfo } from '#/context/WindowInfo';
import { getFilling } from '#/models/store-home/section-filling';
import { FORCE_MOUNT_SECTIONS } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { SectionItemSkeleton } from '../../skeleton/SectionItemSkeleton';
import { followPage } from './mount-window';
import { usePagePlace } from './usePagePlace';

interface Props {
  section: GenreHomeSection;
}

function useIsNear(sectionId: number, isAlwaysNear: boolean): boolean {
  const { height } = useWindowInfo();
  const [isNear, setIsNear] = useState(isAlwaysNear);
  const mounted = useRef({ isShown: false, at: 0 });

  usePagePlace(sectionId, (page, index) => {
    if (isAlwaysNear) return;
    mounted.current = followPage(mounted.current, page, index, height, Date.now());
    const tell = () => setIsNear(mounted.current.isShown);
    // Scrolling can mount many sections at once, so they render in a transition. A page that just opened doesn't scroll.
    if (page.scrollOffset === 0) tell();
    else startTransition(tell);
  });
  return isNear;
}

/** Renders a section's content if it has loaded and is near the visible area, or else its skeleton. */
export const ViewableWrapper = memo(function ViewableWrapper({ children, section }: PropsWithChildren<Props>) {
  const { id, layout } = section;
  const isNear = useIsNear(id, FORCE_MOUNT_SECTIONS.includes(layout));
  return isNear && getFilling(section) === 'full' ? children : <SectionItemSkeleton layout={layout} />;
});
