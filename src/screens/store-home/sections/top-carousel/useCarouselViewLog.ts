import { useEffect, useRef } from 'react';

interface Shown {
  currentPage: number;
  isViewable: boolean;
  itemCount: number;
}

/** Tells of each slide that comes to rest before the user's eyes, and never twice in a row of the same. */
export function useCarouselViewLog({ currentPage, isViewable, itemCount }: Shown, log: (page: number) => void) {
  const lastPage = useRef<number>(undefined);
  useEffect(() => {
    if (!isViewable || itemCount === 0 || lastPage.current === currentPage) return;
    lastPage.current = currentPage;
    log(currentPage);
  }, [currentPage, isViewable, itemCount, log]);
}
