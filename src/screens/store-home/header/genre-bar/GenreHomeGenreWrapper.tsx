import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { isIos } from '#/bridges/platform';
import { useWindowInfo } from '#/context/WindowInfo';
import { GENRE_HOME_GENRE_HEIGHT } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import type { Entry } from '../EntryLabel';
import { EntryStrip } from '../EntryStrip';
import { Cart } from './Cart';
import { FreeChargingStation } from './FreeChargingStation';

/** Width of the two icons and their spacing. */
const ICONS_SPACE = 96;

interface Props {
  cartItemCount: number;
  currentGenre: Entry;
  genreList: readonly Entry[];
  headerProgress: SharedValue<number>;
  onPressCart(): void;
  onPressFreeChargingStation(): void;
  onPressGenre(genre: Entry): void;
}

const widthsByTitle = new Map<string, number>();

export const GenreHomeGenreWrapper = memo(function GenreHomeGenreWrapper({
  cartItemCount,
  currentGenre,
  genreList,
  headerProgress,
  onPressCart,
  onPressFreeChargingStation,
  onPressGenre,
}: Props) {
  const { width } = useWindowInfo();
  return (
    <View style={styles.bar}>
      <EntryStrip
        current={currentGenre}
        entries={genreList}
        headerProgress={headerProgress}
        height={GENRE_HOME_GENRE_HEIGHT}
        knownWidths={widthsByTitle}
        textStyle={styles.text}
        visibleWidth={width - ICONS_SPACE}
        onPress={onPressGenre}
      />
      <View style={styles.icons}>
        <FreeChargingStation onPress={onPressFreeChargingStation} />
        <Cart headerProgress={headerProgress} itemCount={cartItemCount} onPress={onPressCart} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { flex: 1 },
  icons: { position: 'absolute', top: 0, bottom: 0, right: 16, flexDirection: 'row', gap: 16 },
  text: {
    fontSize: 15,
    fontWeight: FontWeight.SemiBold,
    letterSpacing: isIos() ? -0.3 : -0.15,
    lineHeight: isIos() ? 15 : 20,
    paddingHorizontal: 8,
    paddingVertical: 15,
  },
});
