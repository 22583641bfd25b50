/*
 * Draws the strip above a library list that names the chosen genre, category and subcategory. It
 * goes through the values of LibraryFilterType, which serve both as the order of the items and as
 * the keys of the selection, and skips levels without a title. The items share one press area, so
 * a press on any of them calls the same handler.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type LibraryFilterSelection, LibraryFilterType } from '#/store/library-filter-state';
import { Images } from '#/ui/images';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_HORIZONTAL_SPACING, LIBRARY_TAB_HEIGHT } from '#/ui/layout/sizes';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

/** Distance from the top of a library list to its tool bar. */
export const FILTER_TAB_HEIGHT = LIBRARY_TAB_HEIGHT;

/**
 * The strip is memoized by shallow comparison, so it skips a render only if the parent passes the
 * same selection object and the same onPress again.
 */
interface Props {
  selectedIdMap: LibraryFilterSelection;
  onPress: () => void;
}

/** Shows the chosen filter of a library list. The list's tool bar slides under it. */
export const FilterTab = memo(function FilterTab({ selectedIdMap, onPress }: Props) {
  return (
    <ThemedView testID="libraryFilterTab" themeColor={VizeDezoz.bgBase} style={styles.strip}>
      <Pressable accessibilityHint="필터 열기" style={styles.items} onPress={onPress}>
        {Object.values(LibraryFilterType).map(level => (
          <FilterItem key={level} title={selectedIdMap[level]?.title} />
        ))}
      </Pressable>
    </ThemedView>
  );
});

/**
 * A level without a choice gives an undefined title and draws nothing. The colour hook must stay
 * above that return, because the title can come and go between renders and hooks have to run in
 * the same order.
 */
function FilterItem({ title }: { title?: string }) {
  const borderColor = useThemeColor(VizeDezoz.grey400);
  if (!title) return null;
  return (
    <View style={[styles.item, { borderColor }]}>
      <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.title}>
        {title}
      </ThemedText>
      <ThemedImage asset={Images.iconArrowDownThin9} themeColor={VizeDezoz.fillSecondary} style={styles.arrow} />
    </View>
  );
}

/**
 * zIndex keeps the strip above the tool bar that slides under it. flexShrink on the row, the items
 * and the titles lets long titles be cut to one line.
 */
const styles = StyleSheet.create({
  strip: { height: FILTER_TAB_HEIGHT, flexDirection: 'row', alignItems: 'flex-start', zIndex: 1 },
  items: { flexShrink: 1, flexDirection: 'row', gap: 6, marginTop: 9, marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  item: {
    flexShrink: 1,
    height: 27,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderWidth: HAIRLINE,
    borderRadius: 5,
  },
  title: { flexShrink: 1, fontSize: 13, lineHeight: 16 },
  arrow: { marginLeft: 3, marginBottom: 2 },
});
