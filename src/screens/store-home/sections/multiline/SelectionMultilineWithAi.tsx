import { memo } from 'react';
import { useEmptySection } from '../kit/useEmptySection';
import { useAiRecommendation } from '../recommendation/useLateBooks';
import { SelectionMultiline, type SelectionMultilineProps } from './SelectionMultiline';

/** A grid of books that the store picks for the reader. */
export const SelectionMultilineWithAi = memo(function SelectionMultilineWithAi({ section, ...props }: SelectionMultilineProps) {
  const { aiRecommendationSection, listKey } = useAiRecommendation(section);
  useEmptySection(section, !listKey, props.onLayout);

  if (!aiRecommendationSection || !listKey) return null;
  const items = aiRecommendationSection.items.map(book => ({ book }));
  return <SelectionMultiline key={listKey} {...props} section={{ ...aiRecommendationSection, items }} />;
});
