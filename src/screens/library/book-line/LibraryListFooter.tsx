import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { Spinner } from '#/ui/primitives/Spinner';

interface Props {
  /** The phone's own bar below the list, given only while no action button stands between them. */
  bottomInset?: number;
  isFetchingNextPage: boolean;
}

export const LibraryListFooter = memo(function LibraryListFooter({ bottomInset = 0, isFetchingNextPage }: Props) {
  return (
    <View style={[styles.footer, { paddingBottom: bottomInset }]}>
      {isFetchingNextPage && <Spinner size={24} style={styles.spinner} />}
    </View>
  );
});

const styles = StyleSheet.create({
  footer: { paddingTop: COMMON_SECTION_ITEM_SEPARATOR },
  spinner: { marginBottom: 24 },
});
