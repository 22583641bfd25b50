import { type RefObject, useEffect, useState } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { useLastGenreHomeNavigation } from '#/models/store-home/last-position';
import { type GenreHomeNavigation, generateSubTabMapKey, type LastGenreHomeNavigation } from '#/models/store-home/navigation-record';
import type { GenreHomeViewPagerHandle } from '../pager/pager-props';
import { resolveLink, type StoreHomeLink } from './selection';

/** The last user who followed each link. The route keeps its link, and remounting after an error must not follow it again. */
const followers = new WeakMap<StoreHomeLink, number | undefined>();

interface Context {
  last: ReturnType<typeof useLastGenreHomeNavigation>;
  navigation: GenreHomeNavigation;
  pager: RefObject<GenreHomeViewPagerHandle | null>;
  userIdx?: number;
}

/**
 * Opens the page that a link names. Returns its position until that is saved as the last one, so that no other page is
 * rendered, loaded or logged meanwhile.
 */
export function useDeeplinkNavigation(
  link: StoreHomeLink | undefined,
  { last, navigation, pager, userIdx }: Context,
): LastGenreHomeNavigation | undefined {
  const [followed, setFollowed] = useState(() => (link && followers.has(link) && followers.get(link) === userIdx ? link : undefined));
  const isLoaded = Boolean(last.lastGenreHomeNavigation);
  const target = isLoaded && link?.genre && link !== followed ? resolveLink(navigation, link) : undefined;

  const follow = useStableCallback(() => {
    if (!link || !target) return undefined;
    followers.set(link, userIdx);
    setFollowed(link);
    last.updateLastGenreHomeTabBar(target.genre);
    last.updateLastGenreHomeTab(target.genre, target.tab, target.subTab);
    return requestAnimationFrame(() => pager.current?.setSubTabIndex(target.index));
  });
  useEffect(() => {
    const frame = follow();
    return () => {
      if (frame !== undefined) cancelAnimationFrame(frame);
    };
  }, [isLoaded, link, navigation, follow]);

  if (!target) return undefined;
  const { genre, subTab, tab } = target;
  const subTabKey = generateSubTabMapKey(genre, tab);
  return { subTabMap: { [subTabKey]: subTab }, tabBar: genre, tabMap: { [genre]: tab } };
}
