import { View, type ViewProps } from 'react-native';
import { colorToRgba } from '#/base/colour';
import { withMemoRef } from './withMemoRef';

interface Props extends ViewProps {
  shadow: {
    shadowColor: string;
    shadowOffset: { height: number; width: number };
    shadowOpacity: number;
    shadowRadius?: number;
  };
}

/** A drop shadow that looks the same on both platforms. */
export const ShadowView = withMemoRef<View, Props>(function ShadowView({ shadow, style, ...props }, ref) {
  const { shadowColor, shadowOffset, shadowOpacity, shadowRadius = 3 } = shadow;
  const boxShadow = `${shadowOffset.width}px ${shadowOffset.height}px ${shadowRadius}px ${colorToRgba(shadowColor, shadowOpacity)}`;
  return <View {...props} ref={ref} style={[{ boxShadow }, style]} />;
});
