import { useLayoutEffect, useState } from 'react';
import { Image } from 'react-native';
import { normalizeImageUrl } from '#/addresses/urls';
import { LargeImage } from './LargeImage';

interface Request {
  imageUrl?: string;
  callback: (width: number, height: number) => void;
  /** With it the phone measures a picture that is to be shown so wide. */
  options?: { useLargeImage?: { width: number } };
}

/** Measures a picture before it is drawn. The first callback and options stay. */
export function useImageSize({ imageUrl, callback, options }: Request) {
  const [first] = useState({ callback, useLargeImage: options?.useLargeImage });

  useLayoutEffect(() => {
    if (!imageUrl) return;
    let isWanted = true;
    const tell = (width = 0, height = 0) => {
      if (isWanted) first.callback(width, height);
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
    return () => {
      isWanted = false;
    };
  }, [imageUrl, first]);
}
