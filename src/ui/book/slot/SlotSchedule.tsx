import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isIos } from '#/bridges/platform';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

/** Says in the corner of a cover when the next part comes out. */
export const SlotSchedule = memo(function SlotSchedule({ text }: { text: string }) {
  return (
    <View style={styles.strip}>
      <ThemedText themeColor={VizeDezoz.white} numberOfLines={1} style={styles.text}>
        {text}
      </ThemedText>
    </View>
  );
});

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: 20,
    maxWidth: '100%',
    paddingHorizontal: 5,
    paddingTop: isIos() ? 4 : 5,
    borderBottomRightRadius: 4,
    borderTopLeftRadius: 4,
    backgroundColor: '#00000080',
  },
  text: { fontSize: 10, lineHeight: 12, fontWeight: FontWeight.SemiBold, letterSpacing: -0.02 },
});
