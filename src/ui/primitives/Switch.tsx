import { type StyleProp, StyleSheet, Switch as ToolkitSwitch, type SwitchProps, View, type ViewStyle } from 'react-native';
import { type ThemeColorPair, VizeDezoz } from '#/ui/theme/colours';
import { useColorScheme } from '#/ui/theme/useColorScheme';

interface Props extends Omit<SwitchProps, 'style' | 'thumbColor' | 'trackColor'> {
  /** Style of the box around the switch. */
  style?: StyleProp<ViewStyle>;
  thumbColor?: ThemeColorPair;
  trackColor?: { false: ThemeColorPair; true: ThemeColorPair };
}

const TRACK = { false: VizeDezoz.grey400, true: VizeDezoz.blue };

export function Switch({ style, thumbColor = VizeDezoz.white, trackColor = TRACK, ...props }: Props) {
  const scheme = useColorScheme();
  const off = trackColor.false[scheme];
  return (
    <View style={[styles.box, style]}>
      <ToolkitSwitch
        {...props}
        ios_backgroundColor={off}
        thumbColor={thumbColor[scheme]}
        trackColor={{ false: off, true: trackColor.true[scheme] }}
        style={styles.switch}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 46 },
  // On iOS the toolkit's switch has an `alignSelf` of its own, so `alignItems` of the box wouldn't do.
  switch: { alignSelf: 'flex-end', transform: [{ scale: 0.8 }], transformOrigin: 'right' },
});
