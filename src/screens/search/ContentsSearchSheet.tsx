import { useRouteParams } from '#/context/route';
import { ChoiceSheetScreen } from '#/ui/action-sheet/ChoiceSheetScreen';
import { OrderItem } from '#/ui/action-sheet/rows';
import { useFrequentlySearchedBooksSection } from './landing/useFrequentlySearchedBooksSection';

/** Sheet with the categories of the most searched books. */
export function ContentsSearchSheet() {
  const { items, selectedItem } = useRouteParams('ContentsSearchSheet');
  const { onPressCategoryItem } = useFrequentlySearchedBooksSection();
  return (
    <ChoiceSheetScreen itemCount={items.length}>
      {close =>
        items.map(item => (
          <OrderItem
            key={item.id}
            text={item.title}
            isSelected={item.id === selectedItem.id}
            onPress={() => {
              close();
              onPressCategoryItem(item);
            }}
          />
        ))
      }
    </ChoiceSheetScreen>
  );
}
