import { useEffect, useState } from 'react';
import { getPreviewImages, type PreviewImage } from '#/api/preview-images';

/** The pictures of a book's beginning. Once there are some, they stay. */
export function usePreviewImages(bookId: string) {
  const [images, setImages] = useState<PreviewImage[]>([]);
  const [hasFailed, setHasFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const hasImages = images.length > 0;

  useEffect(() => {
    if (hasImages) return;
    let isWanted = true;
    const settle = (answer?: Awaited<ReturnType<typeof getPreviewImages>>) => {
      if (!isWanted) return;
      const found = answer?.images ?? [];
      // A preview without pictures would be waited for in vain.
      setHasFailed(found.length === 0);
      setImages(found);
    };
    getPreviewImages(bookId).then(settle, () => settle());
    return () => {
      isWanted = false;
    };
  }, [attempt, bookId, hasImages]);

  const refresh = () => {
    setHasFailed(false);
    setAttempt(attempt + 1);
  };
  return { hasFailed, images, refresh };
}
