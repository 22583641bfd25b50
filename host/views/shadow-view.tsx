/*
 * Draws a View whose `shadow` styles win over `style`.
 */
import { View } from 'react-native-web';

interface Props {
  shadow?: object;
  style?: unknown;
}

export const ShadowView = ({ shadow, style, ...props }: Props) => <View {...props} style={[style, shadow]} />;
