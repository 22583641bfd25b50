import { ContentsLayoutStyle } from '#/api/book-styles';
import type { MagicBook } from '#/models/book/magic-book';

/** How many episodes or volumes there are in all. */
export function getTotalCountUnitText({ layout, serial, set }: Pick<MagicBook, 'layout' | 'serial' | 'set'>, loadedCount: number): string {
  const unit = serial?.unit || (layout === ContentsLayoutStyle.WebtoonWebnovel ? '화' : '권');
  const total = layout === ContentsLayoutStyle.EBook && set ? set.total : serial?.total || loadedCount;
  return `총 ${total}${unit}`;
}
