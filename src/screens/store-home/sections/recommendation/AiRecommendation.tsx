/*
 * Chooses between three views of a section whose books arrive separately: a skeleton while the
 * first answer is pending, an empty view if there are no books, and otherwise the horizontal book
 * row. The hook supplies the loading state and a section with the loaded books and title, while
 * the handlers are passed on unchanged.
 */
import { memo } from 'react';
import type { PlainSection } from '#/models/store-home/sections';
import { HorizontalBookSection } from '../books/HorizontalBookSection';
import { NoSection } from '../kit/NoSection';
import type { LateBookSectionProps } from './AsyncSection';
import { LateBooksSkeleton } from './LateBooksSkeleton';
import { useAiRecommendation } from './useLateBooks';

/** A row of books that the store picks for the reader. */
export const AiRecommendation = memo(function AiRecommendation({
  section: record,
  ...handlers
}: LateBookSectionProps<PlainSection<'AiRecommendation'>>) {
  const { isAwaited, listKey, section } = useAiRecommendation(record);
  if (isAwaited) return <LateBooksSkeleton section={record} onLayout={handlers.onLayout} />;
  // The key joins the books' ids, so it is empty after an empty answer, a failed first load, or
  // when the section isn't allowed to load.
  if (!listKey) return <NoSection section={record} onLayout={handlers.onLayout} />;
  return <HorizontalBookSection key={listKey} {...handlers} section={section} />;
});
