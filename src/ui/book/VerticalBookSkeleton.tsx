/*
 * Fills the place of a loading grid with rows of card placeholders, taking their size and their
 * number in a row from `useVerticalBookCoverSize`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { useVerticalBookCoverSize } from './useVerticalBookCoverSize';
import { VidoDeviSkeleton } from './VidoDeviSkeleton';

const ROWS = 6;

/** Placeholder for a loading book grid, with rows at the same places. */
export const NextVerticalBookSectionSkeleton = memo(function NextVerticalBookSectionSkeleton() {
  const { width, height, rowBookCount } = useVerticalBookCoverSize();
  return Array.from({ length: ROWS }, (_, row) => (
    <View key={row} style={styles.row}>
      {Array.from({ length: rowBookCount }, (__, column) => (
        <VidoDeviSkeleton key={column} width={width} height={height} />
      ))}
    </View>
  ));
});

/**
 * A placeholder has 61 points below its cover. With these 36 a row adds 97, the same as 81 of text
 * and 16 between the rows of the real grid.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: COMMON_SECTION_ITEM_SEPARATOR, marginBottom: 36 },
});
