import { useState } from 'react';
import { useSlice } from '#/store/useQuerySelector';
import type { BookPageProps } from '../page-props';

/**
 * Whether the book's preview stands on its page; unknown until the episodes are there. Whoever has bought of the book
 * doesn't need it, and what is bought while the page is open doesn't take it away.
 */
export function usePreviewDecision({ bookData: { book, previewInfo }, isPageReady }: BookPageProps): boolean | undefined {
  const { read } = useSlice('LastPurchasedTypeMap');
  const [isPreviewVisible, setIsPreviewVisible] = useState<boolean>();
  if (isPageReady && isPreviewVisible === undefined) {
    setIsPreviewVisible(previewInfo.isPreviewSectionAvailable && !read()[book.selectorKey]);
  }
  return isPreviewVisible;
}
