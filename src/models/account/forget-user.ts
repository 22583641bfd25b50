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

/** Everything that was loaded under such a key, whatever its parameters. */
const familyOf = ([{ scope }]: readonly [{ scope: string }]) => [{ scope }];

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
  familyOf(QueryKey.GetInCart()),
  // The store home picks books for each reader.
  familyOf(QueryKey.AiRecommendation()),
  familyOf(QueryKey.AsyncSection()),
  familyOf(QueryKey.GenreHomeView()),
];

/** Drops what the store said to whoever was signed in. */
export function forgetUser(client: QueryClient): void {
  for (const queryKey of personalKeys) forgetQueries(client, { queryKey });
}
