/*
 * Builds the line of text that describes a book by its date and length. Empty parts are filtered
 * out, so no comma is left over.
 */
import { getDisplayShortDateString } from '#/base/date';
import { getCharacterCount, getNumberWithComma } from '#/base/price-and-count-text';
import type { MagicBook } from '#/models/book/magic-book';
import { getFileSizeMB } from '#/ui/downloads/file-size';

/**
 * The first known measure wins, and zero counts as unknown. Webtoons skip their page count: 70
 * pages and 12,340 KB give 12.3MB.
 */
function getLength({ characterCount, pageCount, size, webtoon }: MagicBook['file']): string {
  if (characterCount) return `약 ${getCharacterCount(characterCount)}자`;
  if (pageCount && !webtoon) return `${getNumberWithComma(pageCount)}쪽`;
  return size ? `${getFileSizeMB(size, 'KB', 1)}MB` : '';
}

/** Returns the release date, and the length in characters, pages or megabytes. */
export const getBookDescription = ({ file, registrationDate }: Pick<MagicBook, 'file' | 'registrationDate'>): string =>
  [getDisplayShortDateString(registrationDate), getLength(file)].filter(Boolean).join(', ');
