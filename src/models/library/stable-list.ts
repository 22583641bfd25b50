/**
 * Appends the books that a list doesn't hold yet, so that a page which repeats some moves nothing.
 * `map` knows the position of every listed key; with an empty one the list starts afresh.
 */
export function appendNewBooks<Book>(
  listed: readonly Book[],
  map: ReadonlyMap<string, number>,
  books: readonly Book[],
  keyOf: (book: Book) => string,
  renewed: Readonly<Record<string, Book>> = {},
) {
  const positions = new Map(map);
  const list = map.size ? [...listed] : [];
  for (const book of books) {
    const key = keyOf(book);
    if (positions.has(key)) continue;
    positions.set(key, list.length);
    list.push(renewed[key] ?? book);
  }
  return { list, positions };
}

/** Each key's first book: pages repeat one that has moved on the server between two loads. */
export const listOnce = <Book>(books: readonly Book[], keyOf: (book: Book) => string): Book[] =>
  appendNewBooks([], new Map(), books, keyOf).list;
