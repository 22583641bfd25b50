/** The rows of a long grid that carry books, both ends included; the others are skeletons of the same height. */
export interface RowWindow {
  first: number;
  last: number;
}

/** Rows kept ready above and below what is seen. */
const MARGIN = 2;

/** The rows to draw when the grid is scrolled by so much. Nothing new where they are the last ones still, so that a state keeps. */
export function getRowWindow(offset: number, rowHeight: number, viewportHeight: number, known?: RowWindow): RowWindow {
  const top = Math.floor(Math.max(offset, 0) / rowHeight);
  const first = Math.max(0, top - MARGIN);
  const last = top + Math.ceil(viewportHeight / rowHeight) + MARGIN;
  return known?.first === first && known.last === last ? known : { first, last };
}
