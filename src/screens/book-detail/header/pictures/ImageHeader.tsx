/*
 * Chooses between the header with one page and the one with two, and starts the entrance of their
 * pictures. Each picture that ends is added to a set; once the set holds all those with an
 * address, loadingAnimation runs from 0 to 1 and the styles below turn it into opacity and
 * movement.
 */
import { useEffect, useState } from 'react';
import { Easing, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import type { MagicBook } from '#/models/book/magic-book';
import { ImageType } from '../header-sizes';
import { BookCoverImageHeader } from './BookCoverImageHeader';
import { DelegateImageHeader } from './DelegateImageHeader';

interface Props {
  book: MagicBook;
  listScrollAnimation: SharedValue<number>;
  logSwipeEvent(target: string): void;
  onPressCover(): void;
}

const ENTRANCE = { duration: 800, easing: Easing.bezier(0.22, 1, 0.36, 1) };

/** Pictures without an address never report the end of their loading. */
function getPictures({ coverUrls, displayCoverUrl, serial }: MagicBook): ImageType[] {
  // Each type returned here must be rendered by the chosen header with an onLoadEnd, or the
  // entrance never starts.
  const { background, object, overlay } = serial?.headerImage ?? {};
  const addresses: Record<ImageType, string | null | undefined> = {
    coverBackground: displayCoverUrl,
    coverForeground: coverUrls.xxlarge,
    delegateBackground: background,
    delegateForeground: object,
    delegateOver: overlay,
  };
  return Object.values(ImageType).filter(type => addresses[type]);
}

/** The pictures at the top of the page. They come in together, once each has loaded or failed. */
export function ImageHeader({ book, listScrollAnimation, logSwipeEvent, onPressCover }: Props) {
  const [ended, setEnded] = useState<ReadonlySet<ImageType>>(() => new Set());
  const loadingAnimation = useSharedValue(0);
  // With no addresses at all the list is empty, every gives true and the entrance starts at once.
  const isLoaded = getPictures(book).every(type => ended.has(type));
  useEffect(() => {
    if (isLoaded) loadingAnimation.set(withTiming(1, ENTRANCE));
  }, [isLoaded, loadingAnimation]);

  const headerProps = {
    book,
    listScrollAnimation,
    loadingAnimation,
    // Returning the same set for a repeated report spares a render.
    onLoadImageEnd: (type: ImageType) => setEnded(known => (known.has(type) ? known : new Set(known).add(type))),
    onPressCover,
  };
  const headerImage = book.serial?.headerImage;
  return headerImage ? (
    <DelegateImageHeader {...headerProps} headerImage={headerImage} onSlide={() => logSwipeEvent('delegate_header')} />
  ) : (
    <BookCoverImageHeader {...headerProps} />
  );
}
