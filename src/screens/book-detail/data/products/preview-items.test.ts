/*
 * Checks the preview of a book's page: which rows follow a given last read id, also near the end
 * of the list, for an unknown id and for an empty list.
 */
import { expect, test } from 'vitest';
import type { MagicBook } from '#/models/book/magic-book';
import { getPreviewItems } from './preview-items';

const items = (count: number) => Array.from({ length: count }, (_, index) => ({ bookId: String(index) }) as MagicBook);

// With 40 items, id 39 is found at index 39, the last one, so `slice(-2)` gives 38 and 39.
test.each([
  [40, '7', '7 8 9 10 11'],
  [40, '37', '37 38 39'],
  [40, '39', '38 39'],
  [40, 'elsewhere', '0 1 2 3 4'],
  [40, undefined, '0 1 2 3 4'],
  [1, '0', '0'],
  [0, '7', ''],
])('of %i episodes, with %s read last, the page shows the rows %s', (count, lastReadId, rows) => {
  const preview = getPreviewItems(items(count), lastReadId);
  expect(preview.map(({ bookId }) => bookId).join(' ')).toBe(rows);
});
