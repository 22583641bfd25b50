/** `{ author: [1, 2], order: ['rating'] }` gives "author:1 and author:2 and order:rating"; empty values add nothing. */
export function buildSearchQuery(terms: Record<string, readonly unknown[]>) {
  return Object.entries(terms)
    .flatMap(([key, values]) => values.filter(Boolean).map(value => `${key}:${value}`))
    .join(' and ');
}
