import type { StyleProp, TextStyle } from 'react-native';
import { IconFontStyle } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import type { ThemeColorPair } from '#/ui/theme/colours';

interface Props {
  textStyle?: StyleProp<TextStyle>;
  themeColor: ThemeColorPair;
}

/** The adults-only mark as a font character, so that it aligns with the text on every phone. */
export const AdultsOnlyBadgeFont = ({ textStyle, themeColor }: Props) => (
  <ThemedText accessibilityLabel="19세 이상" role="img" themeColor={themeColor} style={[IconFontStyle, textStyle]}>
    {'\ue900'}
  </ThemedText>
);
