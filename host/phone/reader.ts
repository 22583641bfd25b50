import type { LibraryEntry } from '../../store-server/control';
import { settings } from '../modules/settings-manager';
import { emit } from '../native/modules';
import { findBook, keep, keptOf, owned } from './books';
import { state } from './memory';
import { askStore } from './store';

export const openBook = state<{ book: LibraryEntry; page: number } | null>(null);

/** `location` is a comic's page number, or the index of any other book's page. By default reading goes on where it stopped. */
export async function readBook(id: string, location?: string | null): Promise<void> {
  const book = await findBook(id);
  if (!book) return;
  if (openBook.get()) await closeBook();
  const firstPage = book.isComic && !book.isWebtoon ? 0 : 1;
  openBook.set({ book, page: location ? Number(location) + firstPage : (keptOf(id).page ?? book.page) });
  keep(id, { lastOpenDate: new Date().toISOString(), seriesId: book.seriesId });
  emit('RNLibraryManager', 'bookOpened', {
    id,
    ...(book.seriesId && { seriesId: book.seriesId }),
    title: book.title,
    delegateTitle: book.seriesTitle ?? book.title,
    isLocal: false,
    isTrial: book.isTrial,
    isAdultsOnly: book.isAdultsOnly,
    ownership: book.ownership,
  });
}

export function turnTo(page: number): void {
  const open = openBook.get();
  if (open) openBook.set({ ...open, page: Math.min(Math.max(page, 1), open.book.pages) });
}

export async function closeBook(): Promise<void> {
  const open = openBook.get();
  if (!open) return;
  openBook.set(null);
  const { page } = open;
  const { id, seriesId, pages } = open.book;
  keep(id, { page });
  // The page is stored with the book too, for when it next opens without a network.
  owned.set(owned.get().map(book => (book.id === id ? { ...book, page } : book)));
  // Without a network, or with sync turned off, the progress stays on the phone.
  const isSynced =
    settings.get().isReadingProgressSyncEnabledOnViewer &&
    (await askStore('read', { id, page, pages }).then(
      () => true,
      () => false,
    ));
  if (isSynced && keptOf(id).page === page) keep(id, { page: undefined });
  // These events follow the sync, since the app then requests the progress and the rental's end from the store.
  const closed = { id, ...(seriesId && { seriesId }) };
  emit('RNLibraryManager', 'bookClosed', { ...closed, isUseSeries: Boolean(seriesId) });
  if (isSynced) emit('RNLibraryManager', 'readingProgressSyncCompleted', closed);
}
