/*
 * Draws a row of labels and scrolls it to the current one. The labels report their measured widths
 * to `useLabelWidths`, and from these come the content width and the scroll target. Until the
 * widths are there, the content width is 0 and no scrolling takes place.
 */
import { useEffect } from 'react';
import type { TextStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useStableCallback } from '#/hooks/useStableCallback';
import { type Entry, EntryLabel } from './EntryLabel';
import { HeaderStrip, useStripScroll } from './HeaderStrip';
import { alignStart, getContentWidth } from './strip-targets';
import { useLabelWidths } from './useLabelWidths';

/**
 * Serves both as the row's left padding and in the computed content width. The two must agree, or
 * the computed width would differ from the drawn one.
 */
const START_SPACE = 8;

interface Props {
  current: Entry;
  entries: readonly Entry[];
  headerProgress: SharedValue<number>;
  height: number;
  /** Label widths by title, kept for strips that mount later. */
  knownWidths: Map<string, number>;
  textStyle: TextStyle;
  visibleWidth: number;
  onPress(entry: Entry, index: number): void;
}

/** Row of genres or tabs that scrolls to the current one. */
export function EntryStrip({ current, entries, headerProgress, height, knownWidths, onPress, textStyle, visibleWidth }: Props) {
  const scroll = useStripScroll();
  const { handleLabelLayout, widths } = useLabelWidths(knownWidths, entries);
  const contentWidth = widths ? getContentWidth(widths, START_SPACE) : 0;

  const showCurrent = useStableCallback(() => {
    const index = entries.findIndex(({ id }) => id === current.id);
    if (widths) scroll.scroller.current?.scrollTo({ x: alignStart(widths, index, contentWidth, visibleWidth), animated: true });
  });
  // When the widths arrive, `contentWidth` changes from 0, which runs this again and makes up for
  // the scroll that was skipped.
  useEffect(() => showCurrent(), [contentWidth, current.id, entries, showCurrent, visibleWidth]);

  return (
    <HeaderStrip
      contentStyle={{ paddingLeft: START_SPACE }}
      contentWidth={contentWidth}
      height={height}
      scroll={scroll}
      visibleWidth={visibleWidth}
      onLayout={showCurrent}
    >
      {entries.map((entry, index) => (
        <EntryLabel
          key={entry.id}
          entry={entry}
          headerProgress={headerProgress}
          index={index}
          isCurrent={entry.id === current.id}
          textStyle={textStyle}
          onLabelLayout={handleLabelLayout}
          onPress={onPress}
        />
      ))}
    </HeaderStrip>
  );
}
