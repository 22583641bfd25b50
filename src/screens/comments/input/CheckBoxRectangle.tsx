import Svg, { Path, Rect } from 'react-native-svg';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

export function CheckBoxRectangle({ checked }: { checked: boolean }) {
  const fill = useThemeColor(VizeDezoz.blue);
  const outline = useThemeColor(VizeDezoz.grey500);
  return (
    <Svg width={16} height={16} viewBox="0 0 16 16">
      {checked ? (
        <>
          <Rect width={16} height={16} rx={2} fill={fill} />
          <Path d="M4 8.2L7 11L12 5.5" fill="none" stroke={VizeDezoz.white.light} strokeWidth={1.6} />
        </>
      ) : (
        <Rect x={0.5} y={0.5} width={15} height={15} rx={1.5} fill="none" stroke={outline} />
      )}
    </Svg>
  );
}
