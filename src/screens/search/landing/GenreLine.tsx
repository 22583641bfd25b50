import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SearchChoice } from '#/store/slices';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface BubbleProps {
  genre: SearchChoice;
  isSelected: boolean;
  onPress: (genre: SearchChoice) => void;
}

const GenreBubble = memo(function GenreBubble({ genre, isSelected, onPress }: BubbleProps) {
  return (
    <Pressable accessibilityRole="tab" aria-selected={isSelected} hitSlop={useHitSlop(10, 10)} onPress={() => onPress(genre)}>
      <ThemedView themeColor={isSelected ? VizeDezoz.fillCta : VizeDezoz.bgBase} style={styles.bubble}>
        <ThemedText
          themeColor={isSelected ? VizeDezoz.bgBase : VizeDezoz.fillTertiary}
          style={[styles.genre, isSelected && { fontWeight: FontWeight.SemiBold }]}
        >
          {genre.title}
        </ThemedText>
      </ThemedView>
    </Pressable>
  );
});

function GenreCategory({ title, onPress }: { title: string; onPress: () => void }) {
  const borderColor = useThemeColor(VizeDezoz.grey300);
  return (
    <Pressable
      accessibilityLabel={`분류 ${title}`}
      hitSlop={useHitSlop(10, 10)}
      style={[styles.category, { borderColor }]}
      onPress={onPress}
    >
      <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={styles.categoryTitle}>
        {title}
      </ThemedText>
      <ThemedImage asset={Images.iconArrowDownThin9} themeColor={VizeDezoz.fillTertiary} />
    </Pressable>
  );
}

interface Props {
  genreList: readonly SearchChoice[];
  selectedGenre: SearchChoice;
  selectedCategory: SearchChoice;
  hasCategories: boolean;
  onPressGenre: (genre: SearchChoice) => void;
  onPressCategory: () => void;
}

export const GenreLine = ({ genreList, selectedGenre, selectedCategory, hasCategories, onPressGenre, onPressCategory }: Props) => (
  <View role="tablist" style={styles.line}>
    <ScrollView horizontal bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.genres}>
      {genreList.map(genre => (
        <GenreBubble key={genre.id} genre={genre} isSelected={genre.id === selectedGenre.id} onPress={onPressGenre} />
      ))}
    </ScrollView>
    {hasCategories && <GenreCategory title={selectedCategory.title} onPress={onPressCategory} />}
  </View>
);

const styles = StyleSheet.create({
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    height: 48,
    paddingRight: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  genres: { alignItems: 'center', gap: 4, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  bubble: { borderRadius: 14, height: 28, justifyContent: 'center', paddingHorizontal: 11 },
  genre: { fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 18 },
  category: {
    alignItems: 'center',
    borderRadius: 4,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 3,
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 7,
    width: 62,
  },
  categoryTitle: { flexShrink: 1, fontSize: 12, fontWeight: FontWeight.Regular, lineHeight: 15 },
});
