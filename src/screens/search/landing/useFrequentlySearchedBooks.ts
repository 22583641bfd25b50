/*
 * Fetches the ranking for the user's present adult status and writes it to the
 * `ContentsSearchGenreCategory` slice. The hook returns a function that does the loading, so the
 * caller decides when it runs. Each run reads the stored choice, requests the ranking and builds
 * the section from both. A failure is reported and put in the slice as an error state, not thrown
 * to the caller.
 */
import { useQueryClient } from '@tanstack/react-query';
import { Sentry } from '#/analytics/Sentry';
import { getFrequentlySearchedBooks } from '#/api/search';
import { getQuvoPlatform } from '#/bridges/platform';
import { useLoadNavigation } from '#/context/store-home/useLoadNavigation';
import { isVerifiedAdult } from '#/models/account/is-verified-adult';
import { useFollowedGenreHomeNavigation } from '#/models/store-home/last-position';
import { QueryKey } from '#/store/QueryKey';
import { initialContentsSearchGenreCategoryState } from '#/store/slices';
import { Storage } from '#/store/Storage';
import { useSlice } from '#/store/useQuerySelector';
import { buildGenreCategory, buildSection, type GenreCategoryChoice, getDefaultChoice } from './genre-category';

/**
 * `useFrequentlySearchedBooksSection` writes under this key and the loader reads it, so both must
 * agree on the shape of the value.
 */
export const CHOICE_KEY = 'CONTENTS_SEARCH_GENRE_CATEGORY_MAP_V2';

/** Loads the ranking of the books most searched now into its slice. */
export function useLoadFrequentlySearchedBooks(isZelkan: boolean) {
  const { write: setSection } = useSlice('ContentsSearchGenreCategory');
  const account = useSlice('Account');
  const client = useQueryClient();
  const { data: navigation } = useLoadNavigation();
  const { lastGenreHomeNavigation } = useFollowedGenreHomeNavigation();

  return async (): Promise<void> => {
    // The status is fixed when the run starts and compared again once it ends. If the user becomes
    // a verified adult in between, the outcome of the earlier run is dropped, be it a ranking or
    // an error.
    const isAdult = isVerifiedAdult(account.read());
    const isStillAsked = () => isAdult === isVerifiedAdult(account.read());
    const load = async () => {
      const stored = await Storage.getItem<GenreCategoryChoice>(CHOICE_KEY);
      const params = { isVerifiedAdult: isAdult, platform: getQuvoPlatform(isZelkan) };
      // Simultaneous calls share one request. The response is kept in the slice, not in the cache.
      const answer = await client.fetchQuery({
        queryKey: QueryKey.FrequentlySearchedBooks(params),
        queryFn: () => getFrequentlySearchedBooks(params),
        gcTime: 0,
      });
      // An answer without data leaves the slice as it was.
      if (!answer?.data || !isStillAsked()) return;
      const lists = buildGenreCategory(answer.data);
      // A stored choice replaces the store home's position as a whole; the two are not merged.
      setSection(buildSection(lists, stored ?? getDefaultChoice(lists, navigation, lastGenreHomeNavigation)));
    };
    await load().catch(error => {
      Sentry.error(new Error('지많찾 섹션 오류'), { error });
      // Starting from the initial state also drops any ranking shown before. `useLandingLoads`
      // reads `isError` and doesn't load again by itself when it mounts after a failure.
      if (isStillAsked()) setSection({ ...initialContentsSearchGenreCategoryState, isError: true });
    });
  };
}
