import { LibraryBridge } from '#/bridges/LibraryBridge';
import { convertLastReadContentToMagicContent, type LastReadContent } from '#/models/book/last-read-content';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';

/** Notes the last read episode of a page. */
export function useSetLastReadContents(selectorKey: string) {
  const { write } = useSlice('LastReadContentsMap');
  return async (content: LastReadContent): Promise<void> => {
    const { bookId, ownership } = content;
    const isSameUser = followUser();
    const records = await LibraryBridge.fetchBooks([bookId]).catch(() => undefined);
    if (!isSameUser()) return;
    write(map => {
      const noted = map[selectorKey];
      const isNoted = noted?.bookId === bookId && noted.ownership?.expirationDate === ownership?.expirationDate;
      return isNoted ? map : { ...map, [selectorKey]: convertLastReadContentToMagicContent(content, records?.[bookId]) };
    });
  };
}
