import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { Logger } from '#/base/Logger';

/** Ranked shelves show their books in columns of so many. */
export const ITEM_COUNT_PER_UNIT = 3;
export const GENRE_HOME_RANKING_LIST_LENGTH = 18;

/** The place, from 1, of a book in a row or column of a list. */
export function getBookRanking(unit: number, indexInUnit: number, itemCountPerUnit: number): number {
  if (indexInUnit < itemCountPerUnit) return unit * itemCountPerUnit + indexInUnit + 1;
  Logger.error('indexInUnit는 itemCountPerUnit보다 작아야 합니다.');
  return -1;
}

/** The list in columns, without the books that would begin one beyond `maxCount`. */
export function getHorizontalBookListMap<Item>(items: readonly Item[], maxCount: number, itemCountPerUnit: number): Item[][] {
  const count = Math.floor(maxCount / itemCountPerUnit) * itemCountPerUnit;
  return arrayToDoubleArray(items.slice(0, count), itemCountPerUnit);
}
