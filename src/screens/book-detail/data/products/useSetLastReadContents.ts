import type { MagicContent } from '#/models/book/magic-book';
import { useSlice } from '#/store/useQuerySelector';

/** Returns a function that stores the last read episode of a page. */
export function useSetLastReadContents(selectorKey: string) {
  const { write } = useSlice('LastReadContentsMap');
  return (contents: MagicContent): void =>
    write(map => {
      const noted = map[selectorKey];
      const isNoted = noted?.bookId === contents.bookId && noted.ownership?.expirationDate === contents.ownership?.expirationDate;
      return isNoted ? map : { ...map, [selectorKey]: contents };
    });
}
