/*
 * Connects the app's library module to the phone's books, reader and shelf. Calls under `tell`
 * start downloads, open or close books and move the shelf, while those under `ask` return records
 * or a purchase's result. A purchase goes through the checkout page, a refresh of the library and,
 * if wanted, a download that ends by opening the book.
 */
import { defineModule } from '../native/modules';
import * as books from '../phone/books';
import { storeDomain } from '../phone/device';
import { closeBook, readBook } from '../phone/reader';
import { scrollShelfToTop, SHELF, showLibraryTab } from '../phone/shelf';
import { openPage } from '../shell/web-window';

/** Buys a book in the store's checkout, unless it is owned or a trial. */
async function purchase(id: string, needsOpenBook: boolean, _from: string, initialLocation: string | null): Promise<boolean> {
  const book = await books.findBook(id);
  if (!book) return false;
  if (!book.ownership && !book.isTrial) {
    const url = `https://${storeDomain()}/inapp/checkout?book_ids=${encodeURIComponent(id)}&order_item_type=book`;
    // A checkout that ends without a result counts as not bought: nothing is refreshed or
    // downloaded.
    if (!(await openPage({ look: 'sheet', title: book.title, url }))) return false;
    // The checkout changes the library in the store, so the phone's copy is renewed before the app
    // hears of success.
    await books.refreshLibrary();
  }
  // The download isn't awaited, so `true` means that the book may be read, not that it is open
  // yet.
  if (needsOpenBook) books.download(id, () => void readBook(id, initialLocation));
  return true;
}

defineModule('RNLibraryManager', {
  tell: {
    addBookDownloadEventListener: () => {},
    removeBookDownloadEventListener: () => {},
    tryOpenBook: (id: string) => readBook(id),
    // Without `opensAfter` no callback is passed, and the finished download leaves the reader
    // alone.
    downloadBook: (id: string, _isFree: boolean, opensAfter: boolean) =>
      books.download(id, opensAfter ? () => void readBook(id) : undefined),
    downloadBooks: (ids: readonly string[]) => ids.forEach(id => books.download(id)),
    cancelDownloadBook: books.cancelDownload,
    mySelectBooksInserted: books.refreshLibrary,
    mySelectBooksDeleted: books.refreshLibrary,
    tabMoveRequired: showLibraryTab,
    defaultShelfMoveRequired: () => showLibraryTab(SHELF),
    closeBook,
    scrollToTop: scrollShelfToTop,
    updateDownloadStateOfNotYetRentalStarted: books.refreshLibrary,
    resetDownloadState: books.forgetDownload,
  },
  ask: {
    // Unknown ids are left out, not mapped to `null`: for a known '1' and an unknown 'x' the
    // result has only the key '1'.
    async fetchBooks(ids: readonly string[]) {
      await books.refreshLibrary();
      return Object.fromEntries(ids.filter(books.isKnown).map(id => [id, books.recordOf(id)]));
    },
    // The id may be a series' or a book's own; the answer is the book last opened under it, or
    // `null` if there is none or it can't be found.
    async getLastReadBook(id: string) {
      const opened = books.lastOpened(id);
      const book = opened && (await books.findBook(opened));
      if (!book) return null;
      const { title, isAdultsOnly, isComic, isWebtoon, isTrial, ownership } = book;
      return { id: book.id, title, isAdultsOnly, isComic, isWebtoon, isTrial, ownership };
    },
    tryPurchaseBook: purchase,
  },
});
