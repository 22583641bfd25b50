/*
 * Draws a panel that says the pictures failed to load, with a button to try again. It keeps no
 * state and loads nothing itself: a press goes straight to `onRefresh`.
 */
import { StyleSheet } from 'react-native';
import { RefreshButton } from '#/ui/network-error/RefreshButton';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

/**
 * Exported, so that code outside can reserve the same height. The panel is placed absolutely and
 * so adds no height to its parent.
 */
export const REFRESH_HEIGHT = 186;

export const PreviewRefresh = ({ onRefresh }: { onRefresh(): void }) => (
  <ThemedView themeColor={VizeDezoz.bgBase} style={styles.panel}>
    <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.title}>
      이미지 로딩 실패
    </ThemedText>
    <ThemedText themeColor={VizeDezoz.grey500} style={styles.text}>
      네트워크 확인 후 다시 시도해주세요.
    </ThemedText>
    <RefreshButton style={{ width: 120 }} onPress={onRefresh} />
  </ThemedView>
);

/**
 * `top: 0` pins the panel to the upper edge of its container, and the full width lets `alignItems`
 * centre the texts and the button across it.
 */
const styles = StyleSheet.create({
  panel: { position: 'absolute', top: 0, width: '100%', height: REFRESH_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  title: { marginBottom: 4, fontSize: 16, fontWeight: FontWeight.SemiBold, lineHeight: 19 },
  text: { fontSize: 13, lineHeight: 16 },
});
