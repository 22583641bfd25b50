import { ACCOUNTS } from './accounts.ts';
import type { Match, Reply, StoreRequest } from './control.ts';
import type { Comment } from './readers/comments.ts';
import { createGuest, createReader, type Reader } from './readers/reader.ts';

/** Keeps requests waiting until `release` is called. */
export class Hold {
  /** Callbacks of the waiting requests; `null` after the release. */
  waiting: (() => void)[] | null = [];

  pass = () => new Promise<void>(resolve => (this.waiting ? this.waiting.push(resolve) : resolve()));

  release() {
    this.waiting?.forEach(goOn => goOn());
    this.waiting = null;
  }
}

interface ForcedAnswer {
  match: Match;
  reply: Reply;
  hold?: Hold;
  left: number;
}

/** State of the store for one phone. */
export interface World {
  /** Path below which the phone reaches its store; the session cookie is valid only there. */
  base: string;
  requests: StoreRequest[];
  forced: ForcedAnswer[];
  holds: Hold[];
  isTokenExpired: boolean;
  isRenewalRefused: boolean;
  readers: Map<string, Reader>;
  deletedAccounts: Set<string>;
  /** Comments on the episodes of each serial, by its code. */
  comments: Map<number, Comment[]>;
}

const worlds = new Map<string, World>();

export function worldOf(base: string): World {
  let world = worlds.get(base);
  if (!world) {
    world = {
      base,
      requests: [],
      forced: [],
      holds: [],
      isTokenExpired: false,
      isRenewalRefused: false,
      readers: new Map(),
      deletedAccounts: new Set(),
      comments: new Map(),
    };
    worlds.set(base, world);
  }
  return world;
}

export const accountsOf = (world: World) => ACCOUNTS.filter(({ name }) => !world.deletedAccounts.has(name));

export function deleteAccount(world: World, name: string): void {
  world.deletedAccounts.add(name);
  world.readers.delete(name);
}

/** Returns a guest's data if there is no such account. */
export function readerOf(world: World, accountName?: string): Reader {
  const account = accountsOf(world).find(({ name }) => name === accountName);
  const name = account?.name ?? '';
  let reader = world.readers.get(name);
  if (!reader) {
    reader = account ? createReader(account) : createGuest();
    world.readers.set(name, reader);
  }
  return reader;
}

const LONGEST_LOG = 3000;

export function record(world: World, request: StoreRequest) {
  world.requests.push(request);
  if (world.requests.length > LONGEST_LOG) world.requests.shift();
}

/** Returns the newest forced reply that matches a request, and removes it after its last use. */
export function takeForced(
  world: World,
  { service, method, path, operation }: { service: string; method: string; path: string; operation?: string },
) {
  const forced = world.forced.findLast(
    ({ match }) =>
      (match.service ?? service) === service &&
      (match.method ?? method).toUpperCase() === method &&
      (match.path === undefined || match.path === path || match.path === operation),
  );
  if (!forced) return null;
  forced.left -= 1;
  if (forced.left <= 0) world.forced.splice(world.forced.indexOf(forced), 1);
  return { ...forced.reply, hold: forced.hold };
}
