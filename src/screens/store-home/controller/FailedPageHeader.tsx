import { useLayoutEffect } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useFollowedGenreHomeNavigation } from '#/models/store-home/last-position';
import type { GenreHomeNavigation } from '#/models/store-home/navigation-record';
import { GenreHomeSwipeTab } from '../header/GenreHomeSwipeTab';
import { useHeader } from './useHeader';

interface Props {
  genreHomeNavigation: GenreHomeNavigation;
  screenName: string;
}

/**
 * Header above the error page. Without it, a page that keeps failing would block the others, since the app reopens on
 * the last page.
 */
export function FailedPageHeader({ genreHomeNavigation, screenName }: Props) {
  const last = useFollowedGenreHomeNavigation();
  const { header, onSubTabViewChanged } = useHeader({
    last,
    navigation: genreHomeNavigation,
    position: last.lastGenreHomeNavigation,
    screenName,
  });
  const index = header.subTabs.indexOf(header.selectedSubTab);
  const headerProgress = useSharedValue(1);
  const swipePosition = useSharedValue(index);
  useLayoutEffect(() => swipePosition.set(index), [index, swipePosition]);

  return (
    <GenreHomeSwipeTab
      {...header}
      headerProgress={headerProgress}
      swipePosition={swipePosition}
      onPressSubTab={next => onSubTabViewChanged(next, 'tab')}
    />
  );
}
