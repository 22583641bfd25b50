import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { FIELD_HEIGHT } from './search-sizes';

interface Props {
  title: string;
  RightComponent?: ReactNode;
}

export const SectionTitle = ({ title, RightComponent }: Props) => (
  <View style={styles.line}>
    <ThemedText accessibilityRole="header" themeColor={VizeDezoz.fillPrimary} style={styles.title}>
      {title}
    </ThemedText>
    {RightComponent}
  </View>
);

const styles = StyleSheet.create({
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    height: FIELD_HEIGHT,
    justifyContent: 'space-between',
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  title: { fontSize: 16, fontWeight: FontWeight.Bold, lineHeight: 20 },
});
