/*
 * Fills its parent with the header's background colour and centres a placeholder icon in it. Its
 * size is relative, so the parent must have a height; ContentsHomeSkeleton gives it one from
 * getHeaderHeight.
 */
import { StyleSheet } from 'react-native';
import { Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

export const ImageHeaderSkeleton = () => (
  <ThemedView themeColor={VizeDezoz.delegateHeaderBackground} style={styles.header}>
    <ThemedImage asset={Images.iconDelegatePlaceholder} themeColor={VizeDezoz.delegateHeaderReverseBackground} />
  </ThemedView>
);

const styles = StyleSheet.create({
  header: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
