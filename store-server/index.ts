/*
 * Plays the store's servers inside one middleware. `createCall` turns the raw request into a
 * `Call`, whose context picks the world and whose host picks the place and service. `handle` then
 * lets a forced answer replace or delay the normal one, records the request in the world and sends
 * the result. Control calls leave this path early.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { answerControl } from './control-calls.ts';
import { STORE_PATH, type Service } from './control.ts';
import { parseBody, readBody, send, type Answer, type Call } from './exchange.ts';
import { answerGraphQl, operationNameOf } from './graphql/answer.ts';
import { placeOf, serviceOf } from './hosts.ts';
import { answerPage } from './pages/answer.ts';
import { answerPicture } from './pictures/answer.ts';
import { answerReadingData } from './rest/comments.ts';
import { answerSearch } from './rest/searches.ts';
import { answerAccount, answerBookData, answerDebugView, answerWebApi } from './rest/small-services.ts';
import { answerStoreApi } from './rest/store-api.ts';
import { readerOf, record, takeForced, worldOf } from './world.ts';

type Next = (error?: unknown) => void;

const NEEDS_TOKEN = new Set(['api', 'graphql', 'search', 'account', 'reading', 'book']);

async function createCall(request: IncomingMessage): Promise<Call | null> {
  // `/~store/a1/shop.example/books?x=1` gives context `a1`, host `shop.example` and path `/books`.
  // The path is optional and becomes `/` later; without a context or host the result is null,
  // which `handle` answers with 400.
  const [, context, host, path] = /^\/~store\/([^/?]+)\/([^/?]+)(\/[^?]*)?/.exec(request.url ?? '') ?? [];
  if (!context || !host) return null;
  // Only the first question mark separates the query, so later ones are put back: `?a=1?b` yields
  // `a=1?b`.
  const search = (request.url ?? '').split('?').slice(1).join('?');
  const headers = Object.fromEntries(Object.entries(request.headers).map(([name, value]) => [name, String(value)]));
  // Browsers don't let scripts set the `User-Agent` header, so the phone sends it under another name.
  if (headers['x-app-user-agent']) headers['user-agent'] = headers['x-app-user-agent'];
  const world = worldOf(`${STORE_PATH}/${context}/`);
  const place = placeOf(host);
  const service = serviceOf(place, path ?? '/');
  const body = parseBody(await readBody(request), headers['content-type'] ?? '');
  // The name must start the cookie header or follow a semicolon, so a cookie such as `oldsession`
  // doesn't match. Without a session cookie, `readerOf` gets undefined.
  const reader = readerOf(world, /(?:^|;\s*)session=([^;]*)/.exec(headers.cookie ?? '')?.[1]);
  return {
    service,
    place,
    host,
    method: (request.method ?? 'GET').toUpperCase(),
    path: path ?? '/',
    query: Object.fromEntries(new URLSearchParams(search)),
    body: service === 'graphql' && body && typeof body === 'object' ? { operationName: operationNameOf(body), ...body } : body,
    params: {},
    headers,
    world,
    account: reader.account,
    reader,
  };
}

const ANSWERS: Partial<Record<Service, (call: Call) => Answer | Promise<Answer> | null>> = {
  graphql: answerGraphQl,
  api: answerStoreApi,
  search: answerSearch,
  reading: answerReadingData,
  account: answerAccount,
  book: answerBookData,
  'debug-view': answerDebugView,
  // The web domain serves both data and pages, and the path prefix decides between them.
  web: call => (call.path.startsWith('/api/') ? answerWebApi(call) : answerPage(call)),
  other: answerPage,
  image: answerPicture,
};

const needsToken = ({ service, path }: Call) => NEEDS_TOKEN.has(service) || (service === 'web' && path.startsWith('/api/'));

async function answer(call: Call): Promise<Answer> {
  // An expired token stops only signed-in readers. Guests go on to the normal answer, as do pages
  // and pictures.
  if (call.world.isTokenExpired && call.account && needsToken(call)) {
    return { status: 401, body: { message: '로그인이 만료되었습니다.' } };
  }
  // A service without a handler and a handler that returns null both end in this 404.
  return (await ANSWERS[call.service]?.(call)) ?? { status: 404, body: { message: '찾을 수 없는 주소입니다.' } };
}

const ENVIRONMENT = { 'x-quvo-environment': 'local' };

async function handle(request: IncomingMessage, response: ServerResponse) {
  const call = await createCall(request);
  if (!call) return send(response, { status: 400, body: { message: 'Expected /~store/<context>/<host>/<path>' } });
  // Leaves before forced answers are looked up and before recording, so control calls neither
  // match a forced answer nor appear among the world's records.
  if (call.host === 'control') return send(response, answerControl(call));

  const { service, method, path, query, body, headers, world } = call;
  const forced = takeForced(world, {
    service,
    method,
    path,
    operation: service === 'graphql' ? operationNameOf(body) : undefined,
  });
  // Waits for the hold first and for the delay after it. The normal answer is computed only
  // afterwards, so it sees changes made to the world in the meantime, although the call's reader
  // was looked up before the wait.
  await forced?.hold?.pass();
  if (forced?.delay) await new Promise(resolve => setTimeout(resolve, forced.delay));
  // A forced entry with only a hold, a delay or headers doesn't replace the answer: the normal
  // handler still runs.
  const isForced = forced && (forced.drop || forced.status !== undefined || forced.body !== undefined);
  const result = isForced ? { status: forced.status, body: forced.body, headers: forced.headers } : await answer(call);
  // Status 0 marks a dropped connection in the record, since no HTTP status is sent.
  const status = forced?.drop ? 0 : (result.status ?? 200);
  // Has to come before the drop below, or dropped requests would be missing from the record.
  record(world, { service, method, path, query, body, headers, status });
  if (forced?.drop) return request.socket.destroy();
  const mark = service === 'api' || service === 'graphql' ? ENVIRONMENT : {};
  // Later spreads win: a header of the result replaces a forced one of the same name, which in
  // turn replaces the environment mark.
  return send(response, { ...result, headers: { ...mark, ...forced?.headers, ...result.headers } });
}

/** A connect middleware that plays every server of the store below `STORE_PATH`. */
export function createStore() {
  return (request: IncomingMessage, response: ServerResponse, next: Next) => {
    if (!request.url?.startsWith(`${STORE_PATH}/`)) return next();
    handle(request, response).catch((error: unknown) => {
      // The client has closed the connection.
      if (response.destroyed) return;
      console.error(error);
      send(response, { status: 500, body: { message: '서버에서 오류가 발생했습니다.' } });
    });
  };
}
