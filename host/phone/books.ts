import type { LibraryEntry } from '../../store-server/control';
import { emit } from '../native/modules';
import { device } from './device';
import { remembered, state } from './memory';
import { askStore } from './store';

/** The phone's library: owned books, downloads and reading progress. */

type TaskState = 'stopped' | 'pending' | 'waiting' | 'downloading' | 'failed' | 'completed';

interface Kept {
  seriesId?: string | null;
  isDownloaded?: boolean;
  lastOpenDate?: string;
  /** The last read page, until the store has it. */
  page?: number;
}

interface Task {
  progress: number;
  state: TaskState;
}

export const owned = remembered<LibraryEntry[]>('library', []);
/** Books that are on the phone without being owned. */
export const freeBooks = remembered<LibraryEntry[]>('free-books', []);
export const kept = remembered<Record<string, Kept>>('books', {});
export const tasks = state<Record<string, Task>>({});
/** How long a download takes, and whether it fails half way. */
export const downloads = state({ seconds: 2, fail: false });

export const keptOf = (id: string): Kept => kept.get()[id] ?? {};
const taskOf = (id: string): Task | null => tasks.get()[id] ?? null;
export const keep = (id: string, change: Kept): void => kept.set({ ...kept.get(), [id]: { ...keptOf(id), ...change } });

/** Requests the owned books from the store. Without a network, the last list stays. */
export async function refreshLibrary(): Promise<LibraryEntry[]> {
  if (device().isOnline) {
    const books = await askStore('library').catch(() => owned.get());
    if (JSON.stringify(books) !== JSON.stringify(owned.get())) owned.set(books);
  }
  return owned.get();
}

export const findBook = async (id: string): Promise<LibraryEntry | null> =>
  (await refreshLibrary()).find(book => book.id === id) ??
  (device().isOnline ? askStore('book', { id }) : (freeBooks.get().find(book => book.id === id) ?? null));

async function noteFreeBook(id: string): Promise<void> {
  const book = await findBook(id);
  if (book && !book.ownership) freeBooks.set([...freeBooks.get().filter(other => other.id !== id), book]);
}

const ownershipOf = (id: string) => owned.get().find(book => book.id === id) ?? null;

/** The book's record as the host sends it to the app. */
export function recordOf(id: string) {
  const entry = ownershipOf(id);
  const { isDownloaded = false, lastOpenDate = null } = keptOf(id);
  return {
    id,
    isDownloaded,
    ownership: entry?.ownership ?? null,
    downloadTask: taskOf(id),
    isStreamingAvailable: Boolean(entry?.isWebtoon),
    lastOpenDate,
  };
}

/** Returns the last opened book of a series, or the book itself if it was ever opened. */
export function lastOpened(bookOrSeriesId: string): string | null {
  const opened = Object.entries(kept.get())
    .filter(([id, book]) => book.lastOpenDate && (id === bookOrSeriesId || book.seriesId === bookOrSeriesId))
    .toSorted(([, a], [, b]) => b.lastOpenDate!.localeCompare(a.lastOpenDate!));
  return opened[0]?.[0] ?? null;
}

export const isKnown = (id: string): boolean => Boolean(ownershipOf(id) || keptOf(id).isDownloaded || taskOf(id));

function setTask(id: string, task: Task | null): void {
  const isStateChanged = taskOf(id)?.state !== task?.state;
  const { [id]: _, ...others } = tasks.get();
  tasks.set(task ? { ...others, [id]: task } : others);
  emit('RNLibraryManager', 'bookDownload', { book: recordOf(id), isStateChanged });
}

const STEPS = 10;
const timers = new Map<string, ReturnType<typeof setTimeout>>();
// Downloads use the real timers, even when a test fakes the app's.
const { setTimeout: after, clearTimeout: stop } = globalThis;

export function download(id: string, whenDone?: () => void): void {
  const running = taskOf(id)?.state;
  if (running === 'pending' || running === 'downloading') return;
  if (keptOf(id).isDownloaded) return whenDone?.();
  setTask(id, { progress: 0, state: 'pending' });
  const step = (progress: number) => {
    if (!device().isOnline || (downloads.get().fail && progress >= 50)) return setTask(id, { progress, state: 'failed' });
    if (progress >= 100) {
      keep(id, { isDownloaded: true });
      void noteFreeBook(id);
      setTask(id, { progress: 100, state: 'completed' });
      return whenDone?.();
    }
    setTask(id, { progress, state: 'downloading' });
    schedule(progress + 100 / STEPS);
  };
  const schedule = (progress: number) => {
    const wait = (downloads.get().seconds * 1000) / STEPS;
    timers.set(
      id,
      after(() => step(progress), wait),
    );
  };
  schedule(0);
}

export function cancelDownload(id: string): void {
  stop(timers.get(id));
  const task = taskOf(id);
  if (task && task.state !== 'completed') setTask(id, { ...task, state: 'stopped' });
}

export function forgetDownload(id: string): void {
  stop(timers.get(id));
  if (taskOf(id)) setTask(id, null);
}

export function forgetLibrary(): void {
  Object.keys(tasks.get()).forEach(forgetDownload);
  owned.set([]);
  freeBooks.set([]);
  kept.set({});
}
