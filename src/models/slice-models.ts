/*
 * Adds two slices to the store's `SliceModels` by declaration merging, which gives them their
 * types without any code at run time.
 */
import type { MagicBook, MagicContent } from './book/magic-book';

declare module '#/store/slice-models' {
  interface SliceModels {
    book: MagicBook;
    lastReadContents: MagicContent;
  }
}
