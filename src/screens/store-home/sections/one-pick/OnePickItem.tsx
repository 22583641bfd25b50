import { memo } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import type { OnePickItem as Item } from '#/models/store-home/section-items';
import { Rating } from '#/ui/book/Rating';
import { Dot } from '#/ui/primitives/Dot';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { OnePickLayoutType } from '../kit/carousel-sizes';
import { OnePickCover } from './OnePickCover';
import { OnePickEventBanner } from './OnePickEventBanner';
import { OnePickKeyword } from './OnePickKeyword';

interface Props {
  containerHeight: number;
  containerWidth: number;
  index: number;
  item: Item;
  layoutType: OnePickLayoutType;
  onPressOnePick(item: Item, index: number): void;
  onPressOnePickEvent(item: Item, index: number): void;
}

/** A card that recommends one book and its event. */
export const OnePickItem = memo(function OnePickItem({
  containerHeight,
  containerWidth,
  index,
  item,
  layoutType,
  onPressOnePick,
  onPressOnePickEvent,
}: Props) {
  const { author, description, event, ratingCount, ratingScore, tags, title } = item.contents;
  const borderColor = useThemeColor(VizeDezoz.grey300);
  const size = { height: containerHeight, width: containerWidth };
  const columnWidth = layoutType === OnePickLayoutType.SINGLE ? Math.min(containerWidth, WIDEST_COLUMN) : containerWidth;
  return (
    <View style={size}>
      <Pressable style={[styles.card, size]} onPress={() => onPressOnePick(item, index)}>
        <View style={[styles.outline, { borderColor }]} />
        <OnePickCover item={item} />
        <View style={[styles.contents, { width: columnWidth }]}>
          <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={styles.title}>
            {title}
          </ThemedText>
          <View style={styles.authorLine}>
            {author.name ? (
              <>
                <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.author}>
                  {author.name}
                </ThemedText>
                <Dot themeColor={VizeDezoz.grey500} style={styles.dot} />
              </>
            ) : null}
            <Rating count={ratingCount} score={ratingScore} scoreStyle={styles.score} showScoreSuffix={false} />
          </View>
          <View style={styles.introduction}>
            <ThemedText themeColor={VizeDezoz.fillPrimary} ellipsizeMode="tail" numberOfLines={4} style={styles.description}>
              {description}
            </ThemedText>
            <OnePickKeyword layoutType={layoutType} tags={tags} />
          </View>
        </View>
      </Pressable>
      {event && (
        <OnePickEventBanner
          containerStyle={[styles.event, { width: columnWidth - 2 * INSET }]}
          containerWidth={columnWidth}
          title={event.title}
          onPress={() => onPressOnePickEvent(item, index)}
        />
      )}
    </View>
  );
});

const INSET = 16;
/** Maximum width of the texts on a card as wide as a tablet. Longer lines are hard to read. */
const WIDEST_COLUMN = 560;

const styles = StyleSheet.create({
  card: { borderRadius: 6 },
  outline: { ...StyleSheet.absoluteFill, borderRadius: 6, borderWidth: 1 },
  contents: { alignSelf: 'center', padding: INSET },
  title: { fontSize: 17, lineHeight: 21, fontWeight: FontWeight.Bold, marginBottom: 4 },
  authorLine: { flexDirection: 'row', alignItems: 'center', height: 16, marginBottom: 6 },
  author: { fontSize: 13, lineHeight: PixelRatio.roundToNearestPixel(15.6), fontWeight: FontWeight.Regular, flexShrink: 1, maxWidth: 194 },
  dot: { marginHorizontal: 4 },
  score: { marginHorizontal: 1 },
  introduction: { height: 111 },
  description: { fontSize: 14, lineHeight: 20, fontWeight: FontWeight.Regular, marginBottom: 7, maxHeight: 81 },
  event: { position: 'absolute', bottom: INSET, alignSelf: 'center' },
});
