/*
 * Draws a grey box in the size of a cover and three grey bars below it, in the places of the
 * title, the author and the rating.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  containerStyle?: StyleProp<ViewStyle>;
  /** Height of the cover's frame. */
  height: number;
  width: number;
}

/** Placeholder for a book card. */
export const VidoDeviSkeleton = memo(function VidoDeviSkeleton({ containerStyle, height, width }: Props) {
  // Bars scale with the card: at a width of 110 they are 99, 66 and 33 points wide.
  const bar = (share: number) => ({ width: width * share });
  return (
    <View style={containerStyle}>
      <ThemedView themeColor={VizeDezoz.grey080} style={[styles.cover, { width, height }]} />
      <ThemedView themeColor={VizeDezoz.grey080} style={[styles.bar, styles.title, bar(0.9)]} />
      <ThemedView themeColor={VizeDezoz.grey080} style={[styles.bar, styles.author, bar(0.6)]} />
      <ThemedView themeColor={VizeDezoz.grey080} style={[styles.bar, styles.rating, bar(0.3)]} />
    </View>
  );
});

/**
 * Heights and margins under the cover add up to 6 + 18 + 3 + 16 + 4 + 14 = 61 points. The row
 * margin of the grid's skeleton counts on this sum, so a change here moves its rows.
 */
const styles = StyleSheet.create({
  cover: { borderRadius: 4 },
  bar: { borderRadius: 2 },
  title: { height: 18, marginTop: 6, marginBottom: 3 },
  author: { height: 16, marginBottom: 4 },
  rating: { height: 14 },
});
