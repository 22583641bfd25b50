import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { entryOf } from '#/base/lists-and-records';
import { RouteName } from '#/base/route-names';
import { usePressCart } from '#/cart/open-cart-and-wish';
import { useLoadCartItemCount } from '#/cart/useLoadCartItemCount';
import { navigate } from '#/context/navigate';
import { Genre } from '#/models/store-home/genres';
import { useFollowedGenreHomeNavigation } from '#/models/store-home/last-position';
import { type GenreHomeNavigation, generateSubTabMapKey, getCurrentGenreHomeNavigation } from '#/models/store-home/navigation-record';
import { GenreHomeViewPager } from '../pager/GenreHomeViewPager';
import type { GenreHomeViewPagerHandle } from '../pager/pager-props';
import { useSectionProps } from '../section-actions/useSectionProps';
import { GenreHomeSkeleton } from '../skeleton/GenreHomeSkeleton';
import { Davavezizi } from '../subscription/Davavezizi';
import { useFreeChargingStation } from './useFreeChargingStation';
import { isOverCover, type StoreHomeLink } from './selection';
import { useAliveSubTabs } from './useAliveSubTabs';
import { useDeeplinkNavigation } from './useDeeplinkNavigation';
import { useOpenEvents } from './useOpenEvents';
import { useSelectionChanges } from './useSelectionChanges';

interface Props {
  genreHomeNavigation: GenreHomeNavigation;
  deeplinkNavigation?: StoreHomeLink;
  screenName: string;
  userIdx?: number;
}

/** Knows where in the store home the user is, and changes it. */
export function GenreHomeTab({ deeplinkNavigation, genreHomeNavigation, screenName, userIdx }: Props) {
  const navigation = useNavigation();
  const pager = useRef<GenreHomeViewPagerHandle>(null);

  const last = useFollowedGenreHomeNavigation();
  const linked = useDeeplinkNavigation(deeplinkNavigation, { last, navigation: genreHomeNavigation, pager, userIdx });
  const selection = getCurrentGenreHomeNavigation(genreHomeNavigation, linked ?? last.lastGenreHomeNavigation);
  const { currentGenre, currentSubTab, currentTab, isLoaded } = selection;
  const genreList = genreHomeNavigation.tabBar;
  const tabs = entryOf(genreHomeNavigation.tabMap, currentGenre) ?? [];
  const subTabKey = generateSubTabMapKey(currentGenre, currentTab.title);
  const subTabs = entryOf(genreHomeNavigation.subTabMap, subTabKey) ?? [];
  const initialTabIndex = subTabs.indexOf(currentSubTab);

  const place = { currentGenre, currentSubTab: currentSubTab.title, currentTab: currentTab.title };
  // Handlers read it at the moment of an event, when it still names what the event leaves.
  const analyticParamsRef = useRef(place);
  useLayoutEffect(() => {
    analyticParamsRef.current = place;
  });

  useOpenEvents(screenName, place, isLoaded);
  const aliveSubTabs = useAliveSubTabs(currentTab, currentSubTab, subTabs);
  const { cartItemCount } = useLoadCartItemCount();
  const sectionProps = useSectionProps(screenName, analyticParamsRef);
  const { onPressGenre, onPressTab, onSubTabViewChanged } = useSelectionChanges({
    analyticParamsRef,
    last,
    navigation: genreHomeNavigation,
    screenName,
    selection,
    subTabs,
  });
  const openCart = usePressCart(screenName);
  const openFreeChargingStation = useFreeChargingStation(screenName);

  if (!isLoaded) return <GenreHomeSkeleton isTabComponentVisible={tabs.length > 1} />;
  if (currentGenre === Genre.Select) {
    return <Davavezizi genreHomeNavigation={genreHomeNavigation} onPressGenre={onPressGenre} />;
  }
  return (
    <GenreHomeViewPager
      ref={pager}
      aliveSubTabs={aliveSubTabs}
      analyticParamsRef={analyticParamsRef}
      cartItemCount={cartItemCount}
      currentGenre={genreList.find(({ title }) => title === currentGenre) ?? genreList[0]!}
      currentTab={currentTab}
      genreList={genreList}
      initialPage={initialTabIndex}
      needsOverlayBackground={subTabs.map(({ title }) => isOverCover(genreHomeNavigation, title, currentTab.id))}
      screenName={screenName}
      sectionProps={sectionProps}
      selectedSubTab={currentSubTab}
      skeletonSectionLayouts={currentSubTab.sectionLayouts}
      subTabs={subTabs}
      tabs={tabs}
      onPressCart={() => {
        Analytics.logEvent(screenName, 'select', 'cart', { ...analyticParamsRef.current });
        void openCart();
      }}
      onPressCategoryListButton={() => {
        navigate(navigation, RouteName.CategoryList, { genre: currentGenre });
        Analytics.logEvent(screenName, 'select', 'category', { genre: currentGenre });
      }}
      onPressFreeChargingStation={() => void openFreeChargingStation()}
      onPressGenre={onPressGenre}
      onPressTab={onPressTab}
      onSubTabViewChanged={onSubTabViewChanged}
    />
  );
}
