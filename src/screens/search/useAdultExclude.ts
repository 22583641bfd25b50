import { useEffect, useState } from 'react';
import { isOneStore } from '#/bridges/platform';
import { Storage } from '#/store/Storage';
import { type AdultExclude, getInitialAdultExclude } from './adult-exclude';

const CHOICE_KEY = 'CONTENTS_SEARCH_ADULT_EXCLUDE';

/** Keeps the user's choice across launches. */
export function useAdultExclude(isZelkan: boolean) {
  const [adultExclude, setAdultExclude] = useState(() => getInitialAdultExclude(isZelkan));
  useEffect(() => {
    if (!isOneStore()) void Storage.getItem<boolean>(CHOICE_KEY).then(setAdultExclude);
  }, []);

  const choose = (choice: AdultExclude) => {
    void Storage.setItem(CHOICE_KEY, choice);
    setAdultExclude(choice);
  };
  return [adultExclude, choose] as const;
}
