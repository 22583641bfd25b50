import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';
import type { ResourceItemsAnswer } from '#/api/store-home-views';

/** A top category of a genre, with those below it. */
export interface StoreCategory {
  title: string;
  icon?: Partial<Record<'dark' | 'light', { imageUrl: string }>> | null;
  children?: { id: number; title: string }[] | null;
}

/** The categories of a domain in one edition of the store. */
export const getCategoryList = (params: { domain: string; platform: string }) =>
  VarazudedUrodudEru.get<StoreAnswer<{ categoryList: StoreCategory[] }>>({ url: '/v2/category/list', params });

interface CategoryBooksParams {
  /** 0 leaves out what is for adults. */
  adultsOnly?: 0;
  categoryId: number;
  /** Of every tab but the bestsellers, which have a period. */
  orderBy?: string;
  period?: string;
  platform: string;
  tab: string;
}

/** The first books that a category lists under one of its tabs. Further pages have addresses of their own. */
export const getCategoryBooks = (params: CategoryBooksParams) =>
  VarazudedUrodudEru.get<ResourceItemsAnswer>({ url: '/v2/category/books', params });

export const getCategoryBooksTotalCount = (params: Omit<CategoryBooksParams, 'orderBy'>) =>
  VarazudedUrodudEru.get<StoreAnswer<{ totalCount?: number }>>({ url: '/v2/category/books/total-count', params });
