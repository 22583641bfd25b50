/*
 * Starts the store on a local HTTP server and hands out phones, small clients for the tests. A
 * phone sends requests for any of the store's hosts to this one server by moving the host into the
 * path, below a base path of its own. `api`, `web`, `ask` and `control` all go through `send`,
 * which also carries the cookie.
 */
import http from 'node:http';
import type { AddressInfo } from 'node:net';
import { STORE_PATH, type Control } from './control.ts';
import { createStore } from './index.ts';

const DOMAIN = 'quvo.com.localhost';

/** Each phone keeps its own cookies. */
export async function openStore() {
  const store = createStore();
  const server = http.createServer((request, response) => store(request, response, () => response.writeHead(404).end()));
  // With a timeout, a test that blocks the process for seconds would send its next request over a closing connection.
  server.keepAliveTimeout = 0;
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  let phones = 0;

  function phone() {
    // The counter rises before use, so the bases end in `phone1`, `phone2` and so on, and each has
    // its own world.
    const base = `${origin}${STORE_PATH}/phone${(phones += 1)}`;
    let cookie = '';

    async function send(
      url: string,
      { method = 'GET', json, form }: { method?: string; json?: unknown; form?: Record<string, string> } = {},
    ) {
      const { host, pathname, search } = new URL(url);
      const response = await fetch(`${base}/${host}${pathname}${search}`, {
        method,
        redirect: 'manual',
        headers: { cookie, ...(json !== undefined && { 'content-type': 'application/json' }) },
        body: json === undefined ? form && new URLSearchParams(form) : JSON.stringify(json),
      });
      // Keeps only the name and value, without attributes such as the path. A response that sets
      // no cookie leaves the old one in place.
      cookie = response.headers.get('set-cookie')?.split(';')[0] ?? cookie;
      const text = await response.text();
      // An empty body stays a string, as `JSON.parse('')` would throw.
      const isJson = response.headers.get('content-type')?.includes('json') && text !== '';
      return { status: response.status, headers: response.headers, body: isJson ? JSON.parse(text) : text };
    }

    const api = (path: string, options?: Parameters<typeof send>[1]) => send(`https://api.${DOMAIN}${path}`, options);
    return {
      send,
      api,
      web: (path: string, options?: Parameters<typeof send>[1]) => send(`https://${DOMAIN}${path}`, options),
      ask: async (query: string, variables?: object) => (await api('/graphql', { method: 'POST', json: { query, variables } })).body,
      // Sends GET if no data is given. An empty object is truthy and therefore sends POST, which
      // is why tests pass `{}` to commands without data.
      control: async <Name extends keyof Control>(
        name: Name,
        sent?: Control[Name][0],
      ): Promise<{ status: number; body: Control[Name][1] }> => send(`https://control/${name}`, sent ? { method: 'POST', json: sent } : {}),
    };
  }

  return { origin, phone, close: () => server.close() };
}

export type Phone = ReturnType<Awaited<ReturnType<typeof openStore>>['phone']>;
