import type { MagicBook } from '#/models/book/magic-book';
import type { SelectableProductType, SelectableState } from '#/store/selectable-product-state';
import type { SelectionContext } from '../selection/selection-state';

/** A finger that draws over the rows. They are known by their ids, since pages of rows may come meanwhile. */
export interface Drag extends Pick<SelectionContext, 'changedItemMap' | 'handleChangedItemMap' | 'wasSelectingAll'> {
  startId: string;
  lastId: string;
  value: boolean;
}

/** The finger comes down on an episode, which isn't ticked or unticked yet. */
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
 * The changes that bring a drag to the given row, however far that is: rows between the first one and the finger get the
 * drag's value, those that the finger has left get back their own. None when the list no longer shows the drag's rows.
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
