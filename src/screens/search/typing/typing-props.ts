import type { InstantBook } from '#/api/search';

export interface TypingPageProps {
  books: readonly InstantBook[];
  isAdultExclude: boolean;
  onToggleAdultExclude: () => void;
  onPressBook: (book: InstantBook, index: number) => void;
  /** Called on a press beside all items or a drag, to close the keyboard. */
  onPressBackground: () => void;
}
