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
import { QueryKey } from '#/store/QueryKey';

const [{ scope: inCart }] = QueryKey.GetInCart();

/** The library's lists have filters to be reset with them. */
const personalKeys = [
  useInfiniteNotificationsQuery.getKey(),
  useMeQuery.getKey(),
  useNotificationInfoQuery.getKey(),
  useNotificationTabsQuery.getKey(),
  useOwnershipsQuery.getKey(),
  useRecentReadRecordByBookIdQuery.getKey(),
  useUserInterestBookByBookQuery.getKey(),
  useWishlistQuery.getKey(),
  QueryKey.CartItemCount,
  [{ scope: inCart }],
];

/** Drops what the store said to whoever was signed in. */
export function forgetUser(client: QueryClient): void {
  for (const queryKey of personalKeys) forgetQueries(client, { queryKey });
}
