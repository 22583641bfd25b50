import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { AdultOption } from '#/api/graphql/enums';
import { instantSearch, type InstantBook } from '#/api/search';
import { useDebounceValue } from '#/hooks/useDebounceValue';
import { QueryKey } from '#/store/QueryKey';

/** Pause in typing after which a request is sent. */
const TYPING_PAUSE_MS = 300;

interface Search {
  keyword: string;
  adultExclude?: 'y' | 'n';
  adultOption: AdultOption;
  size: number;
}

/** Returns works for the typed keyword, or `undefined` without a response. The previous works stay until the next response. */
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
