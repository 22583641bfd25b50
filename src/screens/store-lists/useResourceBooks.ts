import { getResourceItems, type ResourceItemsAnswer } from '#/api/store-home-views';
import { convertListBooks } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { useBookPages } from '#/models/book/useBookPages';

type Answer = ResourceItemsAnswer['data'];

const readItems = ({ items }: Answer) => convertListBooks((items ?? []).map(({ book }) => book));

interface Source {
  isKept?: boolean;
  queryKey: readonly unknown[];
  loadFirst(): Promise<ResourceItemsAnswer | null>;
  readBooks?(answer: Answer): MagicBook[];
}

/** Loads the first page with `loadFirst`, and later ones from the address in each response. */
export const useResourceBooks = ({ loadFirst, readBooks = readItems, ...source }: Source) =>
  useBookPages({
    ...source,
    loadPage: async address => {
      const data = (await (address ? getResourceItems(address) : loadFirst()))?.data;
      return { books: data ? readBooks(data) : [], nextPage: data?.pagination?.nextPage, total: data?.total ?? 0 };
    },
  });
