/*
 * Builds the book object that screens use from a store record. Everything goes through
 * convertResourceBookToMagicBook, which joins ownership, price flags, category, cover and title;
 * the two list functions only choose its options. Those options decide whether a book appears
 * under its own title and cover or under those of its series.
 */
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { SellingBook } from '#/api/products';
import type { BookPurchase, BookRental, ResourceBook, ResourceCategory } from '#/api/resource-book';
import type { DownloadedItem } from '#/bridges/host-contract';
import { getCategoryGroup, isUseSeries } from './book-categories';
import { convertIntroduction, getDisplayTitle, getRating } from './book-text';
import { isDelegateQuvoOnly, isFreeBook, isStreamingAvailable } from './book-traits';
import { getCoverInfo, getDisplayCoverUrl } from './covers';
import type { BookOwnership, MagicBook } from './magic-book';
import { getOwnershipData } from './ownership';
import { getFreeOrderType } from './purchase-action';
import { getSerial } from './serial';

type Prices = { purchase?: BookPurchase | null; rental?: BookRental | null };

/**
 * A missing price is not free, since undefined is not 0. A rental also counts as free when its
 * pointback amount is 0, even at a sale price of 900. That does not reach isFree, which is given
 * the sale prices alone.
 */
export function getFreeFlags({ purchase, rental }: Prices) {
  const isFree = isFreeBook(rental?.salePrice, purchase?.salePrice);
  const isFreePurchase = purchase?.salePrice === 0;
  const isFreeRental = rental?.salePrice === 0 || rental?.pointback?.amount === 0;
  return { freeOrderType: getFreeOrderType(isFree, isFreePurchase, isFreeRental), isFree, isFreePurchase, isFreeRental };
}

/** The category with the lowest priority number; those without one come last. */
function getPrimaryCategory(categories: readonly ResourceCategory[]): ResourceCategory | undefined {
  // Because of ||, a priority of 0 ranks last too, like a missing one.
  const rank = ({ priority }: ResourceCategory) => priority || Infinity;
  // With <= the earlier category wins a tie: priorities 3, 1, 1 give the second. The initial
  // undefined keeps an empty list from throwing.
  return categories.reduce<ResourceCategory | undefined>(
    (first, category) => (first && rank(first) <= rank(category) ? first : category),
    undefined,
  );
}

/**
 * The id, name and genre come from the primary category, but the parent comes from the grouping of
 * the whole list. Without categories the id is 0 and the name is empty.
 */
function getCategory(categories: readonly ResourceCategory[]): MagicBook['category'] {
  const { groupedCategory, parentCategoryId, parentCategoryName } = getCategoryGroup(categories);
  const primary = getPrimaryCategory(categories);
  return {
    genre: primary?.genre ?? '',
    grouped: groupedCategory,
    id: primary?.categoryId ?? 0,
    name: primary?.name ?? '',
    parent: { id: parentCategoryId, name: parentCategoryName },
  };
}

export type BookOptions = {
  book: ResourceBook;
  /**
   * The host's record of the book. If it allows streaming, the book counts as streamable whatever
   * its file says.
   */
  downloadedItem?: DownloadedItem | null;
  /** Whether the book is an episode or volume row, with its own cover and title. */
  isProduct?: boolean;
  isRecommended?: boolean;
  /** Whether the book is in a store list: its web title comes first, and a single book has its own cover and title. */
  isSingleBookLayoutIfNeeded?: boolean;
  /** Whether the series' wait-for-free offer includes this episode. Defaults to whether there is an offer. */
  isWaitFreeAvailable?: boolean;
  /**
   * Null and undefined mean the same here; the result holds undefined for both.
   */
  ownership?: BookOwnership | null;
};

