import { useState } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';

/**
 * How wide a bar's labels are, in whole points. `known` outlives the bar, so that one drawn anew has its measures from the
 * start; others come all at once.
 */
export function useLabelWidths(known: Map<string, number>, entries: readonly { title: string }[]) {
  const [widths, setWidths] = useState<ReadonlyMap<string, number>>(() => new Map(known));
  const handleLabelLayout = useStableCallback((title: string, width: number) => {
    // A screen that is put aside has no widths.
    if (!width) return;
    known.set(title, Math.ceil(width));
    const isNew = entries.some(entry => known.get(entry.title) !== widths.get(entry.title));
    if (isNew && entries.every(entry => known.has(entry.title))) setWidths(new Map(known));
  });
  const isMeasured = entries.every(({ title }) => widths.has(title));
  return { handleLabelLayout, widths: isMeasured ? entries.map(({ title }) => widths.get(title)!) : undefined };
}
