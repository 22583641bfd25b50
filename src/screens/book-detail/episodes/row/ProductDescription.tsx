import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

export const ProductDescription = memo(function ProductDescription({ bookDescription }: { bookDescription: string }) {
  return (
    <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.text}>
      {bookDescription}
    </ThemedText>
  );
});

const styles = StyleSheet.create({
  text: { marginTop: 4, fontSize: 12, lineHeight: 15 },
});
