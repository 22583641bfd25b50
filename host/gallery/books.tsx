import { QueryClientProvider, useQuery, useQueryClient } from '@tanstack/react-query';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { getBooks } from '#/api/books';
import { AdultVerificationStatus } from '#/api/graphql/enums';
import type { ResourceBook } from '#/api/resource-book';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { createQueryClient } from '#/store/query-client';
import { initialSlices } from '#/store/slices';

/** The store's first books, whose traits are known; see the catalogue's featured works. */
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

/** Every so many works of the catalogue, for a mixed lot. */
export const someBooks = (count: number, first = 2013) => Array.from({ length: count }, (_, index) => `${first + index * 7}0001`);

const load = async (id: string): Promise<ResourceBook[]> => {
  const answer = await getBooks(id).catch(() => undefined);
  return answer ? [answer.data.book] : [];
};

/** Draws its children with books of the store, once they are there. */
export function Books({ ids, children }: { ids: readonly string[]; children: (books: MagicBook[]) => ReactNode }) {
  const { data } = useQuery({
    queryKey: ['gallery', ids],
    queryFn: async () => (await Promise.all(ids.map(load))).flat(),
    select: books => books.map(book => convertResourceBookToMagicBook({ book, isSingleBookLayoutIfNeeded: true })),
  });
  return data ? children(data) : null;
}

/** What a user sees whose age the store has verified. */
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
