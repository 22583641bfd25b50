/*
 * Centres the texts below a card's picture: an optional phrase of up to two lines and a title of
 * one line. Line break tags in the phrase go through the HTML parser, while the title is shown as
 * it comes.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

/**
 * A null, missing or empty phrase adds no element. As `gap` applies only between children, the
 * title then moves up without leaving a space.
 */
export const CatchPhrase = memo(function CatchPhrase({ catchPhrase, title }: { catchPhrase?: string | null; title: string }) {
  return (
    <View style={styles.texts}>
      {catchPhrase ? (
        <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={2} style={styles.phrase}>
          {HTMLParser.parseLineBreakTag(catchPhrase)}
        </ThemedText>
      ) : null}
      <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.title}>
        {title}
      </ThemedText>
    </View>
  );
});

const styles = StyleSheet.create({
  texts: { marginTop: 16, alignItems: 'center', gap: 4 },
  phrase: { maxWidth: 227, fontSize: 15, lineHeight: 18, fontWeight: FontWeight.Medium, textAlign: 'center' },
  title: { maxWidth: 227, fontSize: 13, lineHeight: 16, fontWeight: FontWeight.Regular },
});
