import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HAIRLINE } from '#/ui/layout/hairline';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { OnePickLayoutType } from '../kit/carousel-sizes';

const LINE_HEIGHT = 16;
const PADDING = 4;
const MOST_ON_SMALL_CARD = 2;

/** As many of a book's keywords as fit into a line. */
export const OnePickKeyword = memo(function OnePickKeyword({
  layoutType,
  tags,
}: {
  layoutType: OnePickLayoutType;
  tags: readonly string[];
}) {
  const borderColor = useThemeColor(VizeDezoz.grey400);
  const shown = layoutType === OnePickLayoutType.SMALL ? tags.slice(0, MOST_ON_SMALL_CARD) : tags;
  return (
    <View style={styles.line}>
      {shown.map(tag => (
        <View key={tag} style={[styles.chip, { borderColor }]}>
          <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.text}>
            {`#${tag}`}
          </ThemedText>
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  // A chip that doesn't fit wraps out of sight.
  line: { flexDirection: 'row', flexWrap: 'wrap', height: LINE_HEIGHT + 2 * (PADDING + HAIRLINE), overflow: 'hidden' },
  chip: { borderRadius: 4, borderWidth: HAIRLINE, marginRight: 4, paddingHorizontal: 6, paddingVertical: PADDING },
  text: { fontSize: 13, lineHeight: LINE_HEIGHT, fontWeight: FontWeight.Regular },
});
