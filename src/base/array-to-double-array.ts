/** Cuts the list into rows of `size` items; the last one may be shorter. */
export const arrayToDoubleArray = <Item>(list: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, row) => list.slice(row * size, (row + 1) * size));
