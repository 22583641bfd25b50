import { getResourceItems, type ResourceItemsAnswer } from '#/api/store-home-views';
import { convertStoreHomeBooks } from '#/models/store-home/section-items';
import { QueryKey } from '#/store/QueryKey';
import { useResourceBooks } from '../useResourceBooks';

/** Puts the page's recommended book, if any, before the ranked ones. */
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
