import type { QueryClient } from '@tanstack/react-query';
import { useInfiniteNotificationsQuery, useMeQuery, useNotificationInfoQuery, useNotificationTabsQuery } from '#/api/graphql/account';
import { useUserInterestBookByBookQuery } from '#/api/graphql/followed-titles';
import { useWishlistQuery } from '#/api/graphql/goods-and-wishes';
import { useOwnershipsQuery, useRecentReadRecordByBookIdQuery } from '#/api/graphql/recently-read';
import type { Review } from '#/api/reviews';
import { forgetQueries } from '#/store/forget-queries';
import { familyOf, QueryKey } from '#/store/QueryKey';
import { initialSlices } from '#/store/slices';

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
  // What a book's page lists says who owns it. Open pages load it anew.
  familyOf(QueryKey.ContentsHomeProducts({ bookId: '' })),
  familyOf(QueryKey.LastReadingRecord()),
  familyOf(QueryKey.SetBookList()),
  familyOf(QueryKey.SetBooks()),
  // The store home picks books for each reader.
  familyOf(QueryKey.AiRecommendation()),
  familyOf(QueryKey.AsyncSection()),
  familyOf(QueryKey.GenreHomeView()),
];

/** Drops what the store said to whoever was signed in. */
export function forgetUser(client: QueryClient): void {
  for (const queryKey of personalKeys) forgetQueries(client, { queryKey });
  // Continuing a series without an account goes by this note.
  client.setQueryData(['LastReadContentsMap'], initialSlices.LastReadContentsMap);
  client.setQueryData(['ContentsProductItemsMap'], initialSlices.ContentsProductItemsMap);
  client.setQueryData(['LastPurchasedTypeMap'], initialSlices.LastPurchasedTypeMap);

  // The reviews are for all, only the likes are one reader's: a page keeps its texts until they are loaded anew.
  const reviews = { queryKey: familyOf(QueryKey.Reviews()) };
  void client.cancelQueries(reviews);
  client.setQueriesData<Review[]>(reviews, known => known?.map(review => ({ ...review, isLike: false })));
}
