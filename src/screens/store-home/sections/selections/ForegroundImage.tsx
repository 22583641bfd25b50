/*
 * Draws the picture in front of a card's band and lays the notices passed as children over its
 * lower end. A character picture without a restriction fills the area directly, while other
 * pictures are drawn as book covers, which need a measured size first. The area ignores touches,
 * so that presses reach the card around it.
 */
import { memo, type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import { SectionItemLayout } from '#/models/store-home/section-layouts';
import { BookCover } from '#/ui/book/BookCover';
import type { ProductRestrictionType } from '#/ui/book/product-restriction';
import { Image } from '#/ui/primitives/Image';
import { useImageSize } from '#/ui/primitives/useImageSize';
import { fitCover } from './fit-cover';

interface Props {
  imageUrl: string;
  layout?: SectionItemLayout;
  /**
   * If set, even a character picture is drawn as a cover, since the plain image has no way to show
   * a restriction.
   */
  restriction?: ProductRestrictionType;
}

/** A cover whose lower end is cut off by the card's picture area. */
function StandingCover({ imageUrl, restriction }: Pick<Props, 'imageUrl' | 'restriction'>) {
  // Undefined until the picture has been measured. No cover is drawn before that, as `BookCover`
  // is given an explicit size.
  const [size, setSize] = useState<CoverSize>();
  useImageSize({ imageUrl, callback: (width, height) => setSize(fitCover({ width, height })) });
  return (
    <View style={styles.cover}>
      {size && <BookCover borderRadius={4} coverUrl={imageUrl} productRestrictionType={restriction} resizeMode="contain" size={size} />}
    </View>
  );
}

/** A picture that rises above the band of its card, with copyright notices. */
export const ForegroundImage = memo(function ForegroundImage({ children, imageUrl, layout, restriction }: PropsWithChildren<Props>) {
  return (
    <View pointerEvents="none" style={styles.area}>
      {layout === SectionItemLayout.SelectionCarouselCharacter && !restriction ? (
        <Image src={imageUrl} resizeMode="contain" style={styles.character} />
      ) : (
        <StandingCover imageUrl={imageUrl} restriction={restriction} />
      )}
      <View style={styles.credits}>{children}</View>
    </View>
  );
});

/**
 * The area's 140 points are the card's top padding of 40 plus the band's height of 100, so both
 * end at the same edge. The cover reaches 15 points below that edge, where `overflow` cuts it off.
 * A change to one of these heights has to be matched in the others.
 */
const styles = StyleSheet.create({
  area: { position: 'absolute', top: 0, width: '100%', height: 140, alignItems: 'center', overflow: 'hidden' },
  character: { width: '100%', maxWidth: 250, height: '100%' },
  cover: { position: 'absolute', bottom: -15 },
  credits: { position: 'absolute', bottom: 8, width: '100%', gap: 2 },
});
