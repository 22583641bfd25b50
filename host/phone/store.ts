import { STORE_PATH, type Control, type Match, type Reply } from '../../store-server/control';
import { rememberedId } from './memory';

/** Another context is another world: no user, no data, no answers set by hand. */
const context = rememberedId('context');

/** Where the stand-in store answers for an address of the outside world. */
export const storePath = (host: string, path: string): string => `${STORE_PATH}/${context()}/${host}${path}`;

// The phone's own line: it works when the app's network is down.
const ownFetch = globalThis.fetch?.bind(globalThis);

export async function askStore<Name extends keyof Control>(name: Name, sent?: Control[Name][0]): Promise<Control[Name][1]> {
  const answer = await ownFetch(storePath('control', `/${name}`), {
    ...(sent && { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(sent) }),
  });
  if (!answer.ok) throw new Error(`The store answered ${answer.status} to "${name}"`);
  return answer.json() as Promise<Control[Name][1]>;
}

/** `host.store`. */
export const store = {
  requests: () => askStore('requests'),
  clearRequests: () => askStore('clear-requests', {}),
  answer: (match: Match, reply: Reply) => askStore('answer', { match, reply }),
  /**
   * As `answer`, but the requests wait until the returned function is called. A browser has six lines to a server: whoever
   * keeps as many waiting can't be heard any more.
   */
  async hold(match: Match, reply: Reply = {}) {
    const hold = await askStore('hold', { match, reply });
    return () => askStore('release', { hold });
  },
  /** How many requests wait now. */
  held: () => askStore('held'),
  reset: () => askStore('reset', {}),
  users: () => askStore('users'),
  expireToken: (refuse = false) => askStore('expire', { refuse }),
};
