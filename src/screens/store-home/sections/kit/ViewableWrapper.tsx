import { memo, type PropsWithChildren, startTransition, useRef, useState } from 'react';
import { useWindowInfo } from '#/context/WindowInfo';
import { FORCE_MOUNT_SECTIONS } from '#/models/store-home/section-layouts';
import { SectionItemSkeleton } from '../../skeleton/SectionItemSkeleton';
import { followPage } from './mount-window';
import { usePagePlace } from './usePagePlace';

interface Props {
  sectionId: number;
  layout: string;
}

function useIsNear(sectionId: number, isAlwaysNear: boolean): boolean {
  const { height } = useWindowInfo();
  const [isNear, setIsNear] = useState(isAlwaysNear);
  const mounted = useRef({ isShown: false, at: 0 });

  usePagePlace(sectionId, (page, index) => {
    if (isAlwaysNear) return;
    mounted.current = followPage(mounted.current, page, index, height, Date.now());
    // Many sections may come near at once: they are drawn in the pauses of the movement.
    startTransition(() => setIsNear(mounted.current.isShown));
  });
  return isNear;
}

/** Draws a section's content once the section comes near what the user sees, and its skeleton until then. */
export const ViewableWrapper = memo(function ViewableWrapper({ children, layout, sectionId }: PropsWithChildren<Props>) {
  const isNear = useIsNear(
    sectionId,
    FORCE_MOUNT_SECTIONS.some(forced => forced === layout),
  );
  return isNear ? children : <SectionItemSkeleton layout={layout} />;
});
