import { useState } from 'react';
import { useSlice } from '#/store/useQuerySelector';
import type { BookPageProps } from '../page-props';

/**
 * Whether the page shows the preview; `undefined` until the episodes' first load has ended. Buyers of any part of the
 * book don't need it, and after a failed load the purchases are unknown. A purchase on the open page doesn't remove it.
 */
export function usePreviewDecision({ bookData, hasProductsFailed, isPageReady }: BookPageProps): boolean | undefined {
  const { book, previewInfo } = bookData;
  const { read } = useSlice('LastPurchasedTypeMap');
  const [isPreviewVisible, setIsPreviewVisible] = useState<boolean>();
  if (isPageReady && isPreviewVisible === undefined) {
    setIsPreviewVisible(previewInfo.isPreviewSectionAvailable && !hasProductsFailed && !read()[book.selectorKey]);
  }
  return isPreviewVisible;
}
