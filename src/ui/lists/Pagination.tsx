import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  current: string;
  total: string;
  style?: StyleProp<ViewStyle>;
}

/** A carousel's current page, such as "3/12". */
export const Pagination = memo(function Pagination({ current, total, style }: Props) {
  const width = current.length > 1 ? 13 : 7;
  return (
    <ThemedView
      accessible
      role="img"
      aria-label={`${current}/${total}`}
      themeColor={VizeDezoz.fillCoverNum}
      style={[{ borderRadius: 100 }, style]}
    >
      <View style={styles.line}>
        <ThemedText themeColor={VizeDezoz.white} style={[styles.number, { width }]}>
          {current}
        </ThemedText>
        <ThemedImage asset={Images.iconPaginationSlash} />
        <ThemedText themeColor={VizeDezoz.white} style={[styles.number, styles.total]}>
          {total}
        </ThemedText>
      </View>
    </ThemedView>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 18, paddingHorizontal: 6 },
  number: { fontSize: 10, lineHeight: 12, fontWeight: FontWeight.SemiBold, textAlign: 'center' },
  total: { marginLeft: 1, opacity: 0.4 },
});
