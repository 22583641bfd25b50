import type { InterestContentsWithLibraryBook } from './followed-titles/items';
import type { MagicBook, MagicContent } from './magic-book';
import type { RecentRecordWithLibraryBook } from './recently-read/items';

declare module '#/store/slice-models' {
  interface SliceModels {
    book: MagicBook;
    followedTitle: InterestContentsWithLibraryBook;
    lastReadContents: MagicContent;
    recentRead: RecentRecordWithLibraryBook;
  }
}
