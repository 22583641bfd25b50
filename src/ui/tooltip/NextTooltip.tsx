import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { ArrowUp } from './ArrowUp';

interface Props {
  text: string;
  arrowStyle?: StyleProp<ViewStyle>;
  containerStyleProps: ComponentProps<typeof Animated.View>['style'];
}

export function NextTooltip({ text, arrowStyle, containerStyleProps }: Props) {
  const color = useThemeColor(VizeDezoz.fillPrimary);
  return (
    <Animated.View style={[styles.container, containerStyleProps]}>
      <View style={arrowStyle}>
        <ArrowUp color={color} />
      </View>
      <ThemedView themeColor={VizeDezoz.fillPrimary} style={styles.bubble}>
        <ThemedText themeColor={VizeDezoz.bgTabBar} style={styles.text}>
          {text}
        </ThemedText>
      </ThemedView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: { position: 'absolute', zIndex: 2, alignItems: 'center' },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 6,
  },
  text: { fontSize: 12, fontWeight: FontWeight.Medium, lineHeight: 14 },
});
