import type { ResourceItemsAnswer } from '#/api/store-home-views';
import type { MagicBook } from '#/models/book/magic-book';
import { convertStoreHomeBooks } from '#/models/store-home/section-items';

const LONGEST_TITLE = 20;

/** Joins the reader's id and the postfix to a title. The id is shortened if the title would be too long. */
function getReaderTitle({ postfix, userId }: { postfix: string; userId: string }): string {
  const room = Math.max(0, LONGEST_TITLE - postfix.length);
  return `${userId.length > room ? `${userId.slice(0, room)}...` : userId}${postfix}`;
}

interface LoadedBooks {
  items: MagicBook[];
  /** Empty if the list has no title of its own. */
  title: string;
}

export function readBooks(answer: ResourceItemsAnswer | null): LoadedBooks {
  if (!answer?.success) return { items: [], title: '' };
  const { items, title } = answer.data;
  return { items: convertStoreHomeBooks(items), title: title ? getReaderTitle(title) : '' };
}
