import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

export const FilterButton = memo(function FilterButton({ count, onPress }: { count: number; onPress(): void }) {
  const themeColor = count > 0 ? VizeDezoz.blue : VizeDezoz.fillSecondary;
  return (
    <Pressable style={styles.button} onPress={onPress}>
      <ThemedImage asset={Images.iconFilter} themeColor={themeColor} />
      <ThemedText themeColor={themeColor} style={styles.label}>
        필터
      </ThemedText>
      {count > 0 && (
        <ThemedView themeColor={VizeDezoz.blue} style={styles.badge}>
          <ThemedText themeColor={VizeDezoz.white} style={styles.count}>
            {count}
          </ThemedText>
        </ThemedView>
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row' },
  label: { fontSize: 14, fontWeight: FontWeight.Medium, lineHeight: 17, marginLeft: 2 },
  badge: { alignItems: 'center', borderRadius: 7.5, height: 15, justifyContent: 'center', marginLeft: 2, width: 15 },
  count: { fontSize: 10, fontWeight: FontWeight.SemiBold, lineHeight: 12 },
});
