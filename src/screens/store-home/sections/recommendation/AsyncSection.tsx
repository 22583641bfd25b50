import { type ComponentProps, memo } from 'react';
import type { PlainSection } from '#/models/store-home/sections';
import { HorizontalBookSection } from '../books/HorizontalBookSection';
import { useEmptySection } from '../kit/useEmptySection';
import { useAsyncSection } from './useLateBooks';

export type LateBookSectionProps<Section> = Omit<ComponentProps<typeof HorizontalBookSection>, 'displayType' | 'section'> & {
  section: Section;
};

/** A row of books that come after the page. */
export const AsyncSection = memo(function AsyncSection({
  section: record,
  ...handlers
}: LateBookSectionProps<PlainSection<'PreExclusive'>>) {
  const { listKey, section } = useAsyncSection(record);
  useEmptySection(record, !listKey, handlers.onLayout);
  return section && listKey && <HorizontalBookSection key={listKey} {...handlers} section={section} />;
});
