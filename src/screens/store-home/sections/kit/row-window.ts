/** The rows of a long grid that show books, both ends included. The others are skeletons or blank. */
export interface RowWindow {
  first: number;
  last: number;
}

/** Rows rendered above and below the visible area. */
const MARGIN = 2;

/** Returns the rows to render, or `known` itself if they are unchanged, which avoids a state update. */
export function getRowWindow(offset: number, rowHeight: number, viewportHeight: number, known?: RowWindow): RowWindow {
  const top = Math.floor(Math.max(offset, 0) / rowHeight);
  const first = Math.max(0, top - MARGIN);
  const last = top + Math.ceil(viewportHeight / rowHeight) + MARGIN;
  return known?.first === first && known.last === last ? known : { first, last };
}
