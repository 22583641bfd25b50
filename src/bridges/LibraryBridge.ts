import { NativeEventEmitter, NativeModules } from 'react-native';
import { ListenerList } from '#/base/ListenerList';
import { eventRegistrations, fire } from '#/bridges/host-module';

const RNLibraryManagerEvent = {
  BOOK_DOWNLOAD: 'bookDownload',
  BOOK_OPENED: 'bookOpened',
  BOOK_CLOSED: 'bookClosed',
  LIBRARY_TAB_CHANGED: 'libraryTabChanged',
  MAGIC_VIEW_VISIBLE_UPDATE_REQUIRED: 'magicViewVisibleUpdateRequired',
  READING_PROGRESS_SYNC_COMPLETED: 'readingProgressSyncCompleted',
  // Raised by the app alone.
  UPDATE_LAST_MODIFIED_INTEREST_BOOK: 'updateLastModifiedInterestBook',
} as const;

export const DownloadState = {
  stopped: 'stopped',
  pending: 'pending',
  waiting: 'waiting',
  downloading: 'downloading',
  failed: 'failed',
  completed: 'completed',
} as const;
export type DownloadState = (typeof DownloadState)[keyof typeof DownloadState];

type OpenFromLabel =
  | 'CONTENTS_HOME_CTA'
  | 'CONTENTS_HOME_DISCOUNT_SECTION'
  | 'CONTENTS_HOME_LIST'
  | 'CONTENTS_HOME_PREVIEW'
  | 'CONTENTS_HOME_READ_SERIAL'
  | 'IN_APP_MESSAGE'
  | 'PRODUCT_LIST'
  | 'RECENT_HOME'
  | 'DAVAVEZIZI'
  | 'SELECTABLE_PRODUCT_LIST';

/** Where a book was opened from, in the host's own words. */
export const OpenFrom: Record<OpenFromLabel, string> = NativeModules.RNAnalyticsManager.OpenFromLabels;

interface HostOwnership {
  type: string;
  expirationDate?: string | null;
}

/** The host's library record of one book. */
export interface DownloadedItem {
  id: string;
  isDownloaded: boolean;
  ownership?: HostOwnership | null;
  downloadTask?: { progress: number; state: DownloadState } | null;
  isStreamingAvailable: boolean;
  lastOpenDate?: string | null;
}

export interface OpenedBook {
  id: string;
  /** Absent for a single book. */
  seriesId?: string | null;
  title: string;
  /** The series' title. */
  delegateTitle?: string | null;
  /** A user's file, not a store book. */
  isLocal: boolean;
  isTrial: boolean;
  isAdultsOnly: boolean;
  ownership?: HostOwnership | null;
}

export interface ClosedBook {
  id: string;
  seriesId?: string | null;
  isUseSeries: boolean;
}

export interface SyncedBook {
  id: string;
  seriesId?: string | null;
}

interface LastReadBook {
  id: string;
  title: string;
  isAdultsOnly: boolean;
  isComic: boolean;
  isWebtoon: boolean;
  isTrial: boolean;
  ownership?: HostOwnership | null;
}

export interface InterestBookChange {
  bookId: string;
  /** The book's followed-title entry as the server gives it; none when it is no longer followed. */
  interestBook?: unknown;
  isUseSeries?: boolean;
  seriesId?: string | null;
}

interface PurchaseRequest {
  bookId: string;
  needsOpenBook: boolean;
  from: string;
  /** Where the reader opens. */
  initialLocation?: unknown;
  completion?: (result: unknown) => void;
}

interface LibraryModule {
  addListener(name: string): void;
  removeListeners(count: number): void;
  fetchBooks(ids: readonly string[]): Promise<Record<string, DownloadedItem>>;
  addBookDownloadEventListener(id: string): void;
  removeBookDownloadEventListener(id: string): void;
  tryOpenBook(id: string, openFrom: string, extra?: unknown): void;
  getLastReadBook(id: string): Promise<LastReadBook | null>;
  tryPurchaseBook(id: string, needsOpenBook: boolean, from: string, initialLocation: unknown): Promise<unknown>;
  downloadBook(id: string, isFree: boolean, opensAfter: boolean, openFrom: string, extra?: unknown): void;
  downloadBooks(ids: readonly string[]): void;
  cancelDownloadBook(id: string): void;
  mySelectBooksInserted(ids: readonly string[]): void;
  mySelectBooksDeleted(ids: readonly string[]): void;
  tabMoveRequired(index: number): void;
  defaultShelfMoveRequired(): void;
  closeBook(): void;
  scrollToTop(index: number): void;
  updateDownloadStateOfNotYetRentalStarted(): void;
  resetDownloadState(id: string): void;
}

type DownloadListener = (book: DownloadedItem, isStateChanged: boolean) => void;
type InterestBookListener = (change: InterestBookChange) => void;

const host: LibraryModule = NativeModules.RNLibraryManager;
const emitter = new NativeEventEmitter(host);
const registration = eventRegistrations(emitter);
const Event = RNLibraryManagerEvent;

