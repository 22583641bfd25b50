/*
 * Renders a section heading in a box of fixed height, which ContentsIntro subtracts from its
 * measured height to find how much is content.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

export const INTRO_TITLE_HEIGHT = 36;

interface Props {
  title: string;
  style?: StyleProp<TextStyle>;
}

/**
 * A given style replaces the default instead of being merged with it, so it must bring its own
 * size, weight and line height. With a lineHeight of 22, the text ends at 6 + 22 = 28 of the 36.
 */
export const IntroTitle = memo(function IntroTitle({ style = styles.title, title }: Props) {
  return (
    <View style={styles.box}>
      <ThemedText accessibilityRole="header" themeColor={VizeDezoz.fillPrimary} style={style}>
        {title}
      </ThemedText>
    </View>
  );
});

const styles = StyleSheet.create({
  box: { height: INTRO_TITLE_HEIGHT, paddingTop: 6 },
  title: { fontSize: 15, fontWeight: FontWeight.Bold, lineHeight: 18 },
});
