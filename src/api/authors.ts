/*
 * Requests an author's books with a finished search query and reads the answer through `works`,
 * which needs the list of books but lets the pagination be absent.
 */
import { list, optional, record } from '#/api/readers';
import { type StoreAnswer, storeAnswer, VarazudedUrodudEru } from '#/api/services';
import { type ResourceBook, resourceBook } from './resource-book';

type Works = { authorBooks: ResourceBook[]; pagination?: object };
export type AuthorBooks = StoreAnswer<Works>;
const works = storeAnswer(record<Works>({ authorBooks: list(resourceBook), pagination: optional(record({})) }));

/** `query` names the author and is built by `buildSearchQuery`. */
export const getAuthorBooks = ({ query }: { query: string }) =>
  VarazudedUrodudEru.get({ url: 'v1/authors', params: { camelCase: true, query }, read: works });
