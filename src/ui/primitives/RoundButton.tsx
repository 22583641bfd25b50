import { memo, useMemo } from 'react';
import { StyleSheet, View, type PressableProps, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { VizeDezoz, type ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { FontWeight } from './font-style';
import { Pressable } from './Pressable';
import { ThemedText } from './ThemedText';

interface Props {
  text: string;
  onPress?: PressableProps['onPress'];
  borderThemeColor?: ThemeColorPair;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const RoundButton = memo(function RoundButton({
  text,
  onPress,
  borderThemeColor = VizeDezoz.grey200,
  buttonStyle,
  textStyle,
}: Props) {
  const borderColor = useThemeColor(borderThemeColor);
  const labelStyle = useMemo(() => [styles.text, textStyle], [textStyle]);
  return (
    <Pressable onPress={onPress}>
      <View style={[styles.button, { borderColor }, buttonStyle]}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={labelStyle}>
          {text}
        </ThemedText>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  button: { width: 120, height: 40, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 100 },
  text: { fontSize: 13, lineHeight: 16, fontWeight: FontWeight.SemiBold },
});
