import type { InterestContentsWithLibraryBook } from './library/followed-titles/items';
import type { MagicBook, MagicContent } from './book/magic-book';
import type { RecentRecordWithLibraryBook } from './library/recently-read/items';

declare module '#/store/slice-models' {
  interface SliceModels {
    book: MagicBook;
    followedTitle: InterestContentsWithLibraryBook;
    lastReadContents: MagicContent;
    recentRead: RecentRecordWithLibraryBook;
  }
}
