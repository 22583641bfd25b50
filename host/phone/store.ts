import { STORE_PATH, type Control, type Match, type Reply } from '../../store-server/control';
import { rememberedId } from './memory';

/** Each context has its own user, data and answers in the stand-in store. */
const context = rememberedId('context');

/** Path at which the stand-in store answers for an outside address. */
export const storePath = (host: string, path: string): string => `${STORE_PATH}/${context()}/${host}${path}`;

// The original `fetch` reaches the stand-in store even when the app's network is down.
let send: typeof fetch = globalThis.fetch?.bind(globalThis);

/** Outside a browser, requests need the store's full address and a cookie. */
export const sendBy = (other: typeof fetch) => void (send = other);

export async function askStore<Name extends keyof Control>(name: Name, sent?: Control[Name][0]): Promise<Control[Name][1]> {
  const answer = await send(storePath('control', `/${name}`), {
    ...(sent && { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(sent) }),
  });
  if (!answer.ok) throw new Error(`The store answered ${answer.status} to "${name}"`);
  return answer.json() as Promise<Control[Name][1]>;
}

export const store = {
  requests: () => askStore('requests'),
  clearRequests: () => askStore('clear-requests', {}),
  answer: (match: Match, reply: Reply) => askStore('answer', { match, reply }),
  /**
   * Like `answer`, but the requests wait until the returned function is called. Six waiting requests block all others,
   * since a browser opens six connections to a server.
   */
  async hold(match: Match, reply: Reply = {}) {
    const hold = await askStore('hold', { match, reply });
    return () => askStore('release', { hold });
  },
  /** Number of requests that are waiting. */
  held: () => askStore('held'),
  reset: () => askStore('reset', {}),
  users: () => askStore('users'),
  expireToken: (refuse = false) => askStore('expire', { refuse }),
};
