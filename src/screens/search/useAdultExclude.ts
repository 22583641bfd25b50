import { useEffect, useState } from 'react';
import { isOneStore } from '#/bridges/platform';
import { PhoneChoice, Storage } from '#/store/Storage';
import { type AdultExclude, getInitialAdultExclude } from './adult-exclude';

/** Keeps the user's choice across launches. */
export function useAdultExclude(isZelkan: boolean) {
  const [adultExclude, setAdultExclude] = useState(() => getInitialAdultExclude(isZelkan));
  useEffect(() => {
    if (!isOneStore()) void Storage.getItem<boolean>(PhoneChoice.AdultExclude).then(setAdultExclude);
  }, []);

  const choose = (choice: AdultExclude) => {
    void Storage.setItem(PhoneChoice.AdultExclude, choice);
    setAdultExclude(choice);
  };
  return [adultExclude, choose] as const;
}
