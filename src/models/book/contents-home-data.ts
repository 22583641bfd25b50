/*
 * Turns the store's response for a book's detail page into one flat object for the screen.
 * normalizeContentsHomeData converts the main book and the related sets through the same book
 * converter, and builds the notice from the page's layout, the raw book and the banners. A missing
 * answer gives null, while missing lists and counts inside an answer become empty lists and 0.
 */
import { BookBannerStyle, ContentsLayoutStyle } from '#/api/book-styles';
import type { BookAnswer, BookBanner, BookCollection, KeywordInfo } from '#/api/books';
import type { ResourceBook, ResourceSerial } from '#/api/resource-book';
import { convertResourceBookToMagicBook } from './convert-book';
import type { MagicBook } from './magic-book';

export type ContentsNotice = {
  benefits: BookBanner[];
  davavezizi: boolean;
  events: BookBanner[];
  notices: BookBanner[];
  schedule?: string;
  serial?: ResourceSerial | null;
  /** Whether the e-book viewer can read the book aloud. */
  tts: boolean;
};

export type ContentsHomeData = {
  book: MagicBook;
  collections: BookCollection[];
  commentCount: number;
  contentsNotice: ContentsNotice;
  couponCategories: string[];
  interestCount: number;
  isNotificationSubscribed: boolean;
  keywordInfo?: KeywordInfo | null;
  layout: ContentsLayoutStyle;
  previewInfo: { isPreviewButtonAvailable: boolean; isPreviewSectionAvailable: boolean; previewBookId: string };
  quvoOnlyInfo?: { genre?: string; title: string } | null;
  relatedSetBooks: MagicBook[];
};

/**
 * A set is never readable aloud. Webtoon-webnovel pages rule out webtoon and comic files, e-book
 * genre pages rule out only comics, and other layouts allow every file.
 */
function isTtsAvailable(pageLayout: ContentsLayoutStyle, { file, set }: ResourceBook): boolean {
  if (set) return false;
  if (pageLayout === ContentsLayoutStyle.WebtoonWebnovel) return !file.webtoon && !file.comic;
  return pageLayout !== ContentsLayoutStyle.EBookGenre || !file.comic;
}

function convertContentsNotice(
  pageLayout: ContentsLayoutStyle,
  book: ResourceBook,
  banners?: readonly BookBanner[] | null,
): ContentsNotice {
  // Filtering keeps the order of the response, so of several schedule banners the first one gives
  // the schedule its title.
  const bannersOf = (layout: BookBannerStyle) => (banners ?? []).filter(({ style }) => style.layout === layout);
  return {
    benefits: bannersOf(BookBannerStyle.Benefit),
    davavezizi: book.davavezizi,
    events: bannersOf(BookBannerStyle.Event),
    notices: bannersOf(BookBannerStyle.Announcement),
    schedule: bannersOf(BookBannerStyle.Schedule)[0]?.title,
    serial: book.serial,
    tts: isTtsAvailable(pageLayout, book),
  };
}

export function normalizeContentsHomeData(answer?: BookAnswer | null): ContentsHomeData | null {
  if (!answer) return null;
  const { data } = answer;
  // The book's own layout decides here, not the page's: an e-book volume keeps its own title and
  // cover, an episode takes those of its series.
  const book = convertResourceBookToMagicBook({
    book: data.book,
    isProduct: data.book.style.layout === ContentsLayoutStyle.EBook,
  });
  // An empty previewBookId also falls back to the delegateId, because of || instead of ??.
  return {
    book,
    collections: data.collections ?? [],
    commentCount: data.commentCount ?? 0,
    contentsNotice: convertContentsNotice(data.style.layout, data.book, data.bookBanners),
    couponCategories: (data.coupons ?? []).map(({ couponCategory }) => couponCategory),
    interestCount: data.userInterestBookCount ?? 0,
    isNotificationSubscribed: Boolean(data.newReleaseNotification),
    keywordInfo: data.keywordInfo,
    layout: data.style.layout,
    previewInfo: {
      isPreviewButtonAvailable: Boolean(data.preview),
      isPreviewSectionAvailable: Boolean(data.previewInfo?.inAppPreviewAvailable),
      previewBookId: data.previewInfo?.previewBookId || book.delegateId,
    },
    quvoOnlyInfo: data.preExclusiveInfo,
    relatedSetBooks: (data.relatedSetBooks ?? []).map(related => convertResourceBookToMagicBook({ book: related })),
  };
}
