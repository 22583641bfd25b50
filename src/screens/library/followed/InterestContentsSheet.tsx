/*
 * Lets the user pick the sort order of the followed titles. A press writes the order into the
 * shared InterestContents slice, which the list's query variables are built from, then stores it
 * on the device and closes the sheet.
 */
import { useState } from 'react';
import { UserInterestBookOrderFilter } from '#/api/graphql/enums';
import { ORDER_FILTER_ITEMS } from '#/models/library/followed-titles/orders';
import { Storage } from '#/store/Storage';
import { useSlice } from '#/store/useQuerySelector';
import { ChoiceSheetScreen } from '#/ui/action-sheet/ChoiceSheetScreen';
import { OrderItem } from '#/ui/action-sheet/rows';

const { RegDate, Title, Update } = UserInterestBookOrderFilter;
const ORDERS = [Update, RegDate, Title];

/** Sort orders of the followed titles. The list reloads while the sheet closes. */
export function InterestContentsSheet() {
  const { read, write } = useSlice('InterestContents');
  // The check mark doesn't move while the sheet closes.
  const [initialOrder] = useState(() => read().orderFilter);

  const choose = async (orderFilter: UserInterestBookOrderFilter, close: () => void) => {
    // The slice comes first so that the list turns to the new order at once, without waiting for
    // the storage. The sheet closes after the stored value is written.
    write({ orderFilter });
    await Storage.setItem('INTEREST_CONTENTS_ORDER_FILTER', orderFilter);
    close();
  };
  return (
    <ChoiceSheetScreen itemCount={ORDERS.length}>
      {close =>
        ORDERS.map(order => (
          <OrderItem
            key={order}
            isSelected={order === initialOrder}
            text={ORDER_FILTER_ITEMS[order]}
            onPress={() => void choose(order, close)}
          />
        ))
      }
    </ChoiceSheetScreen>
  );
}
