/*
 * Draws a tall cover from stacked layers: artwork, shadow, a gradient at the foot, a title picture
 * with an optional notice, and badges. `useArtwork` supplies both the picture and the gradient's
 * colour, so the two belong together, while the badges depend on the book. The order of the
 * children sets what lies on top. A press passes on the book with its index and section.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { colorToRgba } from '#/base/colour';
import type { ArtworkItem } from '#/models/store-home/section-items';
import { useGetBadgeConditions } from '#/ui/book/badges';
import { BookCoverShadow } from '#/ui/book/BookCover';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { Image } from '#/ui/primitives/Image';
import { LinearGradient } from '#/ui/primitives/LinearGradient';
import { Pressable } from '#/ui/primitives/Pressable';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import type { SectionName, SectionProps } from '../section-props';
import { ArtworkBadges } from './ArtworkBadges';
import { Copyright } from './Copyright';
import { useArtwork } from './useArtwork';

interface Props {
  index: number;
  item: ArtworkItem;
  section: SectionName;
  onPress: SectionProps['onPressBook'];
}

/**
 * Both stops have the same colour and differ only in opacity, from 0 to 1, so the artwork blends
 * into that colour without a hard edge.
 */
const useSelectionCoverGradient = (colour?: string | null) => [colorToRgba(colour, 0), colorToRgba(colour, 1)];

export const SelectionCoverItem = memo(function SelectionCoverItem({ index, item, onPress, section }: Props) {
  const { book, copyrights, titleImageUrl } = item;
  // May be undefined, in which case the card still shows its background, title picture and badges.
  const artwork = useArtwork(item);
  const { isLatest, isWaitFree } = useGetBadgeConditions(book);
  const colors = useSelectionCoverGradient(artwork?.gradationColor);
  // Visible wherever the artwork doesn't cover the card, for example when there is none.
  const backgroundColor = useThemeColor(VizeDezoz.grey100);
  // The label gives the card a readable name, since its title is drawn as a picture.
  return (
    <Pressable
      accessibilityLabel={book.displayTitle}
      style={[styles.card, { backgroundColor }]}
      onPress={() => onPress(book, index, section)}
    >
      <Image src={artwork?.mainImageUrl} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <BookCoverShadow />
      <LinearGradient colors={colors} style={styles.foot} />
      <View style={[styles.foot, styles.texts]}>
        <Image src={titleImageUrl} resizeMode="cover" style={styles.title} />
        {copyrights ? <Copyright copyright={copyrights} style={styles.copyright} /> : null}
      </View>
      <ArtworkBadges inset={6} isUpdated={isLatest} isWaitFree={isWaitFree} />
    </Pressable>
  );
});

/**
 * The gradient and the texts share `foot`, so that the title lies over the coloured part. Within
 * those 165 points, `justifyContent` pushes the title and the notice down to 16 points above the
 * card's lower edge. `overflow` clips the layers to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { ...ThumbnailTypeSize.QuvoOriginal, borderRadius: 6, overflow: 'hidden' },
  foot: { position: 'absolute', bottom: 0, width: '100%', height: 165 },
  texts: { alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 16 },
  title: { width: 130, height: 91 },
  copyright: { width: 130, textAlign: 'center' },
});
