import { memo, type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { Rating } from './Rating';

interface Props {
  /** `undefined` hides the author line. */
  authors?: string;
  /** Height of the texts, for lists with rows of fixed height. */
  height?: number;
  rating?: { score: number; count?: number };
  style?: StyleProp<ViewStyle>;
  title: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** Texts under the cover of a book card. Children come before the title. */
export const CardTexts = memo(function CardTexts({
  authors,
  children,
  height,
  rating,
  style,
  title,
  titleStyle,
}: PropsWithChildren<Props>) {
  const { isCompactLayout } = useWindowInfo();
  return (
    <View style={[styles.texts, { height, marginRight: isCompactLayout ? 8 : 12 }, style]}>
      {children}
      <ThemedText themeColor={VizeDezoz.grey600} numberOfLines={2} style={[styles.title, titleStyle]}>
        {title}
      </ThemedText>
      {authors !== undefined && (
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.authors}>
          {authors}
        </ThemedText>
      )}
      {rating && (
        <View style={styles.rating}>
          <Rating {...rating} countStyle={styles.count} showScoreSuffix={false} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  texts: { paddingTop: 6 },
  title: { fontSize: 15, lineHeight: 18, fontWeight: FontWeight.Medium },
  authors: { fontSize: 13, lineHeight: 16, minHeight: 16, fontWeight: FontWeight.Regular, marginTop: 4 },
  rating: { marginTop: 5 },
  count: { marginLeft: 1 },
});
