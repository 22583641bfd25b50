import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { AdultOption } from '#/api/graphql/enums';
import { instantSearch, type InstantBook } from '#/api/search';
import { useDebounceValue } from '#/hooks/useDebounceValue';
import { QueryKey } from '#/store/QueryKey';

/** A pause in typing for so long asks the store. */
const TYPING_PAUSE_MS = 300;

interface Search {
  keyword: string;
  adultExclude?: 'y' | 'n';
  adultOption: AdultOption;
  size: number;
}

/** Works for what is being typed; none without an answer. Until the next ones are there, those of the last pause stay. */
export function useInstantSearch({ keyword, adultExclude, adultOption, size }: Search): readonly InstantBook[] | undefined {
  const settled = useDebounceValue(keyword, TYPING_PAUSE_MS);
  const [asked, setAsked] = useState(settled);
  if (settled && settled !== asked) setAsked(settled);
  const option = adultOption.toLowerCase();
  const { data } = useQuery({
    queryKey: QueryKey.ContentsSearch(asked, option, adultExclude, size),
    queryFn: () => instantSearch({ adultExclude, adultOption: option, keyword: asked, size }),
    enabled: asked !== '',
    placeholderData: keepPreviousData,
  });
  return data?.books ?? undefined;
}
