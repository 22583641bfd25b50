/*
 * Asks for a single book without any filter, since only the title and tabs of the answer are used.
 * The previous genre's tabs stay in place while another genre loads, and constants fill in before
 * the first answer.
 */
import { keepPreviousData } from '@tanstack/react-query';
import { AdultOption } from '#/api/graphql/enums';
import { useQuvoOnlyInfoQuery } from '#/api/graphql/store-lists';
import type { GenreTab } from './genre-tabs';

const NO_TABS: GenreTab[] = [];

/** Loads the title and the genre tabs of the list of exclusive titles. */
export function useQuvoOnlyInfo(genre: string) {
  const { data, isLoadingError, refetch } = useQuvoOnlyInfoQuery(
    {
      adultOption: AdultOption.None,
      genre,
      onlyRentAvailable: null,
      order: null,
      pageLimitInput: { limit: 1, page: 1 },
      seriesCompleted: null,
    },
    { placeholderData: keepPreviousData },
  );
  const info = data?.preExclusives;
  return { isLoadingError, refetch, tabs: info?.tabs ?? NO_TABS, title: info?.title ?? 'QUVO ONLY' };
}
