/*
 * Carries out the control calls that steer a world from outside. `answerControl` finds the handler
 * by the path, gives it the request body and the call, and turns its result into a response. The
 * handlers keep no state of their own: they read and change `call.world` (forced replies, holds,
 * token flags) or the data of the call's reader, so an effect lasts beyond the call that caused
 * it.
 */
import { findBook } from './catalogue/books.ts';
import { chaptersOf } from './catalogue/texts.ts';
import type { Control } from './control.ts';
import type { Answer, Call } from './exchange.ts';
import { libraryOf, toLibraryEntry } from './readers/library.ts';
import { autoChargeOf, changeAutoCharge, charge } from './readers/orders.ts';
import { readBook } from './readers/reader.ts';
import { accountsOf, Hold, readerOf } from './world.ts';

type Calls = {
  [K in keyof Control]: (sent: Control[K][0], call: Call) => { result: Control[K][1]; headers?: Record<string, string> } | null;
};

/**
 * Without a name the cookie is sent empty with `Max-Age=0`, which makes the client delete it. The
 * path has to be the same in both cases, or the deletion would miss the cookie set earlier.
 */
export const sessionCookie = (call: Call, name: string | null) =>
  `session=${name ?? ''}; Path=${call.world.base}; SameSite=Lax${name ? '' : '; Max-Age=0'}`;

/** A handler that returns `null` makes the response a 401. */
const CALLS: Calls = {
  requests: (_, { world }) => ({ result: world.requests }),
  'clear-requests': (_, { world }) => {
    // Empties the array in place, so other references to it see the change too.
    world.requests.length = 0;
    return { result: null };
  },
  answer: ({ match, reply }, { world }) => {
    // `??` replaces a missing `times` alone, so an explicit 0 stays 0.
    world.forced.push({ match, reply, left: reply.times ?? Infinity });
    return { result: null };
  },
  hold: ({ match, reply }, { world }) => {
    const hold = new Hold();
    world.forced.push({ match, reply, hold, left: reply.times ?? Infinity });
    // `push` returns the new length, so the first hold gets number 0. The number is an index into
    // `world.holds`, so removing entries would make numbers already given out point to other
    // holds.
    return { result: world.holds.push(hold) - 1 };
  },
  release: ({ hold }, { world }) => {
    // A number that belongs to no hold is ignored.
    world.holds[hold]?.release();
    return { result: null };
  },
  held: (_, { world }) => ({ result: world.holds.flatMap(({ waiting }) => waiting ?? []).length }),
  reset: (_, { world }) => {
    // Clearing `forced` stops later requests from matching, but requests that already wait need
    // their hold released as well. The holds stay in the array, which keeps their numbers valid.
    world.forced.length = 0;
    world.holds.forEach(hold => hold.release());
    return { result: null };
  },
  users: (_, { world }) => ({ result: accountsOf(world).map(({ name, label }) => ({ name, label })) }),
  login: ({ user }, call) => {
    // `readerOf` takes `undefined` for no user, hence the conversion from `null`. Both token flags
    // are cleared, so a login undoes an earlier `expire`, even one with `refuse`.
    const { account } = readerOf(call.world, user ?? undefined);
    call.world.isTokenExpired = false;
    call.world.isRenewalRefused = false;
    return {
      result: account && { idx: account.idx, id: account.id, name: account.fullName },
      headers: { 'Set-Cookie': sessionCookie(call, account?.name ?? null) },
    };
  },
  renew: (_, { world, account }) => {
    if (!account || world.isRenewalRefused) return null;
    world.isTokenExpired = false;
    return { result: null };
  },
  // `refuse` defaults to false, so a plain `expire` also lifts a refusal set before.
  expire: ({ refuse = false }, { world }) => {
    world.isTokenExpired = true;
    world.isRenewalRefused = refuse;
    return { result: null };
  },
  library: (_, { reader, place }) => ({ result: libraryOf(place.domain, reader) }),
  book: ({ id }, { reader, place }) => {
    const book = findBook(String(id));
    return { result: book && toLibraryEntry(place.domain, reader, book) };
  },
  text: ({ id, page }) => {
    const book = findBook(String(id));
    // Book number and page are merged into one number: book 2, page 15 gives 2015. Pages below
    // 1000 therefore can't collide between books of the same work. An unknown id gives an empty
    // list.
    return { result: book ? chaptersOf(book.work, book.number * 1000 + Number(page)).flatMap(({ paragraphs }) => paragraphs) : [] };
  },
  charge: ({ won }, { reader }) => {
    charge(reader, Number(won) || 0);
    return { result: { cash: reader.cash } };
  },
  'auto-charge': ({ kind, won }, { reader }) => {
    // Compares with `undefined` because `null` is a real value here: it cancels the charge, while
    // a missing `won` just reads the amount.
    if (won !== undefined) changeAutoCharge(reader, kind, won);
    return { result: autoChargeOf(reader, kind) };
  },
  read: ({ id, page, pages }, { reader }) => {
    readBook(reader, String(id), page, pages);
    return { result: null };
  },
};

export function answerControl(call: Call): Answer {
  const name = call.path.slice(1);
  // Empty page that a web view loads before its first real one.
  if (name === 'empty') return { headers: { 'Content-Type': 'text/html' }, body: '' };
  // `hasOwn` keeps names inherited from `Object.prototype`, such as "toString", from being taken
  // for handlers.
  if (!Object.hasOwn(CALLS, name)) return { status: 404, body: { message: `No control call "${name}"` } };
  const handle = CALLS[name as keyof Control] as (
    sent: unknown,
    call: Call,
  ) => { result: unknown; headers?: Record<string, string> } | null;
  // Handlers destructure their first argument, which would throw on the `null` body of a GET call,
  // so anything but an object becomes `{}`.
  const sent = call.body && typeof call.body === 'object' ? call.body : {};
  const done = handle(sent, call);
  return done ? { body: done.result, headers: done.headers } : { status: 401, body: null };
}
