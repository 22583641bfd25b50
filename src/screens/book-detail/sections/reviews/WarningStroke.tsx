/*
 * Draws an exclamation mark in a circle. Radius 6.4 plus half the stroke makes 7, just filling the
 * width of 14.
 */
import type { ColorValue } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

export const WarningStroke = ({ color }: { color?: ColorValue }) => (
  <Svg width={14} height={15} viewBox="0 0 14 15" fill="none">
    <Circle cx={7} cy={7.5} r={6.4} stroke={color} strokeWidth={1.2} />
    <Path d="M7 4.2v4M7 10.1v1" stroke={color} strokeWidth={1.3} />
  </Svg>
);
