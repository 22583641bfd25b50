import type { AutoChargeKind } from './readers/reader.ts';

/**
 * How the stand-in phone reaches and steers the stand-in store.
 *
 * Every request goes to `/~store/<context>/<host name>/<path>`: the app's own URL "https://<host name>/<path>"
 * with its origin folded into the path. `<context>` is a short random text that the phone keeps; each context
 * has its own state and its own cookies, so tests run side by side.
 * The host name "control" answers the calls of this file (JSON both ways).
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
  /** Close the connection without an answer. */
  drop?: boolean;
  /** How many requests it counts for; without it, all until `reset`. */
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
  /** Where the user stopped reading; 1 in a book that was never opened. */
  page: number;
  isAdultsOnly: boolean;
  isComic: boolean;
  isWebtoon: boolean;
  isTrial: boolean;
  ownership: { type: string; expirationDate: string | null } | null;
}

/** Path below "control" → [what is sent, what comes back]. GET where nothing is sent, POST elsewhere. */
export interface Control {
  requests: [void, StoreRequest[]];
  'clear-requests': [Record<string, never>, null];
  answer: [{ match: Match; reply: Reply }, null];
  /** As `answer`, but what it fits waits until the number that comes back is released. */
  hold: [{ match: Match; reply: Reply }, number];
  /** What waits is answered, and what follows waits no more. */
  release: [{ hold: number }, null];
  /** How many requests wait now. */
  held: [void, number];
  /** Takes back every `answer` and `hold`; users and their data stay. */
  reset: [Record<string, never>, null];
  users: [void, { name: string; label: string }[]];
  /** Sets or drops the session cookie; answers the signed-in user as the phone's account module gives it. */
  login: [{ user: string | null }, { idx: number; id: string; name: string } | null];
  /** The phone's token renewal: status 401 when the session is gone or refusal was asked for. */
  renew: [Record<string, never>, null];
  /** The access token runs out: 401 for everything until it is renewed. `refuse` makes renewals fail too. */
  expire: [{ refuse?: boolean }, null];
  /** What the signed-in user owns. */
  library: [void, LibraryEntry[]];
  /** Any book of the catalogue, owned or not. */
  book: [{ id: string }, LibraryEntry | null];
  /** What stands on a page of a book without pictures. */
  text: [{ id: string; page: number }, string[]];
  /** Cash was charged in the phone's own payment flow; answers the new balance. */
  charge: [{ won: number }, { cash: number }];
  /** Answers the sum of an automatic charge, after changing it to `won` where that is given: null cancels it. */
  'auto-charge': [{ kind: AutoChargeKind; won?: number | null }, number | null];
  /** The reader was closed on this page. */
  read: [{ id: string; page: number; pages: number }, null];
}
