import { useState } from 'react';
import { useSlice } from '#/store/useQuerySelector';
import type { BookPageProps } from '../page-props';

/**
 * Whether the page shows the book's preview; `undefined` until the first load of the episodes has ended. A user who has
 * bought any part of the book doesn't need the preview, and after a failed load this isn't known. A purchase while the
 * page is open doesn't remove the preview.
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
