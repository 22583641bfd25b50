/*
 * Shows the recent keywords as a row of chips that scrolls sideways, or a line of text when there
 * are none. It keeps no state: presses on a chip, on its remove button and on the button that
 * removes all go to callbacks from the parent, which then passes a new `history`. The chips and
 * the section are memoized, so they render again only when a prop or the theme changes.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { DOUBLE_TAP_MS, Pressable } from '#/ui/primitives/Pressable';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { SectionTitle } from '../SectionTitle';

interface Props {
  /**
   * The keywords have to be distinct, since each one serves as the React key of its chip.
   * `useHistory` sees to this by taking out an equal keyword before it adds one.
   */
  history: readonly string[];
  onPressRecentKeyword: (keyword: string) => void;
  onRemoveHistory: (keyword: string) => void;
  onRemoveHistoryAll: () => void;
}

const RemoveAllButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable hitSlop={useHitSlop(14, 16, 6)} onPress={onPress}>
    <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.removeAll}>
      전체삭제
    </ThemedText>
  </Pressable>
);

/**
 * The callbacks take the keyword as an argument, so every chip can receive the same functions. A
 * closure made for each chip in the list would be new on every render and defeat `memo`.
 */
const RecentKeyword = memo(function RecentKeyword({
  text,
  onPress,
  onRemove,
}: {
  text: string;
  onPress: (keyword: string) => void;
  onRemove: (keyword: string) => void;
}) {
  // The colour depends on the theme, so it is added at render time and can't be part of the static
  // styles.
  const borderColor = useThemeColor(VizeDezoz.grey300);
  return (
    <View style={[styles.chip, { borderColor }]}>
      <Pressable style={styles.keyword} onPress={() => onPress(text)}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={styles.text}>
          {text}
        </ThemedText>
      </Pressable>
      <Pressable
        accessibilityLabel={`${text} 삭제`}
        hitSlop={useHitSlop(12, 0, 12, 10)}
        pressEventThrottle={DOUBLE_TAP_MS}
        style={styles.remove}
        onPress={() => onRemove(text)}
      >
        <ThemedImage asset={Images.buttonCloseSmall} themeColor={VizeDezoz.grey500} />
      </Pressable>
    </View>
  );
});

/**
 * With `keyboardShouldPersistTaps="handled"` a tap on a chip works at once while the keyboard is
 * open. By default the first tap would only close the keyboard.
 */
export const RecentKeywordSection = memo(function RecentKeywordSection({
  history,
  onPressRecentKeyword,
  onRemoveHistory,
  onRemoveHistoryAll,
}: Props) {
  // Also decides whether the title has its button: with an empty history there is nothing to
  // remove.
  const hasKeywords = history.length > 0;
  return (
    <>
      <SectionTitle title="최근 검색어" RightComponent={hasKeywords && <RemoveAllButton onPress={onRemoveHistoryAll} />} />
      {hasKeywords ? (
        <ScrollView horizontal bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.chips} style={styles.list}>
          {history.map(keyword => (
            <RecentKeyword key={keyword} text={keyword} onPress={onPressRecentKeyword} onRemove={onRemoveHistory} />
          ))}
        </ScrollView>
      ) : (
        <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.empty}>
          최근 검색어 내역이 없습니다.
        </ThemedText>
      )}
    </>
  );
});

/**
 * Other sizes follow from it: the corner radius is 36 / 2 = 18, which makes the ends of a chip
 * round, and the list is 36 + 4 = 40 high, the 4 being its top padding. The text for an empty
 * history uses the same 40.
 */
const CHIP_HEIGHT = 36;

/**
 * Declared below the components, which is fine because they read it only when they render, after
 * the module has run.
 */
const styles = StyleSheet.create({
  // The section has the same height with and without keywords.
  list: { flexGrow: 0, height: CHIP_HEIGHT + 4 },
  chips: { gap: 8, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, paddingTop: 4 },
  chip: { borderRadius: CHIP_HEIGHT / 2, borderWidth: 1, flexDirection: 'row', height: CHIP_HEIGHT },
  keyword: { justifyContent: 'center', paddingLeft: 14 },
  text: { fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 18, maxWidth: 144 },
  remove: { justifyContent: 'center', paddingLeft: 6, paddingRight: 12 },
  removeAll: { fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 16 },
  empty: { fontSize: 14, height: CHIP_HEIGHT + 4, lineHeight: CHIP_HEIGHT, paddingTop: 4, textAlign: 'center' },
});
