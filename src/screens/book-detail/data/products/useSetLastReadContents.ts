/*
 * Notes the last read episode of one page in the shared map, leaving the entries of other pages as
 * they are.
 */
import type { MagicContent } from '#/models/book/magic-book';
import { useSlice } from '#/store/useQuerySelector';

export function useSetLastReadContents(selectorKey: string) {
  const { write } = useSlice('LastReadContentsMap');
  return (contents: MagicContent): void =>
    write(map => {
      const noted = map[selectorKey];
      // The expiration date counts too, so the same episode with a longer rental is written again.
      // Otherwise the old map object is returned and nothing changes.
      const isNoted = noted?.bookId === contents.bookId && noted.ownership?.expirationDate === contents.ownership?.expirationDate;
      return isNoted ? map : { ...map, [selectorKey]: contents };
    });
}
