import type { MagicBook } from '#/models/book/magic-book';
import type { SelectableProductType, SelectableState } from '#/store/selectable-product-state';
import type { SelectionContext } from '../selection/selection-state';

/** Rows are identified by their ids, since more pages may load during the drag. */
export interface Drag extends Pick<SelectionContext, 'changedItemMap' | 'handleChangedItemMap' | 'wasSelectingAll'> {
  startId: string;
  lastId: string;
  value: boolean;
}

/** Must be called before the episode itself is ticked or unticked. */
export function beginDrag({ checkAll, selectedItems }: SelectableState, { bookId }: MagicBook): Drag {
  const changedItemMap: Record<string, boolean> = {};
  return {
    startId: bookId,
    lastId: bookId,
    value: !selectedItems[bookId]?.isSelected,
    wasSelectingAll: checkAll.isAtLeastOnce,
    changedItemMap,
    handleChangedItemMap: (id, isChanged) => {
      changedItemMap[id] = isChanged;
    },
  };
}

/**
 * Returns the changes that move a drag to any row, or none if the drag's rows are no longer listed. Rows between the
 * first one and the finger get the drag's value; rows that the finger has left get back their own.
 */
export function moveDrag(
  drag: Drag,
  selectedType: SelectableProductType,
  productItems: readonly MagicBook[],
  row: number,
): SelectionContext[] {
  const start = productItems.findIndex(({ bookId }) => bookId === drag.startId);
  const from = productItems.findIndex(({ bookId }) => bookId === drag.lastId);
  if (start < 0 || from < 0) return [];
  const to = Math.min(Math.max(row, 0), productItems.length - 1);
  drag.lastId = productItems[to]!.bookId;

  const before = { first: Math.min(start, from), last: Math.max(start, from) };
  const after = { first: Math.min(start, to), last: Math.max(start, to) };
  return [
    { firstIndex: before.first, lastIndex: after.first - 1, isCancel: true },
    { firstIndex: after.last + 1, lastIndex: before.last, isCancel: true },
    { firstIndex: after.first, lastIndex: before.first - 1, isCancel: false },
    { firstIndex: before.last + 1, lastIndex: after.last, isCancel: false },
  ]
    .filter(({ firstIndex, lastIndex }) => firstIndex <= lastIndex)
    .map(range => ({
      ...range,
      selectedType,
      productItems,
      nextValueToChangeByDragging: range.isCancel ? !drag.value : drag.value,
      wasSelectingAll: drag.wasSelectingAll,
      changedItemMap: drag.changedItemMap,
      handleChangedItemMap: drag.handleChangedItemMap,
    }));
}
