import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

/** The categories of a domain in one edition of the store. */
export const getCategoryList = <Category>(params: { domain: string; platform: string }) =>
  VarazudedUrodudEru.get<StoreAnswer<{ categoryList: Category[] }>>({ url: '/v2/category/list', params });
