/*
 * Writes the book's facts on a single line, separated by thin vertical lines. The first layout
 * uses the natural widths; `useMetaLayout` then reports the row's width, and if that is too large,
 * a second render limits the authors' names. Publisher and schedule give way by shrinking, whereas
 * the category and the total of episodes keep their full width.
 */
import { type PropsWithChildren, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { BookSerial } from '#/models/book/magic-book';
import { HAIRLINE } from '#/ui/layout/hairline';
import { Badge, BadgeType } from '#/ui/primitives/Badge';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { useMetaLayout } from './useMetaLayout';

interface Props {
  authorNames: string;
  category: string;
  isComplete: boolean;
  layout: ContentsLayoutStyle;
  publisherName?: string;
  schedule?: string;
  serial?: Pick<BookSerial, 'total' | 'unit'>;
}

/** Width that the row must leave free in its column. */
const FREE_WIDTH = 50;

/**
 * The separator belongs to the segment that follows it, so a missing author, publisher or schedule
 * leaves no stray line behind. The category comes first and needs none.
 */
const Segment = ({ children, style }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <View style={[styles.segment, style]}>
    <VerticalLine width={HAIRLINE} themeColor={VizeDezoz.grey400} style={styles.separator} />
    {children}
  </View>
);

/**
 * Text that may be cut. It needs both parts: `numberOfLines` keeps it on one line, and
 * `styles.cut` lets it become narrower than its content.
 */
const Line = ({ children }: PropsWithChildren) => (
  <ThemedText themeColor={VizeDezoz.fillTertiary} numberOfLines={1} style={[styles.text, styles.cut]}>
    {children}
  </ThemedText>
);

/** Category, authors, publisher, and the number or schedule of the episodes. */
export function Meta({ authorNames, category, isComplete, layout, publisherName, schedule, serial }: Props) {
  const [columnWidth] = useContentsHomeScreenSize();
  const [isOverflowing, setIsOverflowing] = useState(false);
  // The comparison is strict. In a column of 375 the limit is 325: a row of 325 still fits, and
  // one of 326 counts as overflowing.
  const { dynamicStyle, onLayout } = useMetaLayout(width => setIsOverflowing(columnWidth - FREE_WIDTH < width));
  // Holds the name itself for an e-book and a falsy value for other layouts or a missing name, so
  // it serves as both condition and text.
  const publisher = layout === ContentsLayoutStyle.EBook && publisherName;
  // A complete serial shows its total instead, so a schedule passed along with it is ignored.
  const isScheduled = serial && !isComplete && schedule;
  // Only the publisher and the schedule need the authors' names to leave them room. The number of episodes is never cut.
  const { ellipsisWrapper, scheduleWrapper } = dynamicStyle(isOverflowing && Boolean(publisher || isScheduled));
  return (
    <View testID="bookMeta" style={styles.row} onLayout={onLayout}>
      <ThemedText themeColor={VizeDezoz.fillTertiary} style={[styles.text, styles.category]}>
        {category}
      </ThemedText>
      {authorNames ? (
        <Segment style={ellipsisWrapper}>
          <Line>{authorNames}</Line>
        </Segment>
      ) : null}
      {publisher ? (
        <Segment style={scheduleWrapper}>
          <Line>{publisher}</Line>
        </Segment>
      ) : null}
      {serial && isComplete ? (
        <Segment>
          <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.text}>
            총 {serial.total}
            {serial.unit}
          </ThemedText>
          <Badge type={BadgeType.Complete} style={styles.badge} />
        </Segment>
      ) : isScheduled ? (
        <Segment style={scheduleWrapper}>
          <Line>{schedule}</Line>
        </Segment>
      ) : null}
    </View>
  );
}

/**
 * `alignSelf` lets the row be as wide as its content. Stretched to its parent, it would report the
 * parent's width to `onLayout`, and the overflow check would say nothing about the texts.
 * `maxWidth` still keeps the row inside the parent.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%' },
  segment: { flexDirection: 'row', alignItems: 'center' },
  separator: { height: 11, marginHorizontal: 6 },
  text: { fontSize: 14, lineHeight: 17 },
  /** The category is never cut. The other segments share the rest. */
  category: { flexShrink: 0 },
  cut: { flexShrink: 1 },
  badge: { marginLeft: 4 },
});
