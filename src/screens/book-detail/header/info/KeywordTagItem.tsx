/*
 * Draws one keyword as an outlined tag with a leading `#`, and reports a press together with the
 * title for the page that it opens.
 */
import { StyleSheet } from 'react-native';
import type { KeywordTag } from '#/api/books';
import { HAIRLINE } from '#/ui/layout/hairline';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface Props {
  /** Title of the page that the keyword opens. */
  headerTitle: string;
  keywordTag: KeywordTag;
  /**
   * Receives the whole tag and the title in one object, so a list can hand the same function to
   * all its items without wrapping it.
   */
  onPress(pressed: { headerTitle: string; keywordTag: KeywordTag }): void;
}

export function KeywordTagItem({ headerTitle, keywordTag, onPress }: Props) {
  // Read from the theme on render, because the static styles can't follow the colour scheme.
  const borderColor = useThemeColor(VizeDezoz.grey400);
  return (
    <Pressable style={[styles.tag, { borderColor }]} onPress={() => onPress({ headerTitle, keywordTag })}>
      <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.text}>
        #{keywordTag.name}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tag: {
    height: 25,
    justifyContent: 'center',
    paddingHorizontal: 7,
    borderRadius: 3,
    borderWidth: HAIRLINE,
  },
  text: { fontSize: 12, lineHeight: 15 },
});
