/*
 * Loads a book's detail page, the editions of the same book, and short records for several books
 * at once. Each request passes a reader that checks the answer at run time, since the declared
 * types alone check nothing. Fields read with `optional` may be absent, `orElse` fills in a
 * default, and bare ones such as `book` and `style` are required. A new field therefore has to be
 * added both to the type and to its reader.
 */
import { pathSegment } from '#/addresses/path-segment';
import {
  anything,
  evenIfMissing,
  flag,
  id,
  key,
  list,
  number,
  oneOf,
  optional,
  orElse,
  orField,
  record,
  text,
  withAny,
} from '#/api/readers';
import { BookApi, type StoreAnswer, storeAnswer, VarazudedUrodudEru } from '#/api/services';
import { BookBannerStyle, type ContentsLayoutStyle } from './book-styles';
import { type ResourceBook, resourceBook, resourceStyle } from './resource-book';

export type BookBanner = {
  detail?: { couponCategories?: string[] } | null;
  link?: string | null;
  message?: string | null;
  /**
   * A banner whose layout isn't in `BookBannerStyle` is left out of the list, so a new kind of
   * banner stays hidden until it is added there.
   */
  style: { layout: BookBannerStyle };
  title: string;
};

/**
 * The reader fills in an empty `adultExcludeResourceUrl` when the answer has no usable one, so
 * test for that before using it as an address.
 */
export type KeywordTag = { adultExcludeResourceUrl: string; id?: number; name: string; resourceUrl: string };
export type KeywordInfo = { tags: KeywordTag[]; title: string };
export type BookCollection = { collectionId: number | string; name: string };

/** Data of a book's detail page. */
interface BookPage {
  book: ResourceBook;
  bookBanners?: BookBanner[] | null;
  collections?: BookCollection[] | null;
  commentCount?: number | null;
  coupons?: { couponCategory: string }[] | null;
  keywordInfo?: KeywordInfo | null;
  newReleaseNotification?: boolean;
  preExclusiveInfo?: { genre?: string; title: string } | null;
  preview?: unknown;
  previewInfo?: { inAppPreviewAvailable: boolean; previewBookId?: string | null } | null;
  relatedSetBooks?: ResourceBook[] | null;
  style: { layout: ContentsLayoutStyle };
  userInterestBookCount?: number | null;
}
export type BookAnswer = StoreAnswer<BookPage>;

// The list without adult titles can replace a missing full list, but never the other way round.
const keywordTag = orField(
  'resourceUrl',
  'adultExcludeResourceUrl',
  record<KeywordTag>({
    adultExcludeResourceUrl: orElse(text, ''),
    id: optional(number),
    name: key,
    resourceUrl: key,
  }),
);

/**
 * `list` drops the entries that their reader can't use, so one bad coupon or banner costs only
 * itself. A missing `book` or `style` makes the whole page record unusable.
 */
const bookPage = storeAnswer(
  record<BookPage>({
    book: resourceBook,
    bookBanners: optional(
      list(
        withAny(
          ['detail', 'link', 'message', 'title'],
          record<BookBanner>({
            detail: optional(record<NonNullable<BookBanner['detail']>>({ couponCategories: optional(list(key)) })),
            link: optional(key),
            message: optional(text),
            style: record<BookBanner['style']>({ layout: oneOf(BookBannerStyle) }),
            title: orElse(text, ''),
          }),
        ),
      ),
    ),
    collections: optional(list(record<BookCollection>({ collectionId: id, name: orElse(text, '') }))),
    commentCount: optional(number),
    coupons: optional(list(record<{ couponCategory: string }>({ couponCategory: key }))),
    keywordInfo: optional(record<KeywordInfo>({ tags: list(keywordTag), title: orElse(text, '') })),
    newReleaseNotification: optional(flag),
    preExclusiveInfo: optional(record<{ genre?: string; title: string }>({ genre: optional(key), title: key })),
    preview: optional(anything),
    previewInfo: optional(
      record<NonNullable<BookPage['previewInfo']>>({ inAppPreviewAvailable: orElse(flag, false), previewBookId: optional(key) }),
    ),
    relatedSetBooks: optional(list(resourceBook)),
    style: resourceStyle,
    userInterestBookCount: optional(number),
  }),
);

/**
 * `async` matters here: `pathSegment` throws on an id such as `..`, and callers get that as a
 * rejected promise before any request is sent. `camelCase` goes out as `camel_case=true`, which
 * `handleResponse` looks for in the address to leave the answer's keys unconverted.
 */
export const getBooks = async (bookId: string) =>
  VarazudedUrodudEru.get({ url: `/v1/books/${pathSegment(bookId)}`, params: { camelCase: true }, read: bookPage });

type SameBook = { bookId: string; open: boolean };
type SameBooks = { sameBooks?: SameBook[] | null };
/**
 * An edition without a usable `open` flag is kept and counts as not open, while one without a
 * `bookId` is left out.
 */
const sameBooks = storeAnswer(
  record<SameBooks>({ sameBooks: optional(list(record<SameBook>({ bookId: key, open: orElse(flag, false) }))) }),
);

/** The editions that the store counts as the same book. */
export const getSameBooks = async (bookId: string) =>
  VarazudedUrodudEru.get({ url: `/v1/same-books/${pathSegment(bookId)}`, params: { camelCase: true }, read: sameBooks });

/**
 * One entry of the answer to `getBookRecords`, which sends the ids 12 and 34 as `12,34,`. A
 * missing `isAdultOnly` reads as false, so false doesn't prove that the service said so.
 */
interface BookRecord {
  property: { isAdultOnly: boolean };
}

/** The book service expects a comma after each id, even the last. */
export const getBookRecords = (ids: readonly string[]) =>
  BookApi.get({
    url: '/books',
    params: { bIds: ids.map(bookId => `${bookId},`).join('') },
    read: list(record<BookRecord>({ property: evenIfMissing(record<BookRecord['property']>({ isAdultOnly: orElse(flag, false) })) })),
  });
