import { useState } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';

/**
 * Measures a bar's labels in whole points. `known` outlives the bar, so that a remounted bar has its widths at once.
 * New widths are set together.
 */
export function useLabelWidths(known: Map<string, number>, entries: readonly { title: string }[]) {
  const [widths, setWidths] = useState<ReadonlyMap<string, number>>(() => new Map(known));
  const handleLabelLayout = useStableCallback((title: string, width: number) => {
    // On a hidden screen, labels have no width.
    if (!width) return;
    known.set(title, Math.ceil(width));
    const isNew = entries.some(entry => known.get(entry.title) !== widths.get(entry.title));
    if (isNew && entries.every(entry => known.has(entry.title))) setWidths(new Map(known));
  });
  const isMeasured = entries.every(({ title }) => widths.has(title));
  return { handleLabelLayout, widths: isMeasured ? entries.map(({ title }) => widths.get(title)!) : undefined };
}
