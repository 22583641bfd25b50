/*
 * Compiles a table of "METHOD /path" keys into patterns once, then gives each call to the first
 * handler whose method and path match.
 */
import type { Answer, Call } from './exchange.ts';

export type Handler = (call: Call) => Answer | Promise<Answer>;

/** Handlers by method and path, such as "GET /v1/books/:id". */
export type Routes = Record<string, Handler>;

interface Compiled {
  method: string;
  pattern: RegExp;
  handler: Handler;
}

export function createRouter(routes: Routes) {
  const compiled: Compiled[] = Object.entries(routes).map(([key, handler]) => {
    const [method = '', path = ''] = key.split(' ');
    // Dots are escaped before parameters become named groups, so `/v1/books/:id` turns into
    // `^/v1/books/(?<id>[^/]+)/?$`. A parameter can't span a slash, and one slash at the end is
    // tolerated.
    return { method, pattern: new RegExp(`^${path.replace(/\./g, '\\.').replace(/:(\w+)/g, '(?<$1>[^/]+)')}/?$`), handler };
  });
  return (call: Call) => {
    for (const { method, pattern, handler } of compiled) {
      const found = method === call.method ? pattern.exec(call.path) : null;
      if (found) return handler({ ...call, params: { ...found.groups } });
    }
    return null;
  };
}
