import { StyleSheet } from 'react-native';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import type { TouchHandler } from './frame';
import { BOTTOM_SHEET_INDICATOR_HEIGHT } from './sheet-size';

interface Props {
  onTouchStart: TouchHandler;
  onTouchMove: TouchHandler;
  onTouchEnd: TouchHandler;
}

/** The handle by which a sheet is dragged. */
export function BottomSheetIndicator({ onTouchStart, onTouchMove, onTouchEnd }: Props) {
  const borderColor = useThemeColor(VizeDezoz.bgElevated);
  return (
    <ThemedView
      testID="bottomSheetIndicator"
      themeColor={VizeDezoz.bgElevated}
      style={[styles.handle, { borderColor }]}
      onTouchStart={onTouchStart}
      onTouchMove={onTouchMove}
      onTouchEnd={onTouchEnd}
      // A drag that the system breaks off must not leave the sheet half way.
      onTouchCancel={onTouchEnd}
    >
      <ThemedView themeColor={VizeDezoz.grey400} style={styles.bar} />
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  handle: {
    height: BOTTOM_SHEET_INDICATOR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  bar: { width: 36, height: 4, borderRadius: 100 },
});
