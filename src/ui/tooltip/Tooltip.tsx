import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Images } from '#/ui/images';
import { HAIRLINE } from '#/ui/layout/hairline';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

const RADIUS = 6;
const corner = (x: number, y: number) => `a${RADIUS} ${RADIUS} 0 0 1 ${x * RADIUS} ${y * RADIUS}`;
/** Path of the arrow along the bubble's edge, drawn to the right (1) or left (-1). A negative `height` points up. */
const arrow = (along: 1 | -1, height: number) =>
  `l${5 * along} ${height * 0.85} q${along} ${height * 0.15} ${2 * along} 0 l${5 * along} ${-height * 0.85}`;

/** The arrow points up from a bubble below its target, or down from a bubble above. */
const SHAPES = {
  UP: {
    height: 42,
    lineTop: 6,
    path: `M7 7.2 H214 ${arrow(1, -5.8)} H234 ${corner(1, 1)} V35.4 ${corner(-1, 1)} H7 ${corner(-1, -1)} V13.2 ${corner(1, -1)} Z`,
  },
  DOWN: {
    height: 40,
    lineTop: -2,
    path: `M6 0 H235 ${corner(1, 1)} V27 ${corner(-1, 1)} H126 ${arrow(-1, 5.7)} H6 ${corner(-1, -1)} V6 ${corner(1, -1)} Z`,
  },
};
const CANVAS_WIDTH = 241;

interface Props {
  /** Position of the bubble. */
  containerStyle: StyleProp<ViewStyle>;
  direction: keyof typeof SHAPES;
  message: string;
  tooltipSize: { height: number; width: number };
  onPress: () => void;
}

/** A speech bubble that stays until it is closed. */
export function Tooltip({ containerStyle, direction, message, tooltipSize, onPress }: Props) {
  const fill = useThemeColor(VizeDezoz.fillCta);
  const edge = useThemeColor(VizeDezoz.white);
  const hitSlop = useHitSlop(16, 8);
  const { height, lineTop, path } = SHAPES[direction];
  return (
    <View style={[styles.container, { width: tooltipSize.width, height }, containerStyle]}>
      <Svg width={CANVAS_WIDTH} height={height}>
        <Path d={path} fill={fill} stroke={edge} strokeOpacity={0.15} strokeWidth={HAIRLINE} />
      </Svg>
      <View style={[styles.line, { top: lineTop, height: tooltipSize.height }]}>
        <ThemedText themeColor={VizeDezoz.bgTabBar} style={styles.message}>
          {message}
        </ThemedText>
        <Pressable accessibilityLabel="도움말 닫기" hitSlop={hitSlop} onPress={onPress}>
          <ThemedImage asset={Images.buttonCloseSmall} themeColor={VizeDezoz.bgTabBar} style={styles.close} />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { position: 'absolute' },
  line: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  message: { fontSize: 12, fontWeight: FontWeight.Medium, lineHeight: 14 },
  close: { width: 12, height: 12 },
});
