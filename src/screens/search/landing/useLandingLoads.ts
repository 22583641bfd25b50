import { useEffect, useRef } from 'react';
import { fire } from '#/bridges/host-module';
import { useStableCallback } from '#/hooks/useStableCallback';
import { isVerifiedAdult } from '#/models/account/is-verified-adult';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { useBanner } from './useBanner';
import { useLoadFrequentlySearchedBooks } from './useFrequentlySearchedBooks';

/** Loads the landing page. A press on the tab does so too, but links and the host open the tab without one. */
export function useLandingLoads(isZelkan: boolean) {
  const section = useSlice('ContentsSearchGenreCategory');
  const { banner, isFetched, refetch } = useBanner();
  const loadBooks = useLoadFrequentlySearchedBooks(isZelkan);

  const load = () => Promise.all([loadBooks(), refetch()]);
  const loadFirst = useStableCallback(() => {
    const { genreList, isError } = section.read();
    if (!genreList.length && !isError) fire(load());
  });
  useEffect(() => loadFirst(), [loadFirst]);

  // The ranking differs for verified adults, and the user may sign in or out while it is shown.
  const [isAdult] = useQuerySelector('Account', isVerifiedAdult);
  const isAdultBefore = useRef(isAdult);
  const loadBooksAnew = useStableCallback(() => fire(loadBooks()));
  useEffect(() => {
    if (isAdult === isAdultBefore.current) return;
    isAdultBefore.current = isAdult;
    loadBooksAnew();
  }, [isAdult, loadBooksAnew]);

  return { banner, isBannerAwaited: !isFetched, load };
}
