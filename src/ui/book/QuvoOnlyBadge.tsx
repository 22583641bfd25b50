import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { colorToRgba } from '#/base/colour';
import { Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

/** Marks the store's exclusive works, in the top left corner of their covers. */
export const QuvoOnlyBadge = memo(function QuvoOnlyBadge({ borderRadius = 4, top = 0 }: { borderRadius?: number; top?: number }) {
  const backgroundColor = colorToRgba(useThemeColor(VizeDezoz.black), 0.7);
  const borderColor = colorToRgba(useThemeColor(VizeDezoz.white), 0.12);
  const corners = { borderTopLeftRadius: borderRadius, borderBottomRightRadius: borderRadius };
  return (
    <View style={[styles.badge, corners, { backgroundColor, top }]}>
      <ThemedImage asset={Images.iconQuvoOnlyBadge} themeColor={VizeDezoz.white} />
      <View style={[styles.frame, corners, { borderColor }]} />
    </View>
  );
});

const styles = StyleSheet.create({
  badge: { position: 'absolute', left: 0, paddingHorizontal: 3, paddingVertical: 5 },
  frame: { position: 'absolute', top: 0, left: 0, width: 45, height: 22, borderWidth: 1 },
});
