import { memo } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { isIos } from '#/bridges/platform';
import { Badge, BadgeType } from '#/ui/primitives/Badge';
import { Dot } from '#/ui/primitives/Dot';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  title: string;
  authors: string;
  titleNumberOfLines?: number;
  /** Space below the second line. */
  subtitleTextMargin?: number;
  needsCompleteBadge?: boolean;
  freeBookCount?: number;
  /** Unit of the free books, such as "화". */
  unit?: string;
}

const BADGE_GAP = PixelRatio.roundToNearestPixel(3.5);
const DOT = PixelRatio.roundToNearestPixel(1.5);

/** Title, authors and number of free books, for the space beside a cover. */
export const BookMeta = memo(function BookMeta({
  authors,
  freeBookCount = 0,
  needsCompleteBadge = false,
  subtitleTextMargin = 4,
  title,
  titleNumberOfLines = 1,
  unit = '',
}: Props) {
  return (
    <>
      <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={titleNumberOfLines} ellipsizeMode="tail" style={styles.title}>
        {needsCompleteBadge && (
          <>
            <Badge type={BadgeType.Complete} style={isIos() && styles.raised} />
            <EmptyBlock width={BADGE_GAP} />
          </>
        )}
        {title}
      </ThemedText>
      <View style={[styles.subtitle, { marginBottom: subtitleTextMargin }]}>
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} ellipsizeMode="tail" style={[styles.note, styles.authors]}>
          {authors}
        </ThemedText>
        {freeBookCount > 0 && (
          <>
            <Dot themeColor={VizeDezoz.fillSecondary} style={styles.dot} />
            <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.note}>
              {`${freeBookCount}${unit} 무료`}
            </ThemedText>
          </>
        )}
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  title: { fontSize: 15, lineHeight: 18, fontWeight: FontWeight.Medium, marginBottom: 4, overflow: 'visible' },
  raised: { transform: [{ translateY: -2 }] },
  subtitle: { flexDirection: 'row', alignItems: 'center' },
  note: { fontSize: 13, lineHeight: 16, fontWeight: FontWeight.Regular },
  authors: { flexShrink: 1 },
  dot: { width: DOT, height: DOT, marginHorizontal: 4 },
});
