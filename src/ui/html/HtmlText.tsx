import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ThemedText } from '#/ui/primitives/ThemedText';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { readPiece, replaceEscapeTable, splitByBoldTag, splitByImgTag } from './html-text';
import { HTMLParser } from './HTMLParser';

interface Props {
  html: string;
  /** Whether bold runs look like the rest of the text. */
  isBoldPlain?: boolean;
  style?: StyleProp<TextStyle>;
  themeColor: ThemeColorPair;
}

/** A long HTML text from the store. Pictures stand between its parts, since phones squeeze those inside a text into one line. */
export const HtmlText = ({ html, isBoldPlain = false, style, themeColor }: Props) => (
  <View style={styles.parts}>
    {splitByImgTag(replaceEscapeTable(html))
      .map(part => part.trim())
      .filter(Boolean)
      .map((part, index) =>
        readPiece(part).kind === 'image' ? (
          HTMLParser.parseTag(part, isBoldPlain, index)
        ) : (
          <ThemedText key={index} themeColor={themeColor} style={style}>
            {splitByBoldTag(part).map((run, position) => HTMLParser.parseTag(run, isBoldPlain, position))}
          </ThemedText>
        ),
      )}
  </View>
);

const styles = StyleSheet.create({
  parts: { gap: 8 },
});
