import { StyleSheet } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { GENRE_HOME_GENRE_HEIGHT } from '#/ui/layout/sizes';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { GenreHomeGenreWrapper } from '../header/genre-bar/GenreHomeGenreWrapper';
import type { HeaderEntries, HeaderHandlers } from '../header/GenreHomeSwipeTab';

/** Replaces the genre bar of the subscription service's page while the page doesn't show. It has no other bars. */
export function SelectHeader(header: HeaderEntries & HeaderHandlers) {
  const headerProgress = useSharedValue(1);
  return (
    <ThemedView testID="genreHomeHeader" themeColor={VizeDezoz.bgBase} style={styles.header}>
      <GenreHomeGenreWrapper {...header} headerProgress={headerProgress} />
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  header: { height: GENRE_HOME_GENRE_HEIGHT },
});
