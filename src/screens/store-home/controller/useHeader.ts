/*
 * Works out the current genre, tab and sub-tab, and builds the header's props and press handlers
 * from them. The selection comes from the navigation record and the user's position, and goes to
 * `useSelectionChanges` together with a ref to the current place. That ref has two writers: the
 * change handlers set it at once, and a layout effect here sets it after a render.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { entryOf } from '#/base/entry-of';
import { RouteName } from '#/base/route-names';
import { usePressCart } from '#/cart/open-cart-and-wish';
import { useLoadCartItemCount } from '#/cart/useLoadCartItemCount';
import { navigate } from '#/context/navigate';
import type { useLastGenreHomeNavigation } from '#/models/store-home/last-position';
import {
  type GenreHomeNavigation,
  generateSubTabMapKey,
  getCurrentGenreHomeNavigation,
  type LastGenreHomeNavigation,
} from '#/models/store-home/navigation-record';
import type { HeaderEntries, HeaderHandlers } from '../header/GenreHomeSwipeTab';
import { useFreeChargingStation } from './useFreeChargingStation';
import { useSelectionChanges } from './useSelectionChanges';

interface Options {
  last: ReturnType<typeof useLastGenreHomeNavigation>;
  navigation: GenreHomeNavigation;
  /** The user's last position, or the target of a link. */
  position: LastGenreHomeNavigation | undefined;
  screenName: string;
}

/** Returns the user's place in the store home, and the header's props. */
export function useHeader({ last, navigation, position, screenName }: Options) {
  const rootNavigation = useNavigation();
  const selection = getCurrentGenreHomeNavigation(navigation, position);
  const { currentGenre, currentSubTab, currentTab } = selection;
  const genreList = navigation.tabBar;
  // Sub-tabs are stored under a key made of genre and tab, so both are needed to find them. A
  // missing entry gives an empty list.
  const subTabs = entryOf(navigation.subTabMap, generateSubTabMapKey(currentGenre, currentTab.title)) ?? [];

  const subTab = currentSubTab.title;
  const tab = currentTab.title;
  const place = { currentGenre, currentSubTab: subTab, currentTab: tab };
  // Event handlers read the ref, which still holds the place that the user is leaving.
  const analyticParamsRef = useRef(place);
  // Brings the ref in line with changes that no handler made, such as following a link. As a
  // layout effect it is done before the ordinary effects of the same commit run.
  useLayoutEffect(() => {
    analyticParamsRef.current = { currentGenre, currentSubTab: subTab, currentTab: tab };
  }, [currentGenre, subTab, tab]);

  const { cartItemCount } = useLoadCartItemCount();
  const openCart = usePressCart(screenName);
  const openFreeChargingStation = useFreeChargingStation(screenName);
  const { onPressGenre, onPressTab, onSubTabViewChanged } = useSelectionChanges({
    analyticParamsRef,
    last,
    navigation,
    screenName,
    selection,
    subTabs,
  });

  // An unknown current genre falls back to the first in the list, so the navigation record must
  // hold at least one genre.
  const header: HeaderEntries & HeaderHandlers = {
    cartItemCount,
    currentGenre: genreList.find(({ title }) => title === currentGenre) ?? genreList[0]!,
    currentTab,
    genreList,
    selectedSubTab: currentSubTab,
    subTabs,
    tabs: entryOf(navigation.tabMap, currentGenre) ?? [],
    onPressCart: () => {
      // Reads the ref when pressed, so the event names a newly chosen place even if that hasn't
      // rendered yet.
      Analytics.logEvent(screenName, 'select', 'cart', { ...analyticParamsRef.current });
      void openCart();
    },
    onPressCategoryListButton: () => {
      navigate(rootNavigation, RouteName.CategoryList, { genre: currentGenre });
      Analytics.logEvent(screenName, 'select', 'category', { genre: currentGenre });
    },
    onPressFreeChargingStation: () => void openFreeChargingStation(),
    onPressGenre,
    onPressTab,
  };
  // `place` belongs to this render, while the ref can already be ahead of it after a press.
  return { analyticParamsRef, header, isLoaded: selection.isLoaded, onSubTabViewChanged, place };
}
