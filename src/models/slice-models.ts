import type { InterestContentsWithLibraryBook } from './library/followed-titles/items';
import type { MagicBook, MagicContent } from './book/magic-book';

declare module '#/store/slice-models' {
  interface SliceModels {
    book: MagicBook;
    followedTitle: InterestContentsWithLibraryBook;
    lastReadContents: MagicContent;
  }
}
