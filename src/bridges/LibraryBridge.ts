/*
 * Connects the app with the host's book library, passing events to listeners and commands to the
 * host. Five events have one dispatcher each, set up when the module loads, which hands the
 * payload to listeners kept here in lists and maps. Downloads are watched by book id: the host is
 * told when the first listener for a book arrives and when the last one leaves. Changes of
 * followed titles are sent by the app itself and travel through the same emitter as the host's
 * events.
 */
import { ListenerList } from '#/base/ListenerList';
import { type ClosedBook, type DownloadedItem, DownloadState, type OpenedBook, type SyncedBook } from '#/bridges/host-contract';
import { eventRegistrations, fire, type HostEvents, hostEmitter, hostModule, inTime } from '#/bridges/host-module';

/**
 * Read once from the analytics module when this module loads, so the app uses the host's own
 * labels for where a book was opened.
 */
export const OpenFrom = hostModule('RNAnalyticsManager').OpenFromLabels;

export interface InterestBookChange {
  bookId: string;
  /** The server's record of the followed title. Missing if the book is no longer followed. */
  interestBook?: unknown;
  isUseSeries?: boolean;
  seriesId?: string | null;
}

interface PurchaseRequest {
  bookId: string;
  needsOpenBook: boolean;
  from: string;
  /** Where the e-book viewer opens the book. */
  initialLocation?: string | null;
  /**
   * Gets the host's result after a successful purchase. It is not called if the purchase fails.
   */
  completion?: (result: unknown) => void;
}

type DownloadListener = (book: DownloadedItem, isStateChanged: boolean) => void;
type InterestBookListener = (change: InterestBookChange) => void;

const host = hostModule('RNLibraryManager');
/**
 * The second type argument adds the event that the app sends to itself, so its payload is checked
 * like those of the host's events.
 */
const emitter = hostEmitter<'RNLibraryManager', { updateLastModifiedInterestBook: InterestBookChange }>('RNLibraryManager');
const registration = eventRegistrations(emitter);

/**
 * These lists must exist before the class below, whose static fields bind their `add` methods
 * while the class is being defined.
 */
const opened = new ListenerList<[OpenedBook]>();
const closed = new ListenerList<[ClosedBook]>();
const synced = new ListenerList<[SyncedBook]>();

/** Ignores events without a book id. */
const tell =
  <Payload extends { id: string }>(listeners: ListenerList<[Payload]>) =>
  (payload?: Payload | null): void => {
    // An empty id is treated like a missing one.
    if (payload?.id) listeners.call(payload);
  };

export class LibraryBridge {
  static emitter = emitter;
  /**
   * An id has an entry just as long as it has listeners, and that entry decides whether the host
   * must be told. Arrays in it are replaced, not changed in place.
   */
  static bookDownloadEventListeners = new Map<string, DownloadListener[]>();
  /**
   * Listeners by the key that their owner chose, which is not a book id: each of them gets the
   * changes of every title.
   */
  static lastModifiedInterestBookListeners = new Map<string, InterestBookListener>();

  /** Registers the only listener of five events. Other code must not subscribe to them on the emitter. */
  static initialize(): void {
    const dispatch: typeof emitter.addListener = (name, dispatcher) => {
      // Removing the earlier dispatcher first means that a repeated `initialize` doesn't deliver
      // events twice.
      emitter.removeAllListeners(name);
      return emitter.addListener(name, dispatcher);
    };
    dispatch('bookDownload', LibraryBridge.dispatchDownload);
    dispatch('bookOpened', tell(opened));
    dispatch('bookClosed', tell(closed));
    dispatch('readingProgressSyncCompleted', tell(synced));
    dispatch('updateLastModifiedInterestBook', change => LibraryBridge.dispatchInterestBook(change!));
  }

  private static dispatchDownload = (event?: HostEvents<'RNLibraryManager'>['bookDownload'] | null) => {
    if (!event?.book) return;
    const { book, isStateChanged } = event;
    // Adding or removing a listener stores a new array, so a listener that unsubscribes during
    // this loop doesn't make it skip the next one. Without listeners the loop is empty, but a
    // finished book is still fetched below.
    for (const listener of LibraryBridge.bookDownloadEventListeners.get(book.id) ?? []) {
      listener(book, isStateChanged);
    }
    // The host updates its own record of a finished book when the app requests it.
    if (book.downloadTask?.state === DownloadState.completed) fire(LibraryBridge.fetchBooks([book.id]));
  };

  private static dispatchInterestBook = (change: InterestBookChange) => {
    // Loops over a copy, because a map visits entries that are added during the loop: a listener
    // registered by another one would otherwise get this same change.
    for (const listener of Array.from(LibraryBridge.lastModifiedInterestBookListeners.values())) listener(change);
  };

