import { device } from './phone/device';
import { storePath } from './phone/store';
import { webUserAgent } from './phone/web-user-agent';

/** The phone's network: the stand-in store answers every outside address. */

/** A port that browsers block, so that requests fail as they do without a network. */
const NOWHERE = 'http://localhost:1/';

/** The store reads the user agent from this header, since browsers don't let scripts set the real one. */
const USER_AGENT = 'x-app-user-agent';

const isOutside = (url: string): boolean => /^https?:/i.test(url) && URL.canParse(url) && new URL(url).host !== globalThis.location?.host;

/** Converts an outside address to the stand-in store's. Other addresses stay as they are. */
export function localAddress(url: string): string {
  if (!isOutside(url)) return url;
  const { host, pathname, search, hash } = new URL(url);
  return storePath(host, pathname) + search + hash;
}

/** Resolves an address against its page, and converts the stand-in store's addresses back. */
export function outsideAddress(address: string, pageUrl: string): string {
  if (!URL.canParse(address, pageUrl)) return address;
  const url = new URL(address, pageUrl);
  const isHere = url.host === globalThis.location?.host;
  const [, host, rest = '/'] = (isHere && /^\/~store\/[^/]+\/([^/]+)(\/.*)?$/.exec(url.pathname)) || [];
  if (host) return `https://${host}${rest}${url.search}${url.hash}`;
  return isHere ? new URL(url.pathname + url.search + url.hash, pageUrl).href : url.href;
}

export const appHeaders = (userAgent = webUserAgent.get()): Record<string, string> => (userAgent ? { [USER_AGENT]: userAgent } : {});

const reachable = (url: string): string => (device().isOnline ? localAddress(url) : NOWHERE);

/** Pictures that were shown once stay on the phone. */
const seen = new Set<string>();

export function pictureAddress(url: string): string {
  if (!isOutside(url)) return url;
  if (device().isOnline) seen.add(url);
  return seen.has(url) ? localAddress(url) : NOWHERE;
}

function carryFetch(own: typeof fetch): typeof fetch {
  return async (input, init) => {
    const url = input instanceof Request ? input.url : String(input);
    if (!isOutside(url)) return own(input, init);
    const headers = new Headers(init?.headers ?? (input instanceof Request ? input.headers : undefined));
    const agent = headers.get('User-Agent');
    if (agent) headers.set(USER_AGENT, agent);
    const request = input instanceof Request ? new Request(reachable(url), input) : reachable(url);
    const response = await own(request, { ...init, headers });
    Object.defineProperty(response, 'url', { value: url });
    return response;
  };
}

function carryXhr({ prototype }: typeof XMLHttpRequest): void {
  const { open, setRequestHeader } = prototype;
  const asked = new WeakMap<XMLHttpRequest, string>();
  prototype.open = function (this: XMLHttpRequest, method: string, address: string | URL, ...rest: unknown[]) {
    const url = String(address);
    if (!isOutside(url)) return (open as Function).call(this, method, url, ...rest);
    asked.set(this, url);
    (open as Function).call(this, method, reachable(url), ...rest);
    // A browser's cache makes a request wait for an earlier one to the same address. A phone's doesn't.
    setRequestHeader.call(this, 'Cache-Control', 'no-cache');
  } as typeof open;
  prototype.setRequestHeader = function (name, value) {
    const isRefused = name.toLowerCase() === 'user-agent' && asked.has(this);
    return setRequestHeader.call(this, isRefused ? USER_AGENT : name, value);
  };
  const own = Object.getOwnPropertyDescriptor(prototype, 'responseURL')!.get!;
  Object.defineProperty(prototype, 'responseURL', {
    configurable: true,
    get() {
      return own.call(this) && (asked.get(this) ?? own.call(this));
    },
  });
}

if (typeof window !== 'undefined') {
  window.fetch = carryFetch(window.fetch.bind(window));
  carryXhr(XMLHttpRequest);
}
