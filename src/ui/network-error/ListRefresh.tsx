/*
 * Draws a short failure notice and a refresh button as a padded block in the normal flow, so that
 * it takes up room among the rows instead of covering them. A press goes straight to `onRefresh`.
 */
import { StyleSheet, View } from 'react-native';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { RefreshButton } from './RefreshButton';

/** Shown in place of rows that failed to load. */
export const ListRefresh = ({ onRefresh }: { onRefresh(): void }) => (
  <View style={styles.panel}>
    <ThemedText themeColor={VizeDezoz.grey500} style={styles.text}>
      일시적인 오류가 발생했습니다.
    </ThemedText>
    <RefreshButton style={{ width: 120 }} onPress={onRefresh} />
  </View>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', paddingVertical: 32 },
  text: { fontSize: 13, lineHeight: 16 },
});
