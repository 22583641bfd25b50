import { memo } from 'react';
import type { PlainSection } from '#/models/store-home/sections';
import type { LateBookSectionProps } from './AsyncSection';
import { HorizontalBookSection } from '../books/HorizontalBookSection';
import { useEmptySection } from '../kit/useEmptySection';
import { useAiRecommendation } from './useLateBooks';

/** A row of books that the store picks for the reader. */
export const AiRecommendation = memo(function AiRecommendation({
  section,
  ...handlers
}: LateBookSectionProps<PlainSection<'AiRecommendation'>>) {
  const { aiRecommendationSection, listKey } = useAiRecommendation(section);
  useEmptySection(section, !listKey, handlers.onLayout);
  return aiRecommendationSection && listKey && <HorizontalBookSection key={listKey} {...handlers} section={aiRecommendationSection} />;
});
