import { ACCOUNTS } from './accounts.ts';
import type { Match, Reply, StoreRequest } from './control.ts';
import type { Comment } from './readers/comments.ts';
import { createGuest, createReader, type Reader } from './readers/reader.ts';

/** Keeps requests waiting until it is released. */
export class Hold {
  /** Null once it is released. */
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

/** Everything one phone can change. */
export interface World {
  /** Where the phone reaches this world; the session cookie is bound to it. */
  base: string;
  requests: StoreRequest[];
  forced: ForcedAnswer[];
  holds: Hold[];
  isTokenExpired: boolean;
  isRenewalRefused: boolean;
  readers: Map<string, Reader>;
  /** Names of the accounts that are gone. */
  deletedAccounts: Set<string>;
  /** What readers write below the episodes of a serial, by its code. */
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

/** Everybody who can sign in. */
export const accountsOf = (world: World) => ACCOUNTS.filter(({ name }) => !world.deletedAccounts.has(name));

export function deleteAccount(world: World, name: string): void {
  world.deletedAccounts.add(name);
  world.readers.delete(name);
}

/** The reader of that account; a guest where there is none. */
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

/** The newest forced answer that fits; it is used up when its times are over. */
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
