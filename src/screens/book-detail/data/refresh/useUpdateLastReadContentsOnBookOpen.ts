/*
 * Records an opened book in two places: the last-read contents of the page's book and the product
 * items stored under its `selectorKey`.
 */
import type { MagicBook } from '#/models/book/magic-book';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { toLastReadContents } from '../products/find-last-read';
import { useSetLastReadContents } from '../products/useSetLastReadContents';
import { updateOpenedItem } from './opened-book';
import { useOpenedBook } from './useOpenedBook';

/** Also updates the row of the opened episode. */
export function useUpdateLastReadContentsOnBookOpen(book: MagicBook): void {
  const { selectorKey } = book;
  const setLastReadContents = useSetLastReadContents(selectorKey);
  const { write: setProductItems } = useSlice('ContentsProductItemsMap');

  useOpenedBook(book, opened => {
    const { id: bookId, isAdultsOnly, isTrial, ownership, title } = opened;
    const isSameUser = followUser();
    const content = { bookId, isAdultsOnly, isOpened: true, isTrial, ownership: ownership ?? undefined, title };
    // The conversion is asynchronous, so its result is dropped if the user has changed since the
    // book was opened.
    void toLastReadContents(content).then(contents => isSameUser() && setLastReadContents(contents));
    setProductItems(map => {
      // Without items under this key, the same map is returned and the state stays as it was.
      const items = map[selectorKey];
      return items ? { ...map, [selectorKey]: updateOpenedItem(items, opened) } : map;
    });
  });
}
