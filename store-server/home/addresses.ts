import { mainBook } from '../catalogue/books.ts';
import type { ListQuery } from '../catalogue/lists.ts';
import { imageUrl } from '../catalogue/resource-book.ts';
import type { Work } from '../catalogue/works.ts';
import { hostOf } from '../hosts.ts';
import { artOf } from '../pictures/art.ts';

type Query = ListQuery | Record<string, string | number>;

const textOf = (query: Query) =>
  new URLSearchParams(Object.entries(query).map(([name, value]): [string, string] => [name, String(value)])).toString();

const deepLink = (route: string, ...parts: string[]) => `quvo://${[route, ...parts.map(encodeURIComponent)].join('/')}`;

export function addresses(domain: string) {
  // `camel_case` is spread last, so no query can switch it off.
  const api = (path: string, query: Query = {}) => `https://${hostOf('api', domain)}${path}?${textOf({ ...query, camel_case: 'true' })}`;
  const web = (path: string, query: Query = {}) => `https://${domain}${path}${Object.keys(query).length ? `?${textOf(query)}` : ''}`;
  return {
    api,
    web,
    picture: (path: string) => imageUrl(domain, path),
    art: (...of: Parameters<typeof artOf>) => imageUrl(domain, artOf(...of).path),
    books: (query: Query) => api('/v2/book-list', query),
    ranking: (query: Query) => api('/v2/rankings', query),
    slots: (query: Query) => api('/v2/slots', query),
    book: (work: Work) => web(`/books/${mainBook(work).id}`),
    event: (name: string) => web(`/event/${name}`),
    keyword: (genre: string, query: Query = {}) => web(`/keyword-finder/${genre}`, query),
    /** Deep link to a page of the store home. */
    home: (genre: string, tab = '', page = '') => deepLink('GenreHome', ...[genre, tab, page].filter(Boolean)),
    view: (name: string, title: string) => deepLink('ViewHome', `views/${name}`, title),
  };
}

export type Addresses = ReturnType<typeof addresses>;
