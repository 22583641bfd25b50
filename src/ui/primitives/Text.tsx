import { Text as ToolkitText, type TextProps } from 'react-native';
import { withMemoRef } from './withMemoRef';

export const Text = withMemoRef<ToolkitText, TextProps>(function Text(props, ref) {
  return (
    <ToolkitText
      allowFontScaling={false}
      lineBreakStrategyIOS="hangul-word"
      suppressHighlighting
      textBreakStrategy="simple"
      testID="themedText"
      {...props}
      ref={ref}
    />
  );
});
Text.displayName = 'Text';
