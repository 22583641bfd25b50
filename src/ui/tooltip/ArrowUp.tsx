import Svg, { Path } from 'react-native-svg';

export function ArrowUp({ color }: { color: string }) {
  return (
    <Svg width={12} height={6} viewBox="0 0 12 6">
      <Path d="M6 0L0 6H12Z" fill={color} fillRule="evenodd" clipRule="evenodd" />
    </Svg>
  );
}
