import { useCallback } from 'react';
import { useQuerySelector } from '#/store/useQuerySelector';

export function useResetContentsHome() {
  const [, setPurchasedTypes] = useQuerySelector('LastPurchasedTypeMap');
  const [, setPricePolicies] = useQuerySelector('ContentsPricePolicyMap');
  const [, setProductItems] = useQuerySelector('ContentsProductItemsMap');
  return useCallback(() => {
    setPurchasedTypes({});
    setPricePolicies({});
    setProductItems({});
  }, [setPurchasedTypes, setPricePolicies, setProductItems]);
}
