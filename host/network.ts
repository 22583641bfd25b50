import { storePath } from './phone/store';

/** Where an address of the outside world is answered on this machine. */
export function localAddress(url: string): string {
  if (!/^https?:/i.test(url) || !URL.canParse(url)) return url;
  const { host, pathname, search, hash } = new URL(url);
  if (host === globalThis.location?.host) return url;
  return storePath(host, pathname) + search + hash;
}
