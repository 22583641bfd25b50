/*
 * Decides what the store home shows for the current position. The position comes from a deep link
 * or else from the last visit, and `useHeader` turns it into the header's data, the current place
 * and a loaded flag. From these follows a skeleton, the page of the Select genre or the pager. All
 * hooks run before the first return, so switching between the three keeps their order.
 */
import { useRef } from 'react';
import { Genre } from '#/models/store-home/genres';
import { useFollowedGenreHomeNavigation } from '#/models/store-home/last-position';
import type { GenreHomeNavigation } from '#/models/store-home/navigation-record';
import { GenreHomeViewPager } from '../pager/GenreHomeViewPager';
import type { GenreHomeViewPagerHandle } from '../pager/pager-props';
import { useSectionProps } from '../section-actions/useSectionProps';
import { GenreHomeSkeleton } from '../skeleton/GenreHomeSkeleton';
import { Davavezizi } from '../subscription/Davavezizi';
import { isOverCover, type StoreHomeLink } from './selection';
import { useAliveSubTabs } from './useAliveSubTabs';
import { useDeeplinkNavigation } from './useDeeplinkNavigation';
import { useHeader } from './useHeader';
import { useOpenEvents } from './useOpenEvents';

interface Props {
  genreHomeNavigation: GenreHomeNavigation;
  deeplinkNavigation?: StoreHomeLink;
  screenName: string;
  userIdx?: number;
}

/** Pages and header of the current genre and tab. */
export function GenreHomeTab({ deeplinkNavigation, genreHomeNavigation, screenName, userIdx }: Props) {
  // Null while the skeleton or the Select page is shown, so `useDeeplinkNavigation` can't count on
  // finding a pager.
  const pager = useRef<GenreHomeViewPagerHandle>(null);
  const last = useFollowedGenreHomeNavigation();
  const linked = useDeeplinkNavigation(deeplinkNavigation, { last, navigation: genreHomeNavigation, pager, userIdx });
  // A linked position takes precedence over the remembered one, which applies when `linked` is
  // null or undefined.
  const { analyticParamsRef, header, isLoaded, onSubTabViewChanged, place } = useHeader({
    last,
    navigation: genreHomeNavigation,
    position: linked ?? last.lastGenreHomeNavigation,
    screenName,
  });
  const { currentTab, selectedSubTab, subTabs, tabs } = header;

  useOpenEvents(screenName, place, isLoaded);
  const aliveSubTabs = useAliveSubTabs(currentTab, selectedSubTab, subTabs);
  const sectionProps = useSectionProps(screenName, analyticParamsRef);

  // With a single tab, `1 > 1` is false and the skeleton is told to leave out the tab row.
  if (!isLoaded) return <GenreHomeSkeleton isTabComponentVisible={tabs.length > 1} />;
  if (place.currentGenre === Genre.Select) return <Davavezizi genres={genreHomeNavigation.tabBar} header={header} />;
  // `initialPage` and `needsOverlayBackground` both follow the order of `subTabs`. With three
  // sub-tabs and the second selected, the pager gets page 1 and three flags, one for each index.
  // The props after `{...header}` win over fields of the same name in it.
  return (
    <GenreHomeViewPager
      ref={pager}
      {...header}
      aliveSubTabs={aliveSubTabs}
      analyticParamsRef={analyticParamsRef}
      initialPage={subTabs.indexOf(selectedSubTab)}
      needsOverlayBackground={subTabs.map(({ title }) => isOverCover(genreHomeNavigation, title, currentTab.id))}
      screenName={screenName}
      sectionProps={sectionProps}
      skeletonSectionLayouts={selectedSubTab.sectionLayouts}
      onSubTabViewChanged={onSubTabViewChanged}
    />
  );
}
