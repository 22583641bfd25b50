/*
 * Draws a grey box with a warning icon and a short notice. It takes no props, so nothing of the
 * review can reach it. The icon is hidden from screen readers, since the notice says it all.
 */
import { StyleSheet } from 'react-native';
import { ThemedIcon } from '#/ui/primitives/ThemedIcon';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { WarningStroke } from './WarningStroke';

/** Replaces the text of a review whose author the user has blocked. */
export const ReviewBlock = () => (
  <ThemedView themeColor={VizeDezoz.grey100} style={styles.box}>
    <ThemedIcon accessible={false} width={14} height={15} themeColor={VizeDezoz.fillTertiary}>
      <WarningStroke />
    </ThemedIcon>
    <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.text}>
      차단한 사용자의 리뷰입니다.
    </ThemedText>
  </ThemedView>
);

/**
 * With its margins the box takes 84 + 16 + 14 = 114, close to the 117 that the text of a review
 * takes in `ReviewInfo`.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    width: '100%',
    height: 84,
    marginTop: 16,
    marginBottom: 14,
    borderRadius: 4,
  },
  text: { fontSize: 13, lineHeight: 16 },
});
