import type { BookPurchaseRequest, EpisodePurchaseRequest } from '#/models/book/purchase-request';

const common = { from: 'list', isPointback: false, needsOpenBook: false, screenName: 'book_detail' };
export const books: BookPurchaseRequest = { ...common, bookIds: ['1', '2'], isSerialBook: false, orderItemType: 'book' };

export const episodes: EpisodePurchaseRequest = {
  ...common,
  episodeIds: [],
  excludedEpisodeIds: ['7', '8'],
  excludeOwnedEpisodes: true,
  features: ['adult_verify'],
  isDragSelected: false,
  isSelectedAll: true,
  orderItemType: 'episode',
  orderType: 'rental',
  serialId: '5',
};
