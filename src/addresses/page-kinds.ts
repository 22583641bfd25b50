import { isDeeplink } from './deeplinks';
import { isCashChargeUrl } from './store-pages';
import { isPath, isQuvoUrl, parseUrl } from './urls';
import { AppPage } from './web-view-pages';

type KindTable<Kind extends string> = Readonly<Record<Kind, string | readonly string[]>>;

/** Returns the address's host and path, or the whole text if it has no host. */
function getLocation(url: string): string {
  try {
    const { host, pathname } = parseUrl(url);
    return `${host}${isPath(pathname) ? '' : '/'}${pathname}`;
  } catch {
    return url;
  }
}

/** Returns the first kind that matches a store page. Other addresses have none, since a deep link may contain any word. */
export function getUrlType<Kind extends string>(table: KindTable<Kind>, url: string): Kind | null {
  if (isDeeplink(url) || isCashChargeUrl(url) || !(isQuvoUrl(url) || isPath(url))) return null;
  const location = getLocation(url);
  const kinds = Object.keys(table) as Kind[];
  return kinds.find(kind => [table[kind]].flat().some(part => location.includes(part))) ?? null;
}

export const isAppPage = (kind?: string | null): kind is AppPage => Boolean(kind) && Object.hasOwn(AppPage, kind!);
