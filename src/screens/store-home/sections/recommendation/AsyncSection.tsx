/*
 * Shows a section's separately loaded books as a horizontal row, with a skeleton before the first
 * answer and an empty view if there is nothing to show. It also defines the props type that the
 * row of recommended books shares.
 */
import { type ComponentProps, memo } from 'react';
import type { PlainSection } from '#/models/store-home/sections';
import { HorizontalBookSection } from '../books/HorizontalBookSection';
import { NoSection } from '../kit/NoSection';
import { LateBooksSkeleton } from './LateBooksSkeleton';
import { useAsyncSection } from './useLateBooks';

/**
 * Leaves out the row's own `section`, so that each late section can name its exact record type.
 * The remaining props can be spread onto the row.
 */
export type LateBookSectionProps<Section> = Omit<ComponentProps<typeof HorizontalBookSection>, 'displayType' | 'section'> & {
  section: Section;
};

/** A row of books that load after the page. */
export const AsyncSection = memo(function AsyncSection({
  section: record,
  ...handlers
}: LateBookSectionProps<PlainSection<'PreExclusive'>>) {
  const { isAwaited, listKey, section } = useAsyncSection(record);
  // Has to come before the check of the key, which is also empty while the first answer is
  // pending. In the other order the reserved height would collapse at once.
  if (isAwaited) return <LateBooksSkeleton section={record} onLayout={handlers.onLayout} />;
  if (!listKey) return <NoSection section={record} onLayout={handlers.onLayout} />;
  return <HorizontalBookSection key={listKey} {...handlers} section={section} />;
});
