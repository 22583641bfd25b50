import type { TextInputProps, TextInput as ToolkitTextInput } from 'react-native';
import { isIos } from '#/bridges/platform';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { TextInput } from './TextInput';
import { withMemoRef } from './withMemoRef';

export interface ThemeInputStyle {
  color: ThemeColorPair;
  /** Colour of the cursor and of the handles around selected text. */
  cursor: ThemeColorPair;
  placeholder: ThemeColorPair;
}

interface Props extends TextInputProps {
  themeInputStyle: ThemeInputStyle;
}

export const ThemedTextInput = withMemoRef<ToolkitTextInput, Props>(function ThemedTextInput({ themeInputStyle, style, ...props }, ref) {
  const color = useThemeColor(themeInputStyle.color);
  const cursor = useThemeColor(themeInputStyle.cursor);
  return (
    <TextInput
      cursorColor={cursor}
      disableFullscreenUI
      placeholderTextColor={useThemeColor(themeInputStyle.placeholder)}
      // Android paints the selection in this colour, which would hide the text. iOS only tints it.
      selectionColor={isIos() ? cursor : undefined}
      selectionHandleColor={cursor}
      {...props}
      ref={ref}
      style={[{ color }, style]}
    />
  );
});
