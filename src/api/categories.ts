import { evenIfMissing, key, list, number, optional, record } from '#/api/readers';
import { storeAnswer, VarazudedUrodudEru } from '#/api/services';
import { resourceItems } from '#/api/store-home-views';

type CategoryIcon = Partial<Record<'dark' | 'light', { imageUrl: string }>>;

/** A top category of a genre, with those below it. */
export interface StoreCategory {
  title: string;
  icon?: CategoryIcon | null;
  children?: { id: number; title: string }[] | null;
}

const picture = record<{ imageUrl: string }>({ imageUrl: key });
const categories = storeAnswer(
  evenIfMissing(
    record<{ categoryList: StoreCategory[] }>({
      categoryList: list(
        record<StoreCategory>({
          children: optional(list(record<{ id: number; title: string }>({ id: number, title: key }))),
          icon: optional(record<CategoryIcon>({ dark: optional(picture), light: optional(picture) })),
          title: key,
        }),
      ),
    }),
  ),
);

export const getCategoryList = (params: { domain: string; platform: string }) =>
  VarazudedUrodudEru.get({ url: '/v2/category/list', params, read: categories });

interface CategoryBooksParams {
  /** 0 leaves out books for adults. */
  adultsOnly?: 0;
  categoryId: number;
  /** Sort order. Bestsellers have a `period` instead. */
  orderBy?: string;
  period?: string;
  platform: string;
  tab: string;
}

/** Returns only the first page of books. Further pages have addresses of their own. */
export const getCategoryBooks = (params: CategoryBooksParams) =>
  VarazudedUrodudEru.get({ url: '/v2/category/books', params, read: resourceItems });

export const getCategoryBooksTotalCount = (params: Omit<CategoryBooksParams, 'orderBy'>) =>
  VarazudedUrodudEru.get({
    url: '/v2/category/books/total-count',
    params,
    read: storeAnswer(evenIfMissing(record<{ totalCount?: number }>({ totalCount: optional(number) }))),
  });
