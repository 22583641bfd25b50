import { ContentsLayoutStyle } from '#/api/book-styles';
import type { LinkedContents } from '#/api/linked-contents';
import { getCoverInfo, getDisplayCoverUrl } from '#/models/book/covers';
import type { MagicBook } from '#/models/book/magic-book';
import { type LinkedContentsItem, LinkedContentsType } from '../../page-props';

/** Animations have no picture, so they get the book's cover. */
export const convertLinkedContents = (
  { animations, books }: LinkedContents,
  { displayCoverUrl }: Pick<MagicBook, 'displayCoverUrl'>,
): LinkedContentsItem[] => [
  ...(books ?? []).map(book => ({
    coverUrl: getDisplayCoverUrl(getCoverInfo(book, book.style.layout === ContentsLayoutStyle.EBook).coverUrls),
    id: book.bookId,
    isAdultsOnly: book.adultsOnly,
    subtitle: book.extraBookMetadata?.mappedCategory?.text ?? '',
    title: book.serial?.title || book.title,
    type: LinkedContentsType.BOOKS,
  })),
  ...(animations ?? []).map(({ title, tuxeloId }) => ({
    coverUrl: displayCoverUrl,
    id: String(tuxeloId),
    isAdultsOnly: false,
    subtitle: '턱셀로에서 애니메이션 보기',
    title,
    type: LinkedContentsType.TUXELO,
  })),
];
