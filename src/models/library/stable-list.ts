/** Keeps the first book of each key. Pages repeat a book that has moved on the server between two loads. */
export function listOnce<Book>(books: readonly Book[], keyOf: (book: Book) => string): Book[] {
  const listed = new Set<string>();
  return books.filter(book => {
    const key = keyOf(book);
    return !listed.has(key) && listed.add(key);
  });
}
