import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { KeywordItem as Item } from '#/models/store-home/section-items';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface Props {
  index: number;
  keyword: Item;
  onPress(resourceUrl: string, analyticsParams: { keywordId: number; keywordIndex: number; keywordTitle: string }): void;
}

export const KeywordItem = memo(function KeywordItem({ index, keyword: { name, resourceUrl, tagId }, onPress }: Props) {
  const borderColor = useThemeColor(VizeDezoz.grey400);
  return (
    <Pressable
      style={[styles.chip, { borderColor }]}
      onPress={() => onPress(resourceUrl, { keywordId: tagId, keywordIndex: index, keywordTitle: name })}
    >
      <ThemedText themeColor={VizeDezoz.grey600} numberOfLines={1} style={styles.text}>{`#${name}`}</ThemedText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  chip: {
    borderRadius: 3,
    borderWidth: HAIRLINE,
    height: 32,
    justifyContent: 'center',
    marginBottom: COMMON_SECTION_ITEM_SEPARATOR,
    marginRight: COMMON_SECTION_ITEM_SEPARATOR,
    maxWidth: '100%',
    paddingHorizontal: 9,
  },
  text: { fontSize: 15, fontWeight: FontWeight.Medium, lineHeight: 18 },
});
