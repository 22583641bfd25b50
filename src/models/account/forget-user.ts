import type { QueryClient } from '@tanstack/react-query';
import { useInfiniteNotificationsQuery, useMeQuery, useNotificationInfoQuery, useNotificationTabsQuery } from '#/api/graphql/account';
import { useUserInterestBookByBookQuery } from '#/api/graphql/followed-titles';
import { useWishlistQuery } from '#/api/graphql/goods-and-wishes';
import { useOwnershipsQuery, useRecentReadRecordByBookIdQuery } from '#/api/graphql/recently-read';
import type { Review } from '#/api/reviews';
import { forgetQueries } from '#/store/forget-queries';
import { familyOf, QueryKey } from '#/store/QueryKey';
import { initialSlices } from '#/store/slices';

/** Queries with data of one user. The library's lists are missing here, since their filters must be reset with them. */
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
  // The book lists of a detail page include the user's ownership. Open pages load them again.
  familyOf(QueryKey.ContentsHomeProducts({ bookId: '' })),
  familyOf(QueryKey.LastReadingRecord()),
  familyOf(QueryKey.SetBookList()),
  familyOf(QueryKey.SetBooks()),
  // The store home recommends books for each user.
  familyOf(QueryKey.AiRecommendation()),
  familyOf(QueryKey.AsyncSection()),
  familyOf(QueryKey.GenreHomeView()),
];

/** Drops the server data of the user who was signed in. */
export function forgetUser(client: QueryClient): void {
  for (const queryKey of personalKeys) forgetQueries(client, { queryKey });
  // Users without an account continue a series from `LastReadContentsMap`.
  client.setQueryData(['LastReadContentsMap'], initialSlices.LastReadContentsMap);
  client.setQueryData(['ContentsProductItemsMap'], initialSlices.ContentsProductItemsMap);
  client.setQueryData(['LastPurchasedTypeMap'], initialSlices.LastPurchasedTypeMap);

  // Only the likes in reviews belong to a user, so a page keeps the texts until the reviews are loaded again.
  const reviews = { queryKey: familyOf(QueryKey.Reviews()) };
  void client.cancelQueries(reviews);
  client.setQueriesData<Review[]>(reviews, known => known?.map(review => ({ ...review, isLike: false })));
}
