import type { QueryClient } from '@tanstack/react-query';
import { useInfiniteNotificationsQuery, useMeQuery, useNotificationInfoQuery, useNotificationTabsQuery } from '#/api/graphql/account';
import { useUserInterestBookByBookQuery } from '#/api/graphql/followed-titles';
import { useWishlistQuery } from '#/api/graphql/goods-and-wishes';
import { useOwnershipsQuery, useRecentReadRecordByBookIdQuery } from '#/api/graphql/recently-read';
import type { Review } from '#/api/reviews';
import { forgetQueries } from '#/store/forget-queries';
import { familyOf, QueryKey } from '#/store/QueryKey';
import { initialSlices } from '#/store/slices';

/** Queries with a user's data, except the library's lists, whose filters must be reset with them. */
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
  // A detail page's book lists contain the user's ownership. Open pages load them again.
  familyOf(QueryKey.ContentsHomeProducts({ bookId: '' })),
  familyOf(QueryKey.LastReadingRecord()),
  familyOf(QueryKey.SetBookList()),
  familyOf(QueryKey.SetBooks()),
  // The store home recommends books for each user.
  familyOf(QueryKey.AiRecommendation()),
  familyOf(QueryKey.AsyncSection()),
  familyOf(QueryKey.GenreHomeView()),
];

export function forgetUser(client: QueryClient): void {
  for (const queryKey of personalKeys) forgetQueries(client, { queryKey });
  // Users without an account continue a series from `LastReadContentsMap`.
  client.setQueryData(['LastReadContentsMap'], initialSlices.LastReadContentsMap);
  client.setQueryData(['ContentsProductItemsMap'], initialSlices.ContentsProductItemsMap);
  client.setQueryData(['LastPurchasedTypeMap'], initialSlices.LastPurchasedTypeMap);

  // Only the likes belong to a user, so a page keeps the review texts until the reviews are loaded again.
  const reviews = { queryKey: familyOf(QueryKey.Reviews()) };
  void client.cancelQueries(reviews);
  client.setQueriesData<Review[]>(reviews, known => known?.map(review => ({ ...review, isLike: false })));
}
