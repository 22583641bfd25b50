import { type RefObject, useEffect } from 'react';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import type { useLastGenreHomeNavigation } from '#/models/store-home/last-position';
import type { getCurrentGenreHomeNavigation, GenreHomeNavigation } from '#/models/store-home/navigation-record';
import type { GenreHomeViewPagerHandle } from '../pager/pager-props';
import { resolveLink, type StoreHomeLink } from './selection';

/** Who followed each link last. The screen keeps its link, and a page drawn anew after a failure must not go there again. */
const followers = new WeakMap<StoreHomeLink, number | undefined>();

interface Context {
  last: ReturnType<typeof useLastGenreHomeNavigation>;
  navigation: GenreHomeNavigation;
  pager: RefObject<GenreHomeViewPagerHandle | null>;
  selection: ReturnType<typeof getCurrentGenreHomeNavigation>;
  userIdx?: number;
}

/** Goes where a link into the store home leads. */
export function useDeeplinkNavigation(link: StoreHomeLink | undefined, { last, navigation, pager, selection, userIdx }: Context): void {
  const follow = useEffectEvent(() => {
    if (!link?.genre || (followers.has(link) && followers.get(link) === userIdx)) return undefined;
    followers.set(link, userIdx);
    const { genre, index, subTab, tab } = resolveLink(navigation, link);
    const isTabShown = genre === selection.currentGenre && tab === selection.currentTab.title;
    last.updateLastGenreHomeTabBar(genre);
    last.updateLastGenreHomeTab(genre, tab, subTab);
    // The pages of another tab open on the linked one by themselves: told to move, the old ones would take it for theirs.
    return isTabShown ? requestAnimationFrame(() => pager.current?.setSubTabIndex(index)) : undefined;
  });
  useEffect(() => {
    const frame = follow();
    return () => {
      if (frame !== undefined) cancelAnimationFrame(frame);
    };
  }, [link, navigation]);
}
