/*
 * Renders a tiny, faint white notice of up to two lines, with its line break tags parsed, for
 * display on top of a picture.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

/**
 * `style` is applied after the defaults, so a caller can add to them or override them.
 */
export const Copyright = memo(function Copyright({ copyright, style }: { copyright: string; style?: StyleProp<TextStyle> }) {
  return (
    <ThemedText themeColor={VizeDezoz.white} numberOfLines={2} style={[styles.text, style]}>
      {HTMLParser.parseLineBreakTag(copyright)}
    </ThemedText>
  );
});

const styles = StyleSheet.create({
  text: { fontSize: 7, lineHeight: 8, fontWeight: FontWeight.Regular, marginHorizontal: 8, opacity: 0.2 },
});
