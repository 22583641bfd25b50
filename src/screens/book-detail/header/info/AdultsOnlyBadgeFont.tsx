import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { IconFontStyle } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import type { ThemeColorPair } from '#/ui/theme/colours';

interface Props {
  textStyle?: StyleProp<TextStyle>;
  themeColor: ThemeColorPair;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** The adults-only mark as a sign within a line of text. */
export const AdultsOnlyBadgeFont = ({ textStyle, themeColor, wrapperStyle }: Props) => (
  <View accessible accessibilityLabel="19세 이상" role="img" style={wrapperStyle}>
    <ThemedText themeColor={themeColor} style={[IconFontStyle, textStyle]}>
      {'\ue900'}
    </ThemedText>
  </View>
);
