import { memo } from 'react';
import { NoSection } from '../kit/NoSection';
import { LateBooksSkeleton } from '../recommendation/LateBooksSkeleton';
import { useAiRecommendation } from '../recommendation/useLateBooks';
import { SelectionMultiline, type SelectionMultilineProps } from './SelectionMultiline';

/** A grid of books that the store picks for the reader. */
export const SelectionMultilineWithAi = memo(function SelectionMultilineWithAi({ section: record, ...props }: SelectionMultilineProps) {
  const { isAwaited, listKey, section } = useAiRecommendation(record);
  if (isAwaited) return <LateBooksSkeleton section={record} onLayout={props.onLayout} />;
  if (!listKey) return <NoSection section={record} onLayout={props.onLayout} />;
  return <SelectionMultiline key={listKey} {...props} section={{ ...section, items: section.items.map(book => ({ book })) }} />;
});
