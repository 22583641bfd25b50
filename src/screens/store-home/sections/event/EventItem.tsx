/*
 * Draws one event card, with a picture pinned to the right end and the title and credits laid over
 * the card from the left. The height is fixed, while the width comes from the parent. A press
 * hands the item and its index back.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EventItem as Item } from '#/models/store-home/section-items';
import { FontWeight } from '#/ui/primitives/font-style';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { EVENT_ITEM_HEIGHT } from '../kit/section-height';

interface Props {
  index: number;
  item: Item;
  itemWidth: number;
  onPress(item: Item, index: number): void;
}

const PICTURE_WIDTH = 200;
/**
 * A floor for the text block, which otherwise takes 70% of the card: a card of 250 would give 175
 * and gets 200, one of 350 gets 245.
 */
const TEXT_MINIMUM_WIDTH = 200;

/** A card in the event's colour, with its picture at the right end. */
export const EventItem = memo(function EventItem({ index, item, itemWidth, onPress }: Props) {
  const { bgColor, copyrights, mainImageUrl, title } = item;
  // The picture comes before the texts so that they are painted over it where they meet. On a card
  // of 350 the picture starts at 150, while the title may run from 24 to 199. An empty `bgColor`
  // falls back to navy just as a missing one does.
  return (
    <Pressable
      style={[styles.card, { backgroundColor: bgColor || VizeDezoz.darkNavy.light, width: itemWidth }]}
      onPress={() => onPress(item, index)}
    >
      <Image src={mainImageUrl} resizeMode="contain" style={styles.picture} />
      <View style={[styles.text, { width: Math.max(TEXT_MINIMUM_WIDTH, itemWidth * 0.7) }]}>
        <ThemedText themeColor={VizeDezoz.white} numberOfLines={2} style={[styles.title, { width: itemWidth * 0.5 }]}>
          {title}
        </ThemedText>
        {copyrights?.map((credit, line) => (
          <ThemedText key={line} themeColor={VizeDezoz.white} numberOfLines={1} style={styles.credit}>
            {credit}
          </ThemedText>
        ))}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: { borderRadius: 4, height: EVENT_ITEM_HEIGHT, overflow: 'hidden' },
  picture: { height: EVENT_ITEM_HEIGHT, maxWidth: '100%', position: 'absolute', right: 0, top: 0, width: PICTURE_WIDTH },
  text: { height: EVENT_ITEM_HEIGHT, justifyContent: 'center', paddingLeft: 24 },
  title: { fontSize: 15, fontWeight: FontWeight.Bold, lineHeight: 20, marginBottom: 4 },
  credit: { fontSize: 7, fontWeight: FontWeight.Regular, lineHeight: 8, opacity: 0.3 },
});
