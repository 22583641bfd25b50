import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import { colorToRgba } from '#/base/colour';
import type { ArtworkItem } from '#/models/store-home/section-items';
import { useGetBadgeConditions } from '#/ui/book/badges';
import { BookCover } from '#/ui/book/BookCover';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { FontWeight } from '#/ui/primitives/font-style';
import { Image } from '#/ui/primitives/Image';
import { LinearGradient } from '#/ui/primitives/LinearGradient';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import type { SectionName, SectionProps } from '../section-props';
import { ArtworkBadges } from './ArtworkBadges';
import { Copyright } from './Copyright';
import { useArtwork } from './useArtwork';

interface Props {
  /**
   * Sizes both the card and the cover inside it. The card clips its content, so the two must
   * agree.
   */
  coverSize: CoverSize;
  /** Index of the card in its row. */
  index: number;
  item: ArtworkItem;
  section: SectionName;
  /**
   * Called with the book, the index in the row and the section. In rows of two, the third poster
   * therefore reports 0.
   */
  onPress: SectionProps['onPressBook'];
}

/**
 * One stop for each colour of useSelectionOriginalGradient, so both lists must keep the same
 * length. On the foot's height of 210 the stops lie at 31.5, 105 and 147.
 */
const STOPS = [0.15, 0.5, 0.7];
const RADIUS = 16;

/**
 * Gives one colour at three opacities. The || also replaces null and an empty string, which a
 * default parameter would let through.
 */
const useSelectionOriginalGradient = (colour?: string | null) => [0, 0.8, 1].map(alpha => colorToRgba(colour || 'transparent', alpha));

export const SelectionOriginalItem = memo(function SelectionOriginalItem({ coverSize, index, item, onPress, section }: Props) {
  const { book, copyrights, isUpdated, titleImageUrl } = item;
  // Undefined for a work without pictures. The cover is then drawn without a URL, and the gradient
  // and both sentences are left out.
  const artwork = useArtwork(item);
  const { isWaitFree } = useGetBadgeConditions(book);
  // Computed even without artwork, from 'transparent', but used only when there is one.
  const colors = useSelectionOriginalGradient(artwork?.gradationColor);
  return (
    <Pressable accessibilityLabel={book.displayTitle} style={[styles.card, coverSize]} onPress={() => onPress(book, index, section)}>
      <BookCover borderRadius={RADIUS} coverUrl={artwork?.mainImageUrl} resizeMode="cover" size={coverSize} />
      {artwork && <LinearGradient colors={colors} locations={STOPS} style={styles.foot} />}
      <ArtworkBadges inset={10} isUpdated={isUpdated} isWaitFree={isWaitFree} />
      <View style={styles.texts}>
        <Image src={titleImageUrl} style={styles.title} />
        {artwork?.hookingSentence ? (
          <ThemedText themeColor={VizeDezoz.white} numberOfLines={2} style={styles.hook}>
            {HTMLParser.parseLineBreakTag(artwork.hookingSentence)}
          </ThemedText>
        ) : null}
        {artwork?.subSentence ? (
          <ThemedText themeColor={VizeDezoz.white} numberOfLines={1} style={styles.sub}>
            {artwork.subSentence}
          </ThemedText>
        ) : null}
        {copyrights ? <Copyright copyright={copyrights} style={styles.copyright} /> : null}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: { borderRadius: RADIUS, overflow: 'hidden' },
  foot: { position: 'absolute', bottom: 0, width: '100%', height: 210 },
  texts: { position: 'absolute', bottom: 24, width: 220, alignItems: 'center', alignSelf: 'center' },
  title: { width: 180, height: 126 },
  hook: { marginTop: 6, fontSize: 14, lineHeight: 19, fontWeight: FontWeight.Bold, textAlign: 'center' },
  sub: { marginTop: 4, fontSize: 13, lineHeight: 16, fontWeight: FontWeight.Regular, opacity: 0.5 },
  copyright: { marginTop: 14, width: 140, textAlign: 'center' },
});
