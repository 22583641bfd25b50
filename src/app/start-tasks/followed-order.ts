/*
 * Returns a start task that copies the saved order filter from storage into the slice, and leaves
 * the slice as it is if none is saved.
 */
import type { UserInterestBookOrderFilter } from '#/api/graphql/enums';
import { Storage } from '#/store/Storage';
import { useSlice } from '#/store/useQuerySelector';

export function useInitializeInterestContents() {
  const { write: setInterestContents } = useSlice('InterestContents');
  return async () => {
    const orderFilter = await Storage.getItem<UserInterestBookOrderFilter>('INTEREST_CONTENTS_ORDER_FILTER');
    if (orderFilter) setInterestContents({ orderFilter });
  };
}
