/*
 * Stacks the given rows, a gap and the cancel row, and makes the rows scroll only if they are
 * higher than the space for them. The cancel row stays outside the scroll view, so it can be
 * reached at any scroll position.
 */
import type { ReactNode } from 'react';
import type { ScrollHandler } from '#/ui/bottom-sheet/frame';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { ORDER_ITEM_HEIGHT, SEPARATOR_HEIGHT } from './action-sheet-size';
import { OrderCancel } from './rows';

interface Props {
  ListComponent: ReactNode;
  /**
   * Only tells whether the rows overflow, so it has to match `ListComponent`.
   */
  itemCount: number;
  /** Visible height of the items, which scroll if they need more. */
  itemsHeight: number;
  onPressCancel: () => void;
  onScrollEndDragContents?: ScrollHandler;
}

/** Choices above a cancel row. */
export function OrderSheet({ ListComponent, itemCount, itemsHeight, onPressCancel, onScrollEndDragContents }: Props) {
  const rows = (
    <>
      {ListComponent}
      <EmptyBlock height={SEPARATOR_HEIGHT} />
    </>
  );
  // Twenty items need 1120. With an `itemsHeight` of 578 they scroll in a view of 588, which
  // includes the gap.
  return (
    <>
      {itemsHeight < itemCount * ORDER_ITEM_HEIGHT ? (
        <ScrollView style={{ height: itemsHeight + SEPARATOR_HEIGHT }} onScrollEndDrag={onScrollEndDragContents}>
          {rows}
        </ScrollView>
      ) : (
        rows
      )}
      <OrderCancel onPress={onPressCancel} />
    </>
  );
}
