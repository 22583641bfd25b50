import type { AutoChargeKind } from './readers/reader.ts';

/**
 * How the stand-in phone reaches and steers the stand-in store.
 *
 * Every request goes to `/~store/<context>/<host name>/<path>`, which stands for "https://<host name>/<path>".
 * `<context>` is a short random text that the phone keeps; each context has its own state and cookies, so tests run
 * side by side. The host name "control" answers the calls of this file (JSON both ways).
 */
export const STORE_PATH = '/~store';

export type Service = 'api' | 'graphql' | 'web' | 'search' | 'account' | 'reading' | 'book' | 'debug-view' | 'image' | 'other';

export interface StoreRequest {
  service: Service;
  method: string;
  /** Path without the query. */
  path: string;
  query: Record<string, string>;
  /** Parsed JSON or form; a GraphQL body has `operationName` filled in from its document. */
  body: unknown;
  headers: Record<string, string>;
  status: number;
}

export interface Match {
  service?: Service;
  method?: string;
  /** The whole path; for "graphql" the operation name, such as "Me". */
  path?: string;
}

export interface Reply {
  status?: number;
  /** A text is sent as it is, anything else as JSON. */
  body?: unknown;
  headers?: Record<string, string>;
  delay?: number;
  /** Whether to close the connection without a response. */
  drop?: boolean;
  /** Number of requests that get this reply. `undefined` means all until `reset`. */
  times?: number;
}

/** A book as the phone's own library sees it. */
export interface LibraryEntry {
  id: string;
  title: string;
  seriesId: string | null;
  seriesTitle: string | null;
  volume: number | null;
  unit: string | null;
  cover: string;
  format: string;
  pages: number;
  /** Page on which the user stopped reading; 1 if the book was never opened. */
  page: number;
  isAdultsOnly: boolean;
  isComic: boolean;
  isWebtoon: boolean;
  isTrial: boolean;
  ownership: { type: string; expirationDate: string | null } | null;
}

/** Path below "control" → [request body, response body]. Calls without a request body are GET, the others POST. */
export interface Control {
  requests: [void, StoreRequest[]];
  'clear-requests': [Record<string, never>, null];
  answer: [{ match: Match; reply: Reply }, null];
  /** Like `answer`, but matching requests wait until `release` is called with the returned number. */
  hold: [{ match: Match; reply: Reply }, number];
  /** Ends a `hold`: waiting requests get their responses, and later ones don't wait. */
  release: [{ hold: number }, null];
  /** Number of requests that wait. */
  held: [void, number];
  /** Ends every `answer` and `hold`; users and their data stay. */
  reset: [Record<string, never>, null];
  users: [void, { name: string; label: string }[]];
  /** Sets or removes the session cookie. Returns the signed-in user as the phone's account module does. */
  login: [{ user: string | null }, { idx: number; id: string; name: string } | null];
  /** Renews the access token. Responds with 401 for guests, and after `expire` with `refuse`. */
  renew: [Record<string, never>, null];
  /** Expires the access token: requests that need it get a 401 until it is renewed. `refuse` makes renewals fail too. */
  expire: [{ refuse?: boolean }, null];
  library: [void, LibraryEntry[]];
  /** Any book of the catalogue, owned or not. */
  book: [{ id: string }, LibraryEntry | null];
  /** Paragraphs on one page of a book without pictures. */
  text: [{ id: string; page: number }, string[]];
  /** Adds cash charged in the phone's own payment flow, and returns the new balance. */
  charge: [{ won: number }, { cash: number }];
  /** Returns the amount of an automatic charge, after setting it to `won` if given; `null` cancels the charge. */
  'auto-charge': [{ kind: AutoChargeKind; won?: number | null }, number | null];
  /** Saves the page on which the user closed the e-book viewer. */
  read: [{ id: string; page: number; pages: number }, null];
}
