/*
 * Renders one linked item as a pressable row: cover, title with subtitle, and a mark at the right
 * edge. The item's type decides between the look of a book and that of an animation, while the
 * adult flags decide whether the cover is restricted. A press hands the whole item back to the
 * caller, which does the navigation.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BookCover } from '#/ui/book/BookCover';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { ProductRestrictionType } from '#/ui/book/product-restriction';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { type LinkedContentsItem, LinkedContentsType } from '../../page-props';
import { PlayBookOverlay } from './PlayBookOverlay';

interface Props {
  item: LinkedContentsItem;
  /**
   * Matters just for items with isAdultsOnly: the cover gets ADULTS_ONLY if this is false, and no
   * restriction if it is true.
   */
  isVerifiedAdult: boolean;
  onPress(item: LinkedContentsItem): void;
}

export const LinkedContent = memo(function LinkedContent({ item, isVerifiedAdult, onPress }: Props) {
  const { coverUrl, isAdultsOnly, subtitle, title, type } = item;
  // An animation gets the play overlay and the outlink icon; the other type gets a bare cover and
  // an arrow. The overlay repeats the cover's radius of 4 so that their corners match.
  const isAnimation = type === LinkedContentsType.TUXELO;
  return (
    <Pressable style={styles.row} onPress={() => onPress(item)}>
      <View style={styles.cover}>
        <BookCover
          borderRadius={4}
          coverUrl={coverUrl}
          isAdultsOnly={isAdultsOnly}
          productRestrictionType={isAdultsOnly && !isVerifiedAdult ? ProductRestrictionType.ADULTS_ONLY : undefined}
          resizeMode="cover"
          size={ThumbnailTypeSize.Product}
        />
        {isAnimation && <PlayBookOverlay borderRadius={4} />}
      </View>
      <View style={styles.texts}>
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={2} ellipsizeMode="tail" style={styles.title}>
          {title}
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.subtitle}>
          {subtitle}
        </ThemedText>
      </View>
      <View style={styles.mark}>
        <ThemedImage asset={isAnimation ? Images.iconOutlinkSmall : Images.iconArrowRightRegular14} themeColor={VizeDezoz.fillPrimary} />
      </View>
    </Pressable>
  );
});

/**
 * The flex of texts takes the width left between cover and mark, so a long title wraps and is cut
 * after two lines instead of pushing the mark out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  cover: { margin: 16 },
  texts: { flex: 1, paddingVertical: 24 },
  title: { fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 17 },
  subtitle: { marginTop: 4, fontSize: 15, fontWeight: FontWeight.Medium, lineHeight: 19 },
  mark: { width: 30, alignItems: 'flex-end', marginRight: 16 },
});
