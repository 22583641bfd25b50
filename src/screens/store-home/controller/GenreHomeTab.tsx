import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { usePressCart } from '#/cart/open-cart-and-wish';
import { useLoadCartItemCount } from '#/cart/useLoadCartItemCount';
import { navigate } from '#/context/navigate';
import { Genre } from '#/models/store-home/genres';
import { useFollowedGenreHomeNavigation } from '#/models/store-home/last-position';
import {
  buildSkeletonNavigation,
  type GenreHomeNavigation,
  generateSubTabMapKey,
  getCurrentGenreHomeNavigation,
} from '#/models/store-home/navigation-record';
import { SectionLayout } from '#/models/store-home/section-layouts';
import { GenreHomeViewPager } from '../pager/GenreHomeViewPager';
import type { GenreHomeViewPagerHandle } from '../pager/pager-props';
import { useSectionProps } from '../section-actions/useSectionProps';
import { GenreHomeSkeleton } from '../skeleton/GenreHomeSkeleton';
import { Davavezizi } from '../subscription/Davavezizi';
import { openFreeChargingStation } from './free-charging-station';
import { entryOf, type StoreHomeLink } from './selection';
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
  const genreWidths = useRef(new Map<string, number>());
  const tabWidths = useRef(new Map<string, number>());
  const subTabWidths = useRef(new Map<string, number>());

  const last = useFollowedGenreHomeNavigation();
  const selection = getCurrentGenreHomeNavigation(genreHomeNavigation, last.lastGenreHomeNavigation);
  const { currentGenre, currentSubTab, currentTab, isLoaded } = selection;
  const genreList = genreHomeNavigation.tabBar;
  const tabs = entryOf(genreHomeNavigation.tabMap, currentGenre) ?? [];
  const subTabKey = generateSubTabMapKey(currentGenre, currentTab.title);
  const subTabs = entryOf(genreHomeNavigation.subTabMap, subTabKey) ?? [];
  const initialTabIndex = Math.max(0, subTabs.indexOf(currentSubTab));
  const isTabComponentVisible = tabs.length > 1;
  const skeletonSectionLayouts = entryOf(buildSkeletonNavigation(genreHomeNavigation), subTabKey)?.[initialTabIndex] ?? [];

  const place = { currentGenre, currentSubTab: currentSubTab.title, currentTab: currentTab.title };
  // Handlers read it at the moment of an event, when it still names what the event leaves.
  const analyticParamsRef = useRef(place);
  useLayoutEffect(() => {
    analyticParamsRef.current = place;
  });

  useOpenEvents(screenName, place, isLoaded);
  useDeeplinkNavigation(deeplinkNavigation, { last, navigation: genreHomeNavigation, pager, selection, userIdx });
  const aliveSubTabs = useAliveSubTabs(currentTab, currentSubTab, subTabs);
  const { cartItemCount } = useLoadCartItemCount();
  const sectionProps = useSectionProps(screenName, analyticParamsRef);
  const { onPressGenre, onPressTab, onSubTabViewChanged } = useSelectionChanges({
    analyticParamsRef,
    isTabComponentVisible,
    last,
    navigation: genreHomeNavigation,
    pager,
    screenName,
    selection,
    subTabs,
  });
  const openCart = usePressCart(screenName);

  if (!isLoaded) return <GenreHomeSkeleton isTabComponentVisible={isTabComponentVisible} />;
  if (currentGenre === Genre.Select) {
    return <Davavezizi genreHomeNavigation={genreHomeNavigation} screenName={screenName} onPressGenre={onPressGenre} />;
  }
  return (
    <GenreHomeViewPager
      ref={pager}
      initialPage={initialTabIndex}
      sectionProps={sectionProps}
      genreComponentProps={{
        cartItemCount,
        computedGenreTabWidthsMapRef: genreWidths,
        currentGenre: genreList.find(({ title }) => title === currentGenre) ?? genreList[0]!,
        genreList,
        handleComputedGenreTabWidthsMap: (index, width) => void genreWidths.current.set(genreList[index]!.title, width),
        needsOverlayBackground: subTabs.map(({ sectionLayouts: [first] }) => first?.layout === SectionLayout.TopCarouselCover),
        onPressCart() {
          Analytics.logEvent(screenName, 'select', 'cart', { ...analyticParamsRef.current });
          void openCart();
        },
        onPressFreeChargingStation: () => void openFreeChargingStation(screenName),
        onPressGenre,
      }}
      tabComponentProps={{
        computedTabWidthsMapRef: tabWidths,
        currentTab,
        handleComputedTabWidthsMap: (index, width) => void tabWidths.current.set(tabs[index]!.title, width),
        isTabComponentVisible,
        onPressCategoryListButton() {
          navigate(navigation, RouteName.CategoryList, { genre: currentGenre });
          Analytics.logEvent(screenName, 'select', 'category', { genre: currentGenre });
        },
        onPressTab,
        tabs,
      }}
      subTabComponentProps={{
        aliveSubTabs,
        analyticParamsRef,
        computedSubTabWidthsMapRef: subTabWidths,
        handleComputedSubTabWidthsMap: (_, width, title) => void subTabWidths.current.set(title, width),
        onSubTabViewChanged,
        screenName,
        selectedSubTab: currentSubTab,
        skeletonSectionLayouts,
        subTabs,
      }}
    />
  );
}
