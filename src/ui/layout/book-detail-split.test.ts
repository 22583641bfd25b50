import { expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { getScreenLayout } from '#/context/screen-layout';
import { getContentsHomeLeftSideWidth, isAvailableContentsHomeSplitLayout } from './book-detail-split';

test('the screen layout and the columns of the book detail page change at fixed widths', () => {
  expect([599.5, 600, 799, 800].map(getScreenLayout)).toEqual(['compact', 'regular', 'regular', 'large']);
  expect([599, 600].map(width => isAvailableContentsHomeSplitLayout(width))).toEqual([false, true]);
  expect([799, 800].map(width => isAvailableContentsHomeSplitLayout(width, 'large'))).toEqual([false, true]);
  expect([700, 1024].map(getContentsHomeLeftSideWidth)).toEqual([320, 414]);

  const error = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  expect(getContentsHomeLeftSideWidth(500)).toBe(500);
  expect(error).toHaveBeenCalledOnce();
});
