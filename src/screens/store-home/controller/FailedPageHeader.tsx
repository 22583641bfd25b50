/*
 * Draws the header of the last visited page without the page itself. `useHeader` derives the
 * genre, the tabs and the press handlers from the remembered position, as it does for the working
 * pages. The Select genre gets its own header, pinned to the top, and the others get the swipe
 * header, whose shared values are supplied here because no pager is mounted to drive them.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Genre } from '#/models/store-home/genres';
import { useFollowedGenreHomeNavigation } from '#/models/store-home/last-position';
import type { GenreHomeNavigation } from '#/models/store-home/navigation-record';
import { TopSafeView } from '#/ui/screen/SafeViews';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';
import { GenreHomeSwipeTab } from '../header/GenreHomeSwipeTab';
import { SelectHeader } from '../subscription/SelectHeader';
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
  const { header, onSubTabViewChanged, place } = useHeader({
    last,
    navigation: genreHomeNavigation,
    position: last.lastGenreHomeNavigation,
    screenName,
  });
  // `indexOf` compares by identity, so the selected sub-tab must be the very object from the list;
  // a copy would give -1.
  const index = header.subTabs.indexOf(header.selectedSubTab);
  const headerProgress = useSharedValue(1);
  const swipePosition = useSharedValue(index);
  // `useSharedValue` uses its argument on the first render only. When the selection moves from the
  // first sub-tab to the third, this effect writes 2, before the screen is painted.
  useLayoutEffect(() => swipePosition.set(index), [index, swipePosition]);

  // Stays below the hooks, which must run in the same order for either header.
  if (place.currentGenre === Genre.Select) {
    return (
      <TopSafeView themeColor={VizeDezoz.bgBase} style={styles.select}>
        <SelectHeader {...header} />
      </TopSafeView>
    );
  }
  return (
    <GenreHomeSwipeTab
      {...header}
      headerProgress={headerProgress}
      swipePosition={swipePosition}
      onPressSubTab={next => onSubTabViewChanged(next, 'tab')}
    />
  );
}

const styles = StyleSheet.create({
  select: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: Position.GenrehomeNavigationBar },
});
