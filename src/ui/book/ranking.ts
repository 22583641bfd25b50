import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { Logger } from '#/base/Logger';

/** Number of books in a column of a ranked shelf. */
export const ITEM_COUNT_PER_UNIT = 3;
export const GENRE_HOME_RANKING_LIST_LENGTH = 18;

/** Returns a book's place in a list, from 1. `unit` is the index of its row or column. */
export function getBookRanking(unit: number, indexInUnit: number, itemCountPerUnit: number): number {
  if (indexInUnit < itemCountPerUnit) return unit * itemCountPerUnit + indexInUnit + 1;
  Logger.error('indexInUnit는 itemCountPerUnit보다 작아야 합니다.');
  return -1;
}

/** Splits a list into columns, without the column that would exceed `maxCount`. */
export function getHorizontalBookListMap<Item>(items: readonly Item[], maxCount: number, itemCountPerUnit: number): Item[][] {
  const count = Math.floor(maxCount / itemCountPerUnit) * itemCountPerUnit;
  return arrayToDoubleArray(items.slice(0, count), itemCountPerUnit);
}
