import type { QueryBadge, QueryLibraryBook } from '#/api/graphql/selections';
import type { Rating } from '#/api/resource-book';
import { getRating } from '../book/book-text';

/** Book fields of followed titles and read records, which each have only some of the optional ones. */
type SourceBook = QueryLibraryBook & {
  authors?: { name: string }[];
  publicationInfo?: { name: string } | null;
  ratings?: Rating[] | null;
  series?: { id: string; isCompleted: boolean; title?: string; totalEpisodeCount?: number; unit?: string | null } | null;
  set?: { totalCount: number } | null;
};

type Source = {
  badges?: QueryBadge[] | null;
  book: SourceBook;
  cover: { xxlarge: string };
  isHardDeleted?: boolean;
  isRecommended?: boolean;
};

/** The book of a followed title or read record, with fewer fields than a `MagicBook`. */
export type LibraryBook = ReturnType<typeof convertQueryBookToLibraryBook>;

export function convertQueryBookToLibraryBook({ badges, book, cover, isHardDeleted = false, isRecommended = false }: Source) {
  const isSeries = book.categories.some(category => category.isSeries);
  return {
    authors: book.authors,
    badges: badges ?? [],
    bookId: book.id,
    delegateId: book.series && isSeries ? book.series.id : book.id,
    displayCoverUrl: cover.xxlarge,
    isAdultOnly: book.isAdultOnly,
    isDavavezizi: book.isDavavezizi,
    isHardDeleted,
    isOpened: book.isOpened,
    isRecommended,
    // The library's queries don't request `file.isStreamingAvailable` yet.
    isStreamingAvailable: Boolean(book.file?.isStreamingAvailable),
    originalCoverSize: book.originalCoverSize,
    priceInfo: book.priceInfo,
    publicationInfo: book.publicationInfo,
    rating: getRating(book.ratings),
    series: book.series,
    set: book.set,
    title: book.title,
  };
}
