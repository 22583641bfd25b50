import { openStore } from '../../store-server/testing';
import { sendBy } from '../phone/store';

/** Sends requests to the stand-in store, with the cookie of their context. */

export const store = await openStore();

let waiting = 0;
export const isWaitingForStore = () => waiting > 0;

/** Counts work outside of the phone, which its clock waits for. */
export async function during<Value>(work: Promise<Value>): Promise<Value> {
  waiting += 1;
  try {
    return await work;
  } finally {
    waiting -= 1;
  }
}

const cookies = new Map<string, string>();

async function exchange(address: Parameters<typeof fetch>[0], init?: RequestInit): Promise<Response> {
  const url = new URL(String(address), store.origin);
  const context = url.pathname.split('/')[2] ?? '';
  const headers = new Headers(init?.headers);
  headers.set('cookie', cookies.get(context) ?? '');
  const answer = await fetch(url, { ...init, headers });
  cookies.set(context, answer.headers.get('set-cookie')?.split(';')[0] ?? cookies.get(context) ?? '');
  const body = await answer.arrayBuffer();
  return new Response(body.byteLength > 0 ? body : null, answer);
}

export const send: typeof fetch = (address, init) => during(exchange(address, init));
sendBy(send);