const opened = new ListenerList<[OpenedBook]>();
const closed = new ListenerList<[ClosedBook]>();
const synced = new ListenerList<[SyncedBook]>();

/** What names no book concerns nobody. */
const tell =
  <Payload extends { id: string }>(listeners: ListenerList<[Payload]>) =>
  (payload?: Payload | null): void => {
    if (payload?.id) listeners.call(payload);
  };

export class LibraryBridge {
  static emitter = emitter;
  static bookDownloadEventListeners = new Map<string, DownloadListener[]>();
  static lastModifiedInterestBookListeners = new Map<string, InterestBookListener>();

  /** One dispatcher an event; others must not subscribe to these five names on the emitter. */
  static initialize(): void {
    const dispatchers: [string, (payload: never) => void][] = [
      [Event.BOOK_DOWNLOAD, LibraryBridge.dispatchDownload],
      [Event.BOOK_OPENED, tell(opened)],
      [Event.BOOK_CLOSED, tell(closed)],
      [Event.READING_PROGRESS_SYNC_COMPLETED, tell(synced)],
      [Event.UPDATE_LAST_MODIFIED_INTEREST_BOOK, LibraryBridge.dispatchInterestBook],
    ];
    for (const [name, dispatch] of dispatchers) {
      emitter.removeAllListeners(name);
      emitter.addListener(name, dispatch as (payload: unknown) => void);
    }
  }

  private static dispatchDownload = (event?: { book?: DownloadedItem | null; isStateChanged: boolean } | null) => {
    if (!event?.book) return;
    const { book, isStateChanged } = event;
    for (const listener of LibraryBridge.bookDownloadEventListeners.get(book.id) ?? []) {
      listener(book, isStateChanged);
    }
    // The host renews its own record of a finished book when it is asked for it.
    if (book.downloadTask?.state === DownloadState.completed) fire(LibraryBridge.fetchBooks([book.id]));
  };

  private static dispatchInterestBook = (change: InterestBookChange) => {
    for (const listener of Array.from(LibraryBridge.lastModifiedInterestBookListeners.values())) listener(change);
  };

  /** 0 recently read, 1 shelf, 2 purchased books, 3 followed titles. */
  static registerLibraryTabChangedEventListener = registration<number>(Event.LIBRARY_TAB_CHANGED);
  /** Whether the lists that the app draws over the native shelf must be visible. */
  static registerMagicViewVisibleUpdateRequiredEventListener = registration<boolean>(Event.MAGIC_VIEW_VISIBLE_UPDATE_REQUIRED);

  static fetchBooks = (ids: readonly string[] = []) => host.fetchBooks(ids);

  static addBookDownloadEventListener(id: string, listener: DownloadListener): void {
    const listeners = LibraryBridge.bookDownloadEventListeners.get(id);
    LibraryBridge.bookDownloadEventListeners.set(id, [...(listeners ?? []), listener]);
    if (!listeners) fire(host.addBookDownloadEventListener(id));
  }

  static removeBookDownloadEventListener(id: string, listener: DownloadListener): void {
    const rest = LibraryBridge.bookDownloadEventListeners.get(id)?.filter(other => other !== listener);
    if (rest?.length) {
      LibraryBridge.bookDownloadEventListeners.set(id, rest);
      return;
    }
    LibraryBridge.bookDownloadEventListeners.delete(id);
    fire(host.removeBookDownloadEventListener(id));
  }

  /** One listener a key: a second one is not stored, and its remover does nothing. */
  static addLastModifiedInterestBookListener(key: string, listener: InterestBookListener): () => void {
    if (LibraryBridge.lastModifiedInterestBookListeners.has(key)) return () => {};
    LibraryBridge.lastModifiedInterestBookListeners.set(key, listener);
    return () => LibraryBridge.removeLastModifiedInterestBookListener(key);
  }

  static removeLastModifiedInterestBookListener(key: string): void {
    LibraryBridge.lastModifiedInterestBookListeners.delete(key);
  }

  static updateLastModifiedInterestBook = (change: InterestBookChange) => emitter.emit(Event.UPDATE_LAST_MODIFIED_INTEREST_BOOK, change);

  static addBookOpenEventListener = opened.add.bind(opened);
  static removeBookOpenEventListener = opened.remove.bind(opened);
  static addBookCloseEventListener = closed.add.bind(closed);
  static removeBookCloseEventListener = closed.remove.bind(closed);
  static addReadingProgressSyncCompletedEventListener = synced.add.bind(synced);
  static removeReadingProgressSyncCompletedEventListener = synced.remove.bind(synced);

  static tryOpenBook = (id: string, openFrom: string, extra?: unknown) => fire(host.tryOpenBook(id, openFrom, extra));
  static getLastReadBook = (bookOrSeriesId: string) => host.getLastReadBook(bookOrSeriesId);

  static tryPurchase({ bookId, needsOpenBook, from, initialLocation = null, completion }: PurchaseRequest): void {
    fire(host.tryPurchaseBook(bookId, needsOpenBook, from, initialLocation).then(completion));
  }

  /** `isFree`: the book costs nothing and is not owned yet. `opensAfter`: open the reader when it is ready. */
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

LibraryBridge.initialize();
