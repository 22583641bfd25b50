import type { ScrollHandler } from '#/ui/bottom-sheet/frame';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { ORDER_ITEM_HEIGHT, SEPARATOR_HEIGHT } from './action-sheet-size';
import { Item, OrderCancel, Title } from './rows';

export interface ActionSheetProps {
  items: readonly string[];
  /** Less than the items need where the window is too low for them. */
  itemsHeight: number;
  selectedItem?: string;
  title?: string;
  onPressItem: (item: string, index: number) => void;
  onPressCancel: () => void;
  onScrollEndDragContents?: ScrollHandler;
}

/** A list of choices. */
export function ActionSheet({
  items,
  itemsHeight,
  selectedItem,
  title,
  onPressItem,
  onPressCancel,
  onScrollEndDragContents,
}: ActionSheetProps) {
  const rows = (
    <>
      {items.map((item, index) => (
        <Item key={item} selectedItem={selectedItem} item={item} index={index} onPress={onPressItem} onClose={onPressCancel} />
      ))}
      <EmptyBlock height={SEPARATOR_HEIGHT} />
    </>
  );
  return (
    <>
      {title ? <Title title={title} /> : null}
      {itemsHeight < items.length * ORDER_ITEM_HEIGHT ? (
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
