import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { SelectionCarouselItem as Item } from '#/models/store-home/section-items';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { Pressable } from '#/ui/primitives/Pressable';
import type { SectionName, SectionProps } from '../section-props';
import { BackgroundImage } from './BackgroundImage';
import { CatchPhrase } from './CatchPhrase';
import { Copyright } from './Copyright';
import { ForegroundImage } from './ForegroundImage';

interface Props {
  index: number;
  item: Item;
  itemWidth: number;
  section: SectionName;
  onPress: SectionProps['onPressCarousel'];
}

export const SelectionCarouselItem = memo(function SelectionCarouselItem({ index, item, itemWidth, onPress, section }: Props) {
  const { bgColor, bgImageUrl, book, copyrights, hookingSentence, layout, mainImageUrl, title } = item;
  // Computed in each render, as a hook can't be called conditionally, but used only when the
  // book's cover replaces a missing picture. An empty `mainImageUrl` counts as missing for both
  // the picture and the restriction, so the two agree.
  const coverRestriction = useGetProductRestrictionType({ item: book });
  // The notices are keyed by their place, so that two equal texts don't clash.
  return (
    <Pressable style={[styles.card, { width: itemWidth }]} onPress={() => onPress(item, index, section)}>
      <BackgroundImage bgColor={bgColor} imageUrl={bgImageUrl} isAdultsOnly={book.isAdultsOnly} width={itemWidth} />
      <ForegroundImage
        imageUrl={mainImageUrl || book.coverUrls.xxlarge}
        layout={layout}
        restriction={mainImageUrl ? undefined : coverRestriction}
      >
        {copyrights.map((copyright, place) => (
          <Copyright key={place} copyright={copyright} />
        ))}
      </ForegroundImage>
      <CatchPhrase catchPhrase={hookingSentence} title={title} />
    </Pressable>
  );
});

/**
 * Leaves room above the band for the absolutely positioned picture to rise into.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 40 },
});