  static registerLibraryTabChangedEventListener = registration('libraryTabChanged');
  /** Whether the app's own lists must be visible over the native shelf. */
  static registerMagicViewVisibleUpdateRequiredEventListener = registration('magicViewVisibleUpdateRequired');

  static fetchBooks = (ids: readonly string[] = []) => inTime(host.fetchBooks(ids), 'fetchBooks');

  /**
   * Shares one registration with the host among all listeners of a book. The returned function
   * removes the listener and ends that registration after the last one.
   */
  static addBookDownloadEventListener(id: string, listener: DownloadListener): () => void {
    const listeners = LibraryBridge.bookDownloadEventListeners.get(id);
    LibraryBridge.bookDownloadEventListeners.set(id, [...(listeners ?? []), listener]);
    // `listeners` is the state before this call, so undefined means that this is the first
    // listener for the book.
    if (!listeners) fire(host.addBookDownloadEventListener(id));
    return () => {
      // Compares by identity and drops each match, so separate subscriptions to one book need
      // separate functions.
      const rest = LibraryBridge.bookDownloadEventListeners.get(id)?.filter(other => other !== listener);
      // With listeners A and B, removing A leaves [B] and stops here. Removing B leaves an empty
      // list, whose length 0 leads on to the host call.
      if (rest?.length) {
        LibraryBridge.bookDownloadEventListeners.set(id, rest);
        return;
      }
      LibraryBridge.bookDownloadEventListeners.delete(id);
      fire(host.removeBookDownloadEventListener(id));
    };
  }

  /** Keeps one listener for each key. A second one is ignored, and its unsubscribe function does nothing. */
  static addLastModifiedInterestBookListener(key: string, listener: InterestBookListener): () => void {
    if (LibraryBridge.lastModifiedInterestBookListeners.has(key)) return () => {};
    LibraryBridge.lastModifiedInterestBookListeners.set(key, listener);
    // `void` drops the boolean that `delete` returns, to match the declared type.
    return () => void LibraryBridge.lastModifiedInterestBookListeners.delete(key);
  }

  /**
   * Takes the way through the emitter to `dispatchInterestBook`, so the listeners have run when
   * this returns.
   */
  static updateLastModifiedInterestBook = (change: InterestBookChange) => emitter.emit('updateLastModifiedInterestBook', change);

  /**
   * Bound, because callers use these as plain functions and `add` would lose its list.
   */
  static addBookOpenEventListener = opened.add.bind(opened);
  static addBookCloseEventListener = closed.add.bind(closed);
  static addReadingProgressSyncCompletedEventListener = synced.add.bind(synced);

  static tryOpenBook = (id: string, openFrom: string, extra?: unknown) => fire(host.tryOpenBook(id, openFrom, extra));
  static getLastReadBook = (bookOrSeriesId: string) => inTime(host.getLastReadBook(bookOrSeriesId), 'getLastReadBook');

  static tryPurchase({ bookId, needsOpenBook, from, initialLocation = null, completion }: PurchaseRequest): void {
    // A rejection skips `completion`. Without a `completion`, `then` simply passes the result on.
    fire(host.tryPurchaseBook(bookId, needsOpenBook, from, initialLocation).then(completion));
  }

  static downloadBook = (id: string, isFree: boolean, opensAfter: boolean, openFrom: string, extra?: unknown) =>
    fire(host.downloadBook(id, isFree, opensAfter, openFrom, extra));
  static downloadBooks = (ids: readonly string[]) => fire(host.downloadBooks(ids));
  static cancelDownloadBook = (id: string) => fire(host.cancelDownloadBook(id));
  static mySelectBooksInserted = (ids: readonly string[]) => fire(host.mySelectBooksInserted(ids));
  static mySelectBooksDeleted = (ids: readonly string[]) => fire(host.mySelectBooksDeleted(ids));
  static tabMoveRequired = (index: number) => fire(host.tabMoveRequired(index));
  static defaultShelfMoveRequired = () => fire(host.defaultShelfMoveRequired());
  static closeBook = () => fire(host.closeBook());
  static scrollToTop = (index: number) => fire(host.scrollToTop(index));
  static updateDownloadStateOfNotYetRentalStarted = () => fire(host.updateDownloadStateOfNotYetRentalStarted());
  static resetDownloadState = (id: string) => fire(host.resetDownloadState(id));
}

// Must follow the class: the dispatchers are static fields, which exist only once the class has
// been defined. Importing this module is therefore enough to start the delivery of events.
LibraryBridge.initialize();
