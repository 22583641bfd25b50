import { memo, useId } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient as Gradient, Rect, Stop } from 'react-native-svg';
import { colorToRgba, getAlpha } from '#/base/colour';

interface Props {
  /** Direction in degrees, clockwise from the top: 90 runs to the right, 180 down. */
  angle?: number;
  colors: readonly string[];
  /** Position of each colour, from 0 to 1. Defaults to an even spread. */
  locations?: readonly number[];
  style?: StyleProp<ViewStyle>;
}

export const LinearGradient = memo(function LinearGradient({ angle = 180, colors, locations, style }: Props) {
  const id = useId();
  const x = Math.sin((angle * Math.PI) / 180) / 2;
  const y = -Math.cos((angle * Math.PI) / 180) / 2;
  return (
    <View pointerEvents="none" style={style}>
      <Svg width="100%" height="100%">
        <Defs>
          <Gradient id={id} x1={0.5 - x} y1={0.5 - y} x2={0.5 + x} y2={0.5 + y}>
            {colors.map((color, index) => (
              <Stop
                key={index}
                offset={locations?.[index] ?? index / Math.max(colors.length - 1, 1)}
                // Phones ignore the alpha value of `stopColor`.
                stopColor={colorToRgba(color, 1)}
                stopOpacity={getAlpha(color)}
              />
            ))}
          </Gradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
});
