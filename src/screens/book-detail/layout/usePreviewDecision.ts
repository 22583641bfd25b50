import { useState } from 'react';
import { useSlice } from '#/store/useQuerySelector';
import type { BookPageProps } from '../page-props';

/**
 * Whether the book's preview stands on its page; unknown until the load of the episodes has ended. Whoever has bought of the book
 * doesn't need it, and a failed load doesn't tell who has. What is bought while the page is open doesn't take it away.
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
