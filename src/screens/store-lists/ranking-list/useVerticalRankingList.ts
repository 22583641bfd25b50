import { getResourceItems, type ResourceItemsAnswer } from '#/api/store-home-views';
import { convertStoreHomeBooks } from '#/models/store-home/section-items';
import { QueryKey } from '#/store/QueryKey';
import { useResourceBooks } from '../useResourceBooks';

/** Each page may begin with a book that the store recommends beside the ranking. */
const readBooks = ({ items, recommendedBestseller }: ResourceItemsAnswer['data']) => [
  ...convertStoreHomeBooks(recommendedBestseller ? [recommendedBestseller] : []).map(book => ({ ...book, isRecommended: true })),
  ...convertStoreHomeBooks(items ?? []),
];

export const useVerticalRankingList = (resourceUrl: string) =>
  useResourceBooks({
    loadFirst: () => getResourceItems(resourceUrl),
    queryKey: QueryKey.GenreHomeRankingList(resourceUrl),
    readBooks,
  });
