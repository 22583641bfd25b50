/*
 * Draws the small texts under a book's title in the library lists. The line type decides which
 * data counts: a series uses its number of new releases and ignores ownership, and any other type
 * does the reverse. Each text is drawn only if it has something to show, so the result can be
 * empty.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { ReadRecordType, UserInterestBookType } from '#/api/graphql/enums';
import { getRecentOwnershipLabel } from '#/models/library/recently-read/record-state';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { isSeriesLine } from './LibraryBook';

const MAX_NEW_RELEASE_COUNT = 99;

/**
 * The limit itself is already shortened: 98 gives `98개`, while 99 and 150 both give `99+`.
 */
const getCountText = (count: number) => (count < MAX_NEW_RELEASE_COUNT ? `${count}개` : `${MAX_NEW_RELEASE_COUNT}+`);

interface Props {
  latestOwnership?: Parameters<typeof getRecentOwnershipLabel>[0];
  newReleaseCount?: number | null;
  subtitle: string;
  type: ReadRecordType | UserInterestBookType;
}

/** Text under a book's title: a subtitle, and the new episodes of a series or the ownership of a single book. */
export const BookDescription = memo(function BookDescription({ latestOwnership, newReleaseCount, subtitle, type }: Props) {
  const isSeries = isSeriesLine(type);
  // A missing or null count becomes 0, which hides the new release line.
  const newReleases = isSeries ? (newReleaseCount ?? 0) : 0;
  const ownership = getRecentOwnershipLabel(isSeries ? null : latestOwnership);
  // The conditions are real comparisons because a bare `newReleases &&` would yield the number 0,
  // and React Native cannot render a number outside a text element.
  return (
    <>
      {subtitle !== '' && (
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </ThemedText>
      )}
      {newReleases > 0 && (
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.label}>
          안 본 이야기
          <ThemedText themeColor={VizeDezoz.blue} style={styles.count}>
            {` ${getCountText(newReleases)}`}
          </ThemedText>
        </ThemedText>
      )}
      {ownership.label !== '' && (
        <ThemedText themeColor={ownership.themeColor} numberOfLines={1} style={styles.label}>
          {ownership.label}
        </ThemedText>
      )}
    </>
  );
});

/**
 * Shared by all three styles, so that the count nested inside the label keeps the label's size and
 * line height.
 */
const text = { fontSize: 13, lineHeight: 16, fontWeight: FontWeight.Regular } as const;

const styles = StyleSheet.create({
  subtitle: { ...text, marginTop: 4 },
  label: { ...text, marginTop: 12 },
  count: text,
});
