import { useWindowInfo } from '#/context/WindowInfo';
import { getContentsHomeLeftSideWidth, isAvailableContentsHomeSplitLayout } from '#/ui/layout/book-detail-split';

/** Whether the header stands beside the sections. */
export const useIsSplitLayout = () => isAvailableContentsHomeSplitLayout(useWindowInfo().width);

/** Width and height of the column that holds the header: the whole window on a phone. */
export function useContentsHomeScreenSize(): readonly [width: number, height: number] {
  const { height, width } = useWindowInfo();
  return isAvailableContentsHomeSplitLayout(width) ? [getContentsHomeLeftSideWidth(width), height / 2] : [width, height];
}

/** Width of the column that holds the page's sections. */
export function useContentWidth(): number {
  const { width } = useWindowInfo();
  return isAvailableContentsHomeSplitLayout(width) ? width - getContentsHomeLeftSideWidth(width) : width;
}
