import { useEffect, useState } from 'react';
import { getPreviewImages, type PreviewImage } from '#/api/preview-images';
import { useVisit } from '#/store/late-answers';

/** Loads the pictures of a preview until there are some. */
export function usePreviewImages(bookId: string) {
  const [images, setImages] = useState<PreviewImage[]>([]);
  const [hasFailed, setHasFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const visit = useVisit();
  const hasImages = images.length > 0;

  useEffect(() => {
    if (hasImages) return;
    const isWanted = visit.begin();
    const settle = (answer?: Awaited<ReturnType<typeof getPreviewImages>>) => {
      if (!isWanted()) return;
      const found = answer?.images ?? [];
      // A preview without pictures counts as failed, or the page would wait forever.
      setHasFailed(found.length === 0);
      setImages(found);
    };
    getPreviewImages(bookId).then(settle, () => settle());
  }, [attempt, bookId, hasImages, visit]);

  const refresh = () => {
    setHasFailed(false);
    setAttempt(attempt + 1);
  };
  return { hasFailed, images, refresh };
}
