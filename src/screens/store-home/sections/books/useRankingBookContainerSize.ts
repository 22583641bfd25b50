/*
 * Sizes a ranking row: 327 wide in a compact window, otherwise half of the window less 48, so 768
 * gives 360.
 */
import { useWindowInfo } from '#/context/WindowInfo';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';

const COMPACT_WIDTH = 327;
const SIDES = 48;

export function useRankingBookContainerSize() {
  const { isCompactLayout, width } = useWindowInfo();
  return {
    height: ThumbnailTypeSize.List.height,
    viewableColumnCount: isCompactLayout ? 1 : 2,
    width: isCompactLayout ? COMPACT_WIDTH : (width - SIDES) / 2,
  };
}
