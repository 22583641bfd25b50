import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

const SIZE = 26;
const LINE = 2;
const RADIUS = (SIZE - LINE) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

interface Props {
  isWaiting: boolean;
  percent?: number;
}

/** A ring that fills up around a stop mark. */
export const DownloadProgress = memo(function DownloadProgress({ isWaiting, percent = 0 }: Props) {
  const track = useThemeColor(VizeDezoz.grey300);
  const active = useThemeColor(isWaiting ? VizeDezoz.grey300 : VizeDezoz.blue);
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, fill: 'none', strokeWidth: LINE };
  return (
    <View testID="downloadProgress" style={styles.box}>
      <Svg width={SIZE} height={SIZE}>
        <Circle {...ring} stroke={track} />
        {percent > 0 && (
          <Circle
            {...ring}
            stroke={active}
            strokeLinecap="round"
            strokeDasharray={[(Math.min(percent, 100) / 100) * LENGTH, LENGTH]}
            transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
          />
        )}
      </Svg>
      <View style={[styles.stop, { backgroundColor: active }]} />
    </View>
  );
});

const styles = StyleSheet.create({
  box: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  stop: { position: 'absolute', top: 11, left: 11, width: 8, height: 8 },
});
