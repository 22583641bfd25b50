/*
 * Stacks the header for a book without a series picture. From back to front come the skeleton, the
 * blurred and dimmed background, the rounded top of the page's body, the cover and the shade. Both
 * images report their end through onLoadImageEnd under their own ImageType, and the parent answers
 * by running loadingAnimation, which reveals them over the skeleton.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import type { MagicBook } from '#/models/book/magic-book';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { ImageHeaderSkeleton } from '../../placeholders/ImageHeaderSkeleton';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { getHeaderHeight, ImageType } from '../header-sizes';
import { BlurredCover } from './BlurredCover';
import { BookCoverImage } from './BookCoverImage';
import { useBackgroundStyle, useHeaderImageOverlayStyle } from './header-motion';
import { HeaderShade } from './HeaderShade';

export interface ImageHeaderProps {
  book: MagicBook;
  /**
   * Scroll offset of the list, negative while it is pulled down. It moves the background and the
   * shade.
   */
  listScrollAnimation: SharedValue<number>;
  /** Progress of the pictures' entrance, from 0 to 1. Starts when all have loaded or failed. */
  loadingAnimation: SharedValue<number>;
  /**
   * Has to be called for failed images too, since the entrance waits for each picture that has an
   * address.
   */
  onLoadImageEnd(type: ImageType): void;
  onPressCover(): void;
}

/** The cover over a blurred copy of itself. */
export function BookCoverImageHeader({ book, listScrollAnimation, loadingAnimation, onLoadImageEnd, onPressCover }: ImageHeaderProps) {
  const [width] = useContentsHomeScreenSize();
  // A strip twice as high as the overlap and placed half below the header. At a width of 390 the
  // overlap is 20, so 20 of its 40 points cover the picture and the lower rounded corners fall
  // outside.
  const infoTop = useHeaderImageOverlayStyle();
  const backgroundStyle = useBackgroundStyle(loadingAnimation, listScrollAnimation);
  return (
    <ThemedView themeColor={VizeDezoz.grey300} style={{ width, height: getHeaderHeight(width) }}>
      <View style={StyleSheet.absoluteFill}>
        <ImageHeaderSkeleton />
      </View>
      <Animated.View testID="headerBackground" style={backgroundStyle}>
        <BlurredCover src={book.displayCoverUrl} onLoadEnd={() => onLoadImageEnd(ImageType.coverBackground)} />
        <ThemedView themeColor={VizeDezoz.headerDim} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <ThemedView themeColor={VizeDezoz.bgBase} style={infoTop} />
      <BookCoverImage
        book={book}
        loadingAnimation={loadingAnimation}
        onLoadEnd={() => onLoadImageEnd(ImageType.coverForeground)}
        onPress={onPressCover}
      />
      <HeaderShade listScrollAnimation={listScrollAnimation} />
    </ThemedView>
  );
}
