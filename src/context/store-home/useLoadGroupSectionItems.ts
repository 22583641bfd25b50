import { keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import { getGroupSectionItems, type GroupItemsAnswer, type SectionGroup } from '#/api/store-home-views';
import { QueryKey } from '#/store/QueryKey';
import { useApp } from '../AppContext';

const FRESH_MS = 5000;

interface Options {
  group: SectionGroup;
  /** Whether there is more than the first page. */
  isPagination?: boolean;
  enabled?: boolean;
  /** Whether a group's books stay visible until the next group has loaded. */
  keepPreviousData?: boolean;
}

async function loadPage(url: string): Promise<GroupItemsAnswer> {
  // A group without an address has books only in the full edition.
  if (!url) return { data: { items: [] }, success: true };
  const answer = await getGroupSectionItems(url);
  if (!answer?.data) throw new Error(answer?.message ?? 'The response contains no books of the group.');
  return answer;
}

export function useLoadGroupSectionItems({ enabled, group, isPagination = false, keepPreviousData: isKept = true }: Options) {
  const { isZelkan } = useApp();
  const { fetchUrl, groupUnit } = group;
  const url = isZelkan ? fetchUrl.adultInclude : fetchUrl.adultExclude;
  return useInfiniteQuery({
    enabled,
    getNextPageParam: (last: GroupItemsAnswer) => (isPagination && last.data?.pagination?.nextPage) || undefined,
    initialPageParam: url,
    placeholderData: isKept ? keepPreviousData : undefined,
    queryFn: ({ pageParam }) => loadPage(pageParam),
    queryKey: QueryKey.GroupSectionItems(String(groupUnit.id), url),
    staleTime: FRESH_MS,
  });
}
