/*
 * Builds a header of two pages from layers that move at different speeds. A transparent pager lies
 * over the backgrounds and the series object and takes the touches; its offset goes through
 * useHeaderPages into slidingAnimation, from which useDelegateImageStyle derives the position of
 * the other layers. The series overlay and the cover are inside the pager and scroll with it. Each
 * image reports its end to the parent, whose loadingAnimation then reveals them all together.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { SerialHeaderImage } from '#/api/resource-book';
import { useWindowInfo } from '#/context/WindowInfo';
import { Pagination } from '#/ui/lists/Pagination';
import { Image } from '#/ui/primitives/Image';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { ImageHeaderSkeleton } from '../../placeholders/ImageHeaderSkeleton';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { getHeaderHeight, ImageType } from '../header-sizes';
import { BlurredCover } from './BlurredCover';
import { BookCoverImage } from './BookCoverImage';
import type { ImageHeaderProps } from './BookCoverImageHeader';
import { useBackgroundStyle, useLoadingStyle } from './header-motion';
import { HeaderShade } from './HeaderShade';
import { useDelegateImageStyle } from './useDelegateImageStyle';
import { useHeaderPages } from './useHeaderPages';

interface Props extends ImageHeaderProps {
  /**
   * Its background, object and overlay may each be empty. Such a layer is not rendered and so
   * reports nothing, which fits the parent, as it waits only for pictures with an address.
   */
  headerImage: SerialHeaderImage;
  /** Called when the user swipes to the other page. */
  onSlide(): void;
}

/** Two pages: a layered picture of the series, and the cover over a blurred copy of itself. */
export function DelegateImageHeader(props: Props) {
  const { book, headerImage, listScrollAnimation, loadingAnimation, onLoadImageEnd, onPressCover, onSlide } = props;
  const [width] = useContentsHomeScreenSize();
  const { isRegularLayout } = useWindowInfo();
  const coverHeight = getHeaderHeight(width);
  // In the regular layout the header is a square, otherwise it is as high as the header with just
  // the cover. For a width of 390 that is 390 against 312, and the second page gets the difference
  // of 78 as top padding, so that the cover stays at the bottom.
  const height = isRegularLayout ? width : coverHeight;
  const size = { width, height };

  // The offset is taken out of the result because it is no style: useHeaderPages writes it, and
  // the styles left in layers read it.
  const { slidingAnimation, ...layers } = useDelegateImageStyle();
  const backgroundStyle = useBackgroundStyle(loadingAnimation, listScrollAnimation);
  const entrance = useLoadingStyle(loadingAnimation);
  // The page is a number from 1 to 2 for the pagination. Scrolling after a change of width keeps
  // the page and does not call onSlide.
  const { onScroll, page, scroll } = useHeaderPages(width, slidingAnimation, onSlide);

  // The order of the layers matters. The object lies behind the top edge of the page's body,
  // whereas the overlay and the cover lie in front of it. The first page of the pager keeps its
  // size even without an overlay, or the cover would become the first page. The vertical list can
  // still answer a tap on the status bar because the pager opts out with scrollsToTop.
  return (
    <ThemedView themeColor={VizeDezoz.grey300} style={size}>
      <View style={StyleSheet.absoluteFill}>
        <ImageHeaderSkeleton />
      </View>

      <Animated.View testID="headerBackground" style={backgroundStyle}>
        <Animated.View style={layers.bgImageWrapperStyle}>
          <View style={[styles.slot, size]}>
            {headerImage.background ? (
              <>
                <Animated.View style={[size, layers.delegateBgStyle]}>
                  <Image
                    src={headerImage.background}
                    resizeMode="cover"
                    style={styles.fill}
                    onLoadEnd={() => onLoadImageEnd(ImageType.delegateBackground)}
                  />
                </Animated.View>
                <Animated.View style={[styles.filler, layers.leftSideBgStyle]} />
              </>
            ) : null}
          </View>
          <View style={[styles.slot, size]}>
            <Animated.View style={[size, layers.coverBgStyle]}>
              <BlurredCover src={book.displayCoverUrl} onLoadEnd={() => onLoadImageEnd(ImageType.coverBackground)} />
            </Animated.View>
            <Animated.View style={[styles.filler, layers.rightSideBgStyle]} />
          </View>
        </Animated.View>
      </Animated.View>

      <Animated.View style={[{ height }, layers.mainWrapperStyle]}>
        {headerImage.object ? (
          <Animated.View style={[size, entrance]}>
            <Image
              src={headerImage.object}
              resizeMode="cover"
              style={styles.fill}
              onLoadEnd={() => onLoadImageEnd(ImageType.delegateForeground)}
            />
          </Animated.View>
        ) : null}
        <Animated.View style={layers.infoTopStyle}>
          <ThemedView themeColor={VizeDezoz.bgBase} style={styles.infoTop} />
        </Animated.View>
      </Animated.View>

      <Animated.ScrollView
        ref={scroll}
        testID="headerPages"
        horizontal
        scrollsToTop={false}
        pagingEnabled
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={1}
        onScroll={onScroll}
        style={StyleSheet.absoluteFill}
      >
        <View style={size}>
          {headerImage.overlay ? (
            <Animated.View style={[size, entrance]}>
              <Image
                src={headerImage.overlay}
                resizeMode="cover"
                style={styles.fill}
                onLoadEnd={() => onLoadImageEnd(ImageType.delegateOver)}
              />
            </Animated.View>
          ) : null}
        </View>
        <View style={[size, { paddingTop: height - coverHeight }]}>
          <BookCoverImage
            book={book}
            loadingAnimation={loadingAnimation}
            onLoadEnd={() => onLoadImageEnd(ImageType.coverForeground)}
            onPress={onPressCover}
          />
        </View>
      </Animated.ScrollView>

      <HeaderShade listScrollAnimation={listScrollAnimation} />
      <Pagination current={String(page)} total="2" style={styles.pagination} />
    </ThemedView>
  );
}

/**
 * Each slot clips its background, which lags behind the pager and would otherwise spill into its
 * neighbour. With the pager at 390 of 390, the row has moved by -390 and the series background by
 * +117 within it, so it has travelled 273. A filler covers the gap when the pager is pulled past
 * an end: at -50 the left one shows 50 points.
 */
const styles = StyleSheet.create({
  slot: { overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  filler: { position: 'absolute', width: '100%', height: '100%', backgroundColor: VizeDezoz.black.light },
  infoTop: { flex: 1, borderRadius: 16 },
  pagination: { position: 'absolute', right: 16, bottom: 30 },
});
