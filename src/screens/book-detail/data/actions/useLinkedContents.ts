/*
 * Answers a press on a linked item of the book page: the press is logged first, then the item's
 * type decides between a store page opened through a URL and the contents home of the linked book.
 */
import { generateTuxeloUrl } from '#/addresses/store-page-urls';
import { Analytics } from '#/analytics/Analytics';
import { openOutside } from '#/links/open-outside';
import type { MagicBook } from '#/models/book/magic-book';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { type BookPageProps, LinkedContentsType } from '../../page-props';

export function useLinkedContents({
  book,
  screenName,
}: {
  book: MagicBook;
  screenName: string;
}): Pick<BookPageProps, 'onPressLinkedContentsItem'> {
  const openBook = useOpenBookContentsHome();
  return {
    onPressLinkedContentsItem: ({ id, type }) => {
      const press = { currentItemId: book.delegateId, itemType: type, targetItemId: id, type: 'linked_contents' };
      Analytics.logEvent(screenName, 'select', 'section_item', press);
      // The URL takes the parent category of the page's own book, not of the linked item.
      if (type === LinkedContentsType.TUXELO) void openOutside(generateTuxeloUrl(id, book.category.parent.name));
      else openBook({ from: screenName, id, target: 'linked_contents_books' });
    },
  };
}
