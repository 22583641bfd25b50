/*
 * Opens the book-grid page once for each entry of `RUNS`, scrolls it by the same distance and
 * prints the measurements as one table.
 */
import { measureScroll } from './scroll.mjs';

const RUNS = {
  "the toolkit's FlatList, 5,000 books": 'list=plain&count=5000',
  "the app's grid, 5,000 books": 'list=grid&count=5000',
  "the app's ranked list, 5,000 books": 'list=ranked&count=5000',
  'the windowed list, 5,000 books': 'list=windowed&count=5000',
  'the windowed list, 500 books': 'list=windowed&count=500',
};

/** Scroll distance: a fifth of the way through 5,000 books, which takes 20 seconds. */
const POINTS = 100_000;

export default async function bookGrid({ browser, serve }) {
  const page = await serve('bench/lists.html');
  const results = {};
  for (const [name, query] of Object.entries(RUNS)) {
    // Awaited one by one, so that the runs don't compete for the processor.
    results[name] = await measureScroll(browser, `${page}?page=book-grid&${query}`, { points: POINTS });
  }
  console.table(results);
}
