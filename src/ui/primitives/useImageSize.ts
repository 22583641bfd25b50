import { useLayoutEffect, useState } from 'react';
import { Image } from 'react-native';
import { normalizeImageUrl } from '#/addresses/urls';
import { useVisit } from '#/store/late-answers';
import { LargeImage } from './LargeImage';

interface Request {
  imageUrl?: string;
  callback: (width: number, height: number) => void;
  /** With `useLargeImage`, the phone measures the picture for that display width. */
  options?: { useLargeImage?: { width: number } };
}

/** Measures a picture before it is rendered. Only the first callback and options are used. */
export function useImageSize({ imageUrl, callback, options }: Request) {
  const [first] = useState({ callback, useLargeImage: options?.useLargeImage });

  const visit = useVisit();
  useLayoutEffect(() => {
    const isWanted = visit.begin();
    if (!imageUrl) return;
    const tell = (width = 0, height = 0) => {
      if (isWanted()) first.callback(width, height);
    };
    const url = normalizeImageUrl(imageUrl);
    if (first.useLargeImage) {
      LargeImage.getSize(url, first.useLargeImage).then(
        size => tell(size.width, size.height),
        () => {},
      );
    } else {
      Image.getSize(url, tell, () => {});
    }
  }, [imageUrl, first, visit]);
}
