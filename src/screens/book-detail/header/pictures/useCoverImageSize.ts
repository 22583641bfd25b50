import type { CoverSize } from '#/api/resource-book';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';

const USUAL_RATIO = 0.75;
/** Diagonal of a cover, as a share of the column's width. */
const DIAGONAL = 0.7;

/** Covers of any shape get the same diagonal. */
export function calImageSize(columnWidth: number, original?: CoverSize): CoverSize {
  const ratio = original ? original.width / original.height : USUAL_RATIO;
  const height = (DIAGONAL * columnWidth) / Math.sqrt(1 + ratio ** 2);
  return { width: height * ratio, height };
}

export function useCoverImageSize(original?: CoverSize): CoverSize {
  const [width] = useContentsHomeScreenSize();
  return calImageSize(width, original);
}
