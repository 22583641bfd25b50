import type { InstantBook } from '#/api/search';

export interface TypingPageProps {
  books: readonly InstantBook[];
  isAdultExclude: boolean;
  onToggleAdultExclude: () => void;
  onPressBook: (book: InstantBook, index: number) => void;
  /** A press beside everything, or a drag: the keyboard is in the way. */
  onPressBackground: () => void;
}
