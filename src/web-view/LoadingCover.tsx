import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Spinner } from '#/ui/primitives/Spinner';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

/** Lets touches through, since a visible page can be used while its pictures still load. */
export const PageSpinner = () => <Spinner color={useThemeColor(VizeDezoz.blue)} style={styles.spinner} />;

interface Props {
  isOpaque: boolean;
  style?: StyleProp<ViewStyle>;
}

export function LoadingCover({ isOpaque, style }: Props) {
  const backgroundColor = useThemeColor(VizeDezoz.bgBase);
  return (
    <View style={[styles.cover, isOpaque && { backgroundColor }, style]}>
      <PageSpinner />
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  cover: { ...StyleSheet.absoluteFill, zIndex: Position.WebViewBlur },
});
