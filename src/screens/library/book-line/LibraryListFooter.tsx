import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { Spinner } from '#/ui/primitives/Spinner';

interface Props {
  /** Space below the end of the list. */
  actionButtonHeight?: number;
  isFetchingNextPage: boolean;
}

export const LibraryListFooter = memo(function LibraryListFooter({ actionButtonHeight = 0, isFetchingNextPage }: Props) {
  return (
    <View style={[styles.footer, { paddingBottom: actionButtonHeight }]}>
      {isFetchingNextPage && <Spinner size={24} style={styles.spinner} />}
    </View>
  );
});

const styles = StyleSheet.create({
  footer: { paddingTop: COMMON_SECTION_ITEM_SEPARATOR },
  spinner: { marginBottom: 24 },
});
