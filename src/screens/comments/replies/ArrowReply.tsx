/*
 * Draws a small bent arrow as two strokes in the given colour, without a fill.
 */
import type { ColorValue } from 'react-native';
import Svg, { Path } from 'react-native-svg';

export const ArrowReply = ({ color }: { color?: ColorValue }) => (
  <Svg width={8} height={7} viewBox="0 0 8 7" fill="none">
    <Path d="M.6 0v4.4h6M4.6 2.2l2.3 2.2-2.3 2.2" stroke={color} strokeWidth={1.1} />
  </Svg>
);
