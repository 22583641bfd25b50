import type { ScrollView as ToolkitScrollView, ScrollViewProps } from 'react-native';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { ScrollView } from './ScrollView';
import { withMemoRef } from './withMemoRef';

interface Props extends ScrollViewProps {
  themeColor: ThemeColorPair;
}

export const ThemedScrollView = withMemoRef<ToolkitScrollView, Props>(function ThemedScrollView({ themeColor, style, ...props }, ref) {
  const backgroundColor = useThemeColor(themeColor);
  return <ScrollView testID="themedScrollView" {...props} ref={ref} style={[{ backgroundColor }, style]} />;
});
