import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import { GENRE_HOME_TAB_HEIGHT } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { CATEGORY_LIST_BUTTON_SPACE, CategoryListButton } from './CategoryListButton';
import type { Entry } from './EntryLabel';
import { EntryStrip } from './EntryStrip';

interface Props {
  currentTab: Entry;
  headerProgress: SharedValue<number>;
  tabs: readonly Entry[];
  onPressCategoryListButton(): void;
  onPressTab(tab: Entry, index: number): void;
}

const widthsByTitle = new Map<string, number>();

/** Tab bar of a genre with several tabs. */
export const GenreHomeTabWrapper = memo(function GenreHomeTabWrapper({
  currentTab,
  headerProgress,
  onPressCategoryListButton,
  onPressTab,
  tabs,
}: Props) {
  const { width } = useWindowInfo();
  return (
    <View style={styles.bar}>
      <EntryStrip
        current={currentTab}
        entries={tabs}
        headerProgress={headerProgress}
        height={GENRE_HOME_TAB_HEIGHT}
        knownWidths={widthsByTitle}
        textStyle={styles.text}
        visibleWidth={width - CATEGORY_LIST_BUTTON_SPACE}
        onPress={onPressTab}
      />
      <CategoryListButton headerProgress={headerProgress} onPress={onPressCategoryListButton} />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { height: GENRE_HOME_TAB_HEIGHT },
  text: { fontSize: 18, fontWeight: FontWeight.Bold, lineHeight: 21, paddingBottom: 4, paddingHorizontal: 8, paddingTop: 16 },
});
