/*
 * Returns a callback that empties three slices of the store together, and that keeps its identity
 * for as long as the three writers keep theirs.
 */
import { useCallback } from 'react';
import { useSlice } from '#/store/useQuerySelector';

export function useResetContentsHome() {
  const { write: setPurchasedTypes } = useSlice('LastPurchasedTypeMap');
  const { write: setPricePolicies } = useSlice('ContentsPricePolicyMap');
  const { write: setProductItems } = useSlice('ContentsProductItemsMap');
  return useCallback(() => {
    setPurchasedTypes({});
    setPricePolicies({});
    setProductItems({});
  }, [setPurchasedTypes, setPricePolicies, setProductItems]);
}
