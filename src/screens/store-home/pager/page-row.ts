/** Positions of the page row, counted in pages. These functions run on the UI thread. */

/** A drag moves the row by one page at most, and never beyond the first or last. */
export function dragRow(startPage: number, travelInPages: number, lastPage: number): number {
  'worklet';
  const from = Math.max(startPage - 1, 0);
  const to = Math.min(startPage + 1, lastPage);
  return Math.min(Math.max(startPage - travelInPages, from), to);
}

/** Interpolates between the values of the two visible pages. */
export function blendPages(values: readonly number[], position: number): number {
  'worklet';
  const left = Math.floor(position);
  const from = values[left] ?? 0;
  const to = values[left + 1] ?? from;
  return from + (to - from) * (position - left);
}
