import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';
import type { ResourceBook } from './resource-book';

export type AuthorBooks = StoreAnswer<{ authorBooks: ResourceBook[]; pagination?: object }>;

/** The query names the author, as `buildSearchQuery` writes it. */
export const getAuthorBooks = ({ query }: { query: string }) =>
  VarazudedUrodudEru.get<AuthorBooks>({ url: 'v1/authors', params: { camelCase: true, query } });
