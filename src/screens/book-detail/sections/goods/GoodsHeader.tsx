/*
 * Shows the seller of a book's goods as one row: a round picture, the name, a fixed line that
 * invites to the goods shop, and a link icon. The whole row is one button.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import type { Goods } from '../../page-props';

interface Props {
  /**
   * A book's goods may have no seller, so the caller checks for one before it renders this row.
   */
  seller: NonNullable<Goods['seller']>;
  /**
   * Receives the seller's link; opening it is left to the caller.
   */
  onPress(url: string): void;
}

export const GoodsHeader = memo(function GoodsHeader({ seller: { link, name, thumbnail }, onPress }: Props) {
  return (
    <Pressable hitSlop={useHitSlop(6, 16)} style={styles.row} onPress={() => onPress(link)}>
      <View style={styles.frame}>
        <Image src={thumbnail} style={styles.picture} />
      </View>
      <View style={styles.texts}>
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.name}>
          {name}
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.shop}>
          굿즈샵 바로가기
        </ThemedText>
      </View>
      <ThemedImage asset={Images.iconOutlinkSmall} themeColor={VizeDezoz.fillPrimary} />
    </Pressable>
  );
});

const SIDE = 46;
/**
 * The picture is laid out at 200 and scaled by 46 / 200 = 0.23. Scaling keeps the centre in place,
 * so an offset of (46 - 200) / 2 = -77 on both axes makes the result fill the frame exactly.
 */
const DRAWN_SIDE = 200;

/**
 * A transform doesn't change the layout size, so the frame reserves the 46 and the picture is
 * positioned absolutely inside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: SIDE },
  frame: { width: SIDE, height: SIDE },
  // The round picture is scaled down from a larger one, which keeps its edge clean.
  picture: {
    position: 'absolute',
    top: (SIDE - DRAWN_SIDE) / 2,
    left: (SIDE - DRAWN_SIDE) / 2,
    width: DRAWN_SIDE,
    height: DRAWN_SIDE,
    borderRadius: DRAWN_SIDE / 2,
    transform: [{ scale: SIDE / DRAWN_SIDE }],
  },
  texts: { flex: 1, marginHorizontal: 12 },
  name: { fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 17 },
  shop: { marginTop: 4, fontSize: 15, fontWeight: FontWeight.Medium, lineHeight: 19 },
});
