import { pathSegment } from '#/addresses/path-segment';
import { BookApi, type StoreAnswer, VarazudedUrodudEru } from '#/api/services';
import type { BookBannerStyle, ContentsLayoutStyle } from './book-styles';
import type { ResourceBook } from './resource-book';

export type BookBanner = {
  detail?: { couponCategories?: string[] } | null;
  link?: string | null;
  message?: string | null;
  style: { layout: BookBannerStyle };
  title: string;
};

export type KeywordTag = { adultExcludeResourceUrl: string; id: number; name: string; resourceUrl: string };
export type KeywordInfo = { tags: KeywordTag[]; title: string };
export type BookCollection = { collectionId: number | string; name: string };

/** What the store answers for the detail page of a book. */
export type BookAnswer = StoreAnswer<{
  book: ResourceBook;
  bookBanners?: BookBanner[] | null;
  collections?: BookCollection[] | null;
  commentCount?: number | null;
  coupons?: { couponCategory: string }[] | null;
  keywordInfo?: KeywordInfo | null;
  newReleaseNotification?: boolean;
  preExclusiveInfo?: { genre: string; title: string } | null;
  preview?: unknown;
  previewInfo?: { inAppPreviewAvailable: boolean; previewBookId?: string | null } | null;
  relatedSetBooks?: ResourceBook[] | null;
  style: { layout: ContentsLayoutStyle };
  userInterestBookCount?: number | null;
}>;

export const getBooks = async (bookId: string) =>
  VarazudedUrodudEru.get<BookAnswer>({ url: `/v1/books/${pathSegment(bookId)}`, params: { camelCase: true } });

type SameBooksAnswer = StoreAnswer<{ sameBooks?: { bookId: string; open: boolean }[] | null }>;

/** The editions that the store counts as the same book. */
export const getSameBooks = async (bookId: string) =>
  VarazudedUrodudEru.get<SameBooksAnswer>({ url: `/v1/same-books/${pathSegment(bookId)}`, params: { camelCase: true } });

/** What the book service knows of a book. */
interface BookRecord {
  property: { isAdultOnly: boolean };
}

/** The service takes ids with a comma behind each. */
export const getBookRecords = (ids: readonly string[]) =>
  BookApi.get<BookRecord[]>({ url: '/books', params: { bIds: ids.map(id => `${id},`).join('') } });
