import type { LibrarySelection } from '#/models/library/library-tabs';

export const NOTHING_SELECTED: LibrarySelection = { isAll: false, selectedCount: 0, selectedItems: {} };
const ALL_SELECTED: LibrarySelection = { ...NOTHING_SELECTED, isAll: true };

/** If everything is selected, the marked items are the exceptions. */
export const isSelected = ({ isAll, selectedItems }: LibrarySelection, id: string) => isAll !== Boolean(selectedItems[id]);

export const countSelected = ({ isAll, selectedCount }: LibrarySelection, itemCount: number) =>
  isAll ? itemCount - selectedCount : selectedCount;

export function toggleAll({ isAll, selectedCount }: LibrarySelection, itemCount: number): LibrarySelection {
  const isEachTicked = isAll ? selectedCount === 0 : selectedCount > 0 && selectedCount === itemCount;
  return isEachTicked ? NOTHING_SELECTED : ALL_SELECTED;
}

/** Ticking every item never becomes "select all": the store may hold more items than were counted. */
export function toggleItem({ isAll, selectedCount, selectedItems }: LibrarySelection, id: string, itemCount: number): LibrarySelection {
  const isMarked = !selectedItems[id];
  const count = selectedCount + (isMarked ? 1 : -1);
  if (isAll && count === itemCount) return NOTHING_SELECTED;
  return { isAll, selectedCount: count, selectedItems: { ...selectedItems, [id]: isMarked } };
}
