import { useQuery } from '@tanstack/react-query';
import { getEventsSchedule } from '#/api/wallet';
import { QueryKey } from '#/store/QueryKey';

export function useLoadEventsSchedule() {
  const { data, isError, refetch } = useQuery({ queryKey: QueryKey.EventsSchedule, queryFn: getEventsSchedule });
  return {
    isDoublePoint: Boolean(data?.doublePoint),
    /** Repeats a failed request, since the tab stays mounted. */
    retryEventsSchedule: () => void (isError && refetch()),
  };
}
