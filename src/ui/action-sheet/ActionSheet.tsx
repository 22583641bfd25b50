/*
 * Lays out the contents of an action sheet: an optional title, one row for each item, and the
 * cancel row that `OrderSheet` adds. A press on the selected row counts as a cancel, so
 * `onPressItem` hears of changes only.
 */
import type { ScrollHandler } from '#/ui/bottom-sheet/frame';
import { OrderSheet } from './OrderSheet';
import { OrderItem, Title } from './rows';

export interface ActionSheetProps {
  items: readonly string[];
  /** Visible height of the items, which scroll if they need more. */
  itemsHeight: number;
  selectedItem?: string;
  /**
   * An empty title draws no title row.
   */
  title?: string;
  onPressItem: (item: string, index: number) => void;
  onPressCancel: () => void;
  onScrollEndDragContents?: ScrollHandler;
}

export function ActionSheet({ items, selectedItem, title, onPressItem, ...sheet }: ActionSheetProps) {
  const rows = items.map((item, index) => {
    const isSelected = item === selectedItem;
    const choose = () => (isSelected ? sheet.onPressCancel() : onPressItem(item, index));
    // The text is the key, so two equal items would clash.
    return <OrderItem key={item} text={item} isSelected={isSelected} onPress={choose} />;
  });
  return (
    <>
      {title ? <Title title={title} /> : null}
      <OrderSheet {...sheet} ListComponent={rows} itemCount={items.length} />
    </>
  );
}
