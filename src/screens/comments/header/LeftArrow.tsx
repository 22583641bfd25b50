import Svg, { Path } from 'react-native-svg';

export const LeftArrow = ({ color = '#141414' }: { color?: string }) => (
  <Svg width="100%" height="100%" viewBox="0 0 9 16" preserveAspectRatio="none">
    <Path d="M8 0L9 1.06L2.12 8L9 14.94L8 16L0 8Z" fill={color} />
  </Svg>
);
