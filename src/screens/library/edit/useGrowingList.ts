import { useState } from 'react';
import { listOnce } from '#/models/library/stable-list';

interface Pages<Book> {
  books: readonly Book[];
  itemCount: number;
}

/** Keeps the items of an edit screen in place, even if the list behind loads or drops some meanwhile. */
export function useGrowingList<Book>({ books, itemCount }: Pages<Book>, keyOf: (book: Book) => string) {
  const [known, setKnown] = useState({ books, itemCount, items: books });
  if (known.books !== books) {
    setKnown({ books, itemCount: itemCount || known.itemCount, items: listOnce([...known.items, ...books], keyOf) });
  }
  return { itemCount: itemCount || known.itemCount, items: known.items };
}
