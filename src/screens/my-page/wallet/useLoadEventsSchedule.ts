import { useQuery } from '@tanstack/react-query';
import { getEventsSchedule } from '#/api/wallet';
import { QueryKey } from '#/store/QueryKey';

export function useLoadEventsSchedule() {
  const { data, isError, refetch } = useQuery({ queryKey: QueryKey.EventsSchedule, queryFn: getEventsSchedule });
  return {
    isDoublePoint: Boolean(data?.doublePoint),
    /** The tab that shows it stays, and would otherwise ask once. */
    retryEventsSchedule: () => void (isError && refetch()),
  };
}
