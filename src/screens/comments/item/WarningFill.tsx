/*
 * Draws a disc in the given colour with an exclamation mark that stays white whatever the colour.
 */
import type { ColorValue } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

export const WarningFill = ({ color }: { color?: ColorValue }) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none">
    <Circle cx={8} cy={8} r={7} fill={color} />
    <Path d="M8 4.3v4.4M8 10.4v1.3" stroke="#fff" strokeWidth={1.4} />
  </Svg>
);