export function convertResourceBookToMagicBook({
  book,
  downloadedItem = null,
  isProduct = false,
  isRecommended = false,
  isSingleBookLayoutIfNeeded = false,
  isWaitFreeAvailable,
  ownership,
}: BookOptions): MagicBook {
  const { bookId, serial, set, title } = book;
  const { layout } = book.style;
  const categories = book.categories ?? [];
  const isSingleBook = layout === ContentsLayoutStyle.EBook;
  // One flag goes to both the cover and the title, so the two are chosen together. An episode in a
  // store list keeps its series' cover, because its layout is not that of a single book.
  const isOwnCover = isProduct || (isSingleBookLayoutIfNeeded && isSingleBook);
  const isSoldAsSeries = isUseSeries(categories);
  const { coverUrls, originalCoverSize } = getCoverInfo(book, isOwnCover);

  // delegateId and selectorKey follow different rules: the first needs a category sold as a
  // series, the second looks at the layout. A volume of a series can therefore have S1 and B7. The
  // free count is the larger of the two, so 2 and 5 give 5. An explicit isWaitFreeAvailable of
  // false wins over the series' offer.
  return {
    ...getOwnershipData({ isOpened: book.open, ownership }),
    ...getFreeFlags(book),
    analyticParams: { bookId, serialId: serial?.serialId, serialTitle: serial?.title, setTitle: set?.title, title },
    authors: book.authors ?? [],
    bookId,
    category: getCategory(categories),
    coverUrls,
    delegateId: serial && isSoldAsSeries ? serial.serialId : bookId,
    displayCoverUrl: getDisplayCoverUrl(coverUrls),
    displayTitle: getDisplayTitle({
      isProduct: isOwnCover,
      layout,
      needsTitlePrefix: isSingleBookLayoutIfNeeded,
      serialTitle: serial?.title,
      setTitle: set?.title,
      title,
      webTitle: book.webTitle,
    }),
    downloadedItem,
    ecn: book.ecn,
    file: book.file,
    freeBookCount: Math.max(serial?.free?.rental ?? 0, serial?.free?.purchase ?? 0),
    introduction: convertIntroduction(book.introduction),
    isAdultsOnly: book.adultsOnly,
    isComplete: serial?.completion ?? false,
    isDavavezizi: book.davavezizi,
    isDelegateQuvoOnly: isDelegateQuvoOnly({ ...book, categories }),
    isOnly: book.isOnly,
    isOpened: book.open,
    isOriginal: book.isOriginal,
    isPreExclusive: Boolean(book.isPreExclusive),
    isRecommended,
    isSetBook: Boolean(set),
    isStreamingAvailable: downloadedItem?.isStreamingAvailable || isStreamingAvailable(book.file),
    isTrial: book.trial,
    isUseSeries: isSoldAsSeries,
    isWaitFree: isWaitFreeAvailable ?? Boolean(serial?.waitForFree),
    isbn: book.isbn,
    layout,
    originalCoverSize,
    ownership: ownership ?? undefined,
    publicationDate: book.publicationDate ?? '',
    publisherName: book.publisher?.name,
    purchase: book.purchase ?? undefined,
    rating: getRating(book.ratings),
    registrationDate: book.registrationDate ?? '',
    rental: book.rental ?? undefined,
    selectorKey: isSingleBook ? bookId : (serial?.serialId ?? bookId),
    serial: getSerial(serial),
    set: set ?? undefined,
    thumbnail: book.thumbnail,
  };
}

/** The host stores a book owned in another edition under that edition's id. */
export const convertProductListToMagicBooks = (
  items: readonly SellingBook[],
  downloadedItems: Readonly<Record<string, DownloadedItem>>,
): MagicBook[] =>
  items.map(({ book, isWaitFreeAvailable, ownership }) => {
    // Looking up only the row's own id would miss the record of a user who owns another edition.
    // An empty id in the ownership falls back to the row's id.
    const downloadedItem = downloadedItems[ownership?.bookId || book.bookId] ?? null;
    // The store's ownership comes first; the host's record fills in only when the store sends
    // none.
    return convertResourceBookToMagicBook({
      book,
      downloadedItem,
      isProduct: true,
      isWaitFreeAvailable,
      ownership: ownership ?? downloadedItem?.ownership,
    });
  });

/**
 * A missing list gives an empty one. Episodes still appear as their series here, since isProduct
 * stays false.
 */
export const convertListBooks = (books?: readonly ResourceBook[] | null): MagicBook[] =>
  (books ?? []).map(book => convertResourceBookToMagicBook({ book, isSingleBookLayoutIfNeeded: true }));
