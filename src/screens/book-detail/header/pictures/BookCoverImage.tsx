/*
 * Draws the pressable cover, centred at the bottom of an area as large as the header's picture.
 * The frame's size comes from the book's original cover size, so it is known before the image
 * arrives. Inside the frame lie the image, a dim layer, and a badge and a belt where the book
 * calls for them. The shared loadingAnimation fades and slides the frame in, while onLoadEnd tells
 * the parent that the image has loaded or failed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import type { MagicBook } from '#/models/book/magic-book';
import { SetBookBeltSize } from '#/ui/book/cover-sizes';
import { QuvoOnlyBadge } from '#/ui/book/QuvoOnlyBadge';
import { SetBookBelt } from '#/ui/book/SetBookBelt';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { usePreviewLayoutFlag } from '../../usePreviewLayoutFlag';
import { getHeaderHeight } from '../header-sizes';
import { useLoadingStyle } from './header-motion';
import { useCoverImageSize } from './useCoverImageSize';

interface Props {
  book: MagicBook;
  loadingAnimation: SharedValue<number>;
  onLoadEnd(): void;
  onPress(): void;
}

/**
 * Shared by the clipped frame and the badge, so that their corners match.
 */
const RADIUS = 3;

/** The cover at the bottom of the header's picture. */
export function BookCoverImage({ book, loadingAnimation, onLoadEnd, onPress }: Props) {
  const [width] = useContentsHomeScreenSize();
  const size = useCoverImageSize(book.originalCoverSize);
  const entrance = useLoadingStyle(loadingAnimation);
  // Set by onLoad, which fires on success only, whereas onLoadEnd also fires after a failure. A
  // failed cover thus still lets the entrance start but gets no dim layer.
  const [isLoaded, setIsLoaded] = useState(false);
  // The hook stands on the left because && may skip its right side, and hooks must run in each
  // render.
  const isExclusiveMarked = usePreviewLayoutFlag() && book.isDelegateQuvoOnly;
  return (
    <View style={[styles.area, { width, height: getHeaderHeight(width) }]}>
      <Pressable accessibilityLabel="표지 크게 보기" onPress={() => onPress()}>
        {/* The pressable area stays in place while the cover slides in. */}
        <Animated.View testID="headerCover" pointerEvents="none" style={[styles.cover, size, entrance]}>
          <Image
            src={book.coverUrls.xxlarge}
            resizeMode="contain"
            style={styles.layer}
            onLoad={() => setIsLoaded(true)}
            onLoadEnd={onLoadEnd}
          />
          {/* The dim layer waits for the cover, because alone it would look like a faint cover. */}
          {isLoaded && <ThemedView themeColor={VizeDezoz.dimThumb} style={styles.layer} />}
          {isExclusiveMarked && <QuvoOnlyBadge borderRadius={RADIUS} />}
          {book.set?.total ? <SetBookBelt size={SetBookBeltSize.Large} bottom={28} count={book.set.total} /> : null}
        </Animated.View>
      </Pressable>
    </View>
  );
}

/**
 * The frame clips its content to the rounded corners, and its margin keeps it 8 above the bottom
 * of the area. Image and dim layer are absolute so that they cover each other instead of stacking.
 */
const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'flex-end' },
  cover: { marginBottom: 8, borderRadius: RADIUS, overflow: 'hidden' },
  layer: { position: 'absolute', width: '100%', height: '100%' },
});
