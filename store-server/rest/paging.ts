/*
 * Reads offset and limit from the query, and cuts lists into pages with links to their neighbours.
 */
import type { Call } from '../exchange.ts';

const LARGEST_PAGE = 200;

/**
 * Accepts digits alone: "-5", "1.5" and an empty text give the fallback.
 */
const whole = (text: string | undefined, fallback: number) => (/^\d+$/.test(text ?? '') ? Number(text) : fallback);

export const pageStart = ({ query }: Call) => whole(query.offset, 0);

/**
 * A limit of 0 becomes 1, and 500 becomes 200 unless the caller sets another maximum.
 */
export const pageSize = ({ query }: Call, usual: number, largest = LARGEST_PAGE) =>
  Math.min(Math.max(1, whole(query.limit, usual)), largest);

/** Returns the requested page of a list, and the URL-encoded paths of the pages before and after it. */
export function cutList<T>(call: Call, items: readonly T[], usualSize: number, start = pageStart(call)) {
  const { path, query } = call;
  const size = pageSize(call, usualSize);
  const offset = Math.min(start, items.length);
  const end = Math.min(offset + size, items.length);
  // The links carry an offset instead; a checkpoint left in them would make the product list jump
  // back to the last read book.
  const { checkpoint: _, ...asked } = query;
  const page = (from: number, to: number) =>
    from < to ? encodeURIComponent(`${path}?${new URLSearchParams({ ...asked, offset: String(from), limit: String(to - from) })}`) : null;
  // With 120 items, offset 50 and size 50, the next link asks for offset 100 and limit 20, the
  // previous one for offset 0 and limit 50. The shortened limits keep neighbouring pages from
  // overlapping.
  return {
    items: items.slice(offset, end),
    pagination: { nextPage: page(end, Math.min(end + size, items.length)), prevPage: page(Math.max(0, offset - size), offset) },
  };
}
