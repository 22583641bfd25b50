import type { Call } from '../exchange.ts';

const LARGEST_PAGE = 200;

export const whole = (text: string | undefined, fallback: number) => (/^\d+$/.test(text ?? '') ? Number(text) : fallback);

export const pageSize = ({ query }: Call, usual: number) => Math.min(Math.max(1, whole(query.limit, usual)), LARGEST_PAGE);

/** Some of a list, and where its neighbours are: addresses on this server, encoded as a whole. */
export function cutList<T>({ path, query }: Call, items: readonly T[], start: number, size: number) {
  const offset = Math.min(start, items.length);
  const end = Math.min(offset + size, items.length);
  const { checkpoint: _, ...asked } = query;
  const page = (from: number, to: number) =>
    from < to ? encodeURIComponent(`${path}?${new URLSearchParams({ ...asked, offset: String(from), limit: String(to - from) })}`) : null;
  return {
    items: items.slice(offset, end),
    pagination: { nextPage: page(end, Math.min(end + size, items.length)), prevPage: page(Math.max(0, offset - size), offset) },
  };
}
