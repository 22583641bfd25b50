import type { QueryClient } from '@tanstack/react-query';
import {
  useInfiniteNotificationsQuery,
  useMeQuery,
  useNotificationInfoQuery,
  useNotificationTabsQuery,
  useOwnershipsQuery,
  useRecentReadRecordByBookIdQuery,
  useUserInterestBookByBookQuery,
  useWishlistQuery,
} from '#/api/graphql';
import { forgetQueries } from '#/store/forget-queries';

/** Screens load these anew when the account changes; what no screen shows would wait here for the next user. */
const personalQueries = [
  useInfiniteNotificationsQuery,
  useNotificationTabsQuery,
  useOwnershipsQuery,
  useRecentReadRecordByBookIdQuery,
  useUserInterestBookByBookQuery,
  useWishlistQuery,
];

/** Drops the profile and the counts of whoever was signed in, with the answers that are still on their way. */
export function forgetUser(client: QueryClient): void {
  forgetQueries(client, useMeQuery.getKey());
  forgetQueries(client, useNotificationInfoQuery.getKey());
  for (const { getKey } of personalQueries) {
    client.removeQueries({ queryKey: getKey(), predicate: query => query.getObserversCount() === 0 });
  }
}
