import { useQuery } from '@tanstack/react-query';
import { getEventsSchedule } from '#/api/wallet';
import { QueryKey } from '#/store/QueryKey';

export function useLoadEventsSchedule() {
  const { data } = useQuery({ queryKey: QueryKey.EventsSchedule, queryFn: getEventsSchedule });
  return { isDoublePoint: Boolean(data?.doublePoint) };
}
