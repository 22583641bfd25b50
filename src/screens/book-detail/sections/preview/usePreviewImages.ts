import { useEffect } from 'react';
import { getPreviewImages } from '#/api/preview-images';
import { useVisit } from '#/store/late-answers';
import type { PreviewState } from './usePreviewState';

/** Loads the pictures of a preview until there are some. After a failure they load again once the user asks for it. */
export function usePreviewImages(bookId: string, { failedId, images, update }: PreviewState) {
  const visit = useVisit();
  const hasFailed = failedId === bookId;
  const isWanted = images.length === 0 && !hasFailed;

  useEffect(() => {
    if (!isWanted) return;
    const isCurrent = visit.begin();
    const settle = (answer?: Awaited<ReturnType<typeof getPreviewImages>>) => {
      if (!isCurrent()) return;
      const found = answer?.images ?? [];
      // A preview without pictures counts as failed, or the page would wait forever.
      update(found.length > 0 ? { images: found } : { failedId: bookId });
    };
    getPreviewImages(bookId).then(settle, () => settle());
  }, [bookId, isWanted, update, visit]);

  return { hasFailed, refresh: () => update({ failedId: undefined }) };
}
