/*
 * Loads the volumes of a set and joins them with the phone's records. The query stores the volumes
 * and records side by side, and the conversion into books happens when the data is selected. The
 * phone is asked only during a load, so the stored records are as old as the volumes.
 */
import type { Pagination } from '#/api/products';
import type { SellingBook } from '#/api/products';
import { getSets, type SetsResponse } from '#/api/sets';
import type { DownloadedItem } from '#/bridges/host-contract';
import { convertProductListToMagicBooks } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { fetchLibraryRecords } from './library-records';

interface SetVolumes {
  downloadedItems: Record<string, DownloadedItem>;
  pagination?: Pagination | null;
  productItems: SellingBook[];
}

export async function unwrapSetBooks(answer: SetsResponse | null): Promise<SetVolumes> {
  // An unsuccessful or absent answer becomes a failed query, which `hasFailed` then reports.
  if (!answer?.success) throw new Error(answer?.message);
  const { pagination, setItemBooks: productItems } = answer.data;
  // The volumes wait for the phone's records, and if that lookup fails, the whole load fails.
  return { downloadedItems: await fetchLibraryRecords(productItems), pagination, productItems };
}

export const toSetBooks = ({ downloadedItems, pagination, productItems }: SetVolumes) => ({
  pagination,
  setBooks: convertProductListToMagicBooks(productItems, downloadedItems),
});

/**
 * Shared, so that the list keeps its identity across renders while there is no data.
 */
const noBooks: MagicBook[] = [];

/** `pagination` belongs to the volumes, not to the episodes that a page may list too. */
export function useLazyLoadSetBooks(bookId: string) {
  const [fetchSetBooks, { data, hasFailed, refetch: refetchSetBooks }] = useLazyQuery(
    QueryKey.SetBooks(bookId),
    async () => unwrapSetBooks(await getSets({ bookId })),
    { select: toSetBooks },
  );
  return {
    data: data?.setBooks ?? noBooks,
    fetchSetBooks,
    hasFailed,
    /** A response without volumes also ends the load. */
    isPending: !data && !hasFailed,
    pagination: data?.pagination,
    refetchSetBooks,
  };
}
