import { QueryClientProvider, useQuery, useQueryClient } from '@tanstack/react-query';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { getBooks } from '#/api/books';
import { AdultVerificationStatus } from '#/api/graphql/enums';
import type { ResourceBook } from '#/api/resource-book';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { createQueryClient } from '#/store/query-client';
import { initialSlices } from '#/store/slices';

/** Ids of the stand-in store's first books. Its `featured.ts` lists their traits. */
export const KNOWN = [
  '20010001',
  '20020001',
  '20030001',
  '20040001',
  '20050001',
  '1112006',
  '20080001',
  '20090001',
  '20100001',
  '20120001',
];

/** Ids of every seventh work of the catalogue, for a varied selection. */
export const someBooks = (count: number, first = 2013) => Array.from({ length: count }, (_, index) => `${first + index * 7}0001`);

const load = async (id: string): Promise<ResourceBook[]> => {
  const answer = await getBooks(id).catch(() => undefined);
  return answer ? [answer.data.book] : [];
};

/** Renders its children once the store's books have loaded. */
export function Books({ ids, children }: { ids: readonly string[]; children: (books: MagicBook[]) => ReactNode }) {
  const { data } = useQuery({
    queryKey: ['gallery', ids],
    queryFn: async () => (await Promise.all(ids.map(load))).flat(),
    select: books => books.map(book => convertResourceBookToMagicBook({ book, isSingleBookLayoutIfNeeded: true })),
  });
  return data ? children(data) : null;
}

/** Renders its children for a user whose age is verified. */
export function VerifiedAdult({ children }: PropsWithChildren) {
  const outer = useQueryClient();
  const [client] = useState(() => {
    const own = createQueryClient();
    own.setQueryData(['Settings'], outer.getQueryData(['Settings']));
    own.setQueryData(['Account'], { ...initialSlices.Account, adultVerificationStatus: AdultVerificationStatus.Verified });
    return own;
  });
  return <QueryClientProvider client={client}>{children}</QueryClientProvider>;
}
