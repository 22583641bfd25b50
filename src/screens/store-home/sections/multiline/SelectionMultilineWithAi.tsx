import { memo, useEffect } from 'react';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useEmptySection } from '../kit/useEmptySection';
import { useAiRecommendation } from '../recommendation/useLateBooks';
import { SelectionMultiline, type SelectionMultilineProps } from './SelectionMultiline';

/** A grid of books that the store picks for the reader. */
export const SelectionMultilineWithAi = memo(function SelectionMultilineWithAi({ section, ...props }: SelectionMultilineProps) {
  const { aiRecommendationSection, listKey } = useAiRecommendation(section);
  useEmptySection(section, !listKey, props.onLayout);

  // A new grid hasn't heard where its page stands.
  useEffect(() => {
    const timer = setTimeout(() => ScreenBridge.emitGenreHomeScrollOffsets(), 0);
    return () => clearTimeout(timer);
  }, [listKey]);

  if (!aiRecommendationSection || !listKey) return null;
  const items = aiRecommendationSection.items.map(book => ({ book }));
  return <SelectionMultiline key={listKey} {...props} section={{ ...aiRecommendationSection, items }} />;
});
