import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { type ImageAsset, Images } from '#/ui/images';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeConditions } from '#/ui/theme/useColorScheme';

export const BROWSING_TOOLBAR_HEIGHT = 50;

interface ButtonProps {
  asset: ImageAsset;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

function NavBarItem({ asset, label, disabled = false, onPress }: ButtonProps) {
  return (
    <Pressable accessibilityLabel={label} disabled={disabled} hitSlop={useHitSlop(12, 12)} onPress={onPress} style={styles.button}>
      <ThemedImage asset={asset} themeColor={disabled ? VizeDezoz.grey400 : VizeDezoz.fillPrimary} />
    </Pressable>
  );
}

interface Props {
  isBackEnabled: boolean;
  isForwardEnabled: boolean;
  goBack: () => void;
  goForward: () => void;
  reload: () => void;
}

export function BrowsingToolbar({ isBackEnabled, isForwardEnabled, goBack, goForward, reload }: Props) {
  const { bottom } = useSafeAreaInsets();
  const opacity = useThemeConditions(1, 0);
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={[styles.toolbar, { paddingBottom: bottom }]}>
      <BottomLine themeColor={VizeDezoz.grey300} height={HAIRLINE} style={{ opacity }} />
      <View style={styles.row}>
        <NavBarItem asset={Images.buttonWebBackward} label="이전 페이지" disabled={!isBackEnabled} onPress={goBack} />
        <NavBarItem asset={Images.buttonWebForward} label="다음 페이지" disabled={!isForwardEnabled} onPress={goForward} />
        <NavBarItem asset={Images.buttonWebReload} label="새로고침" onPress={reload} />
      </View>
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  toolbar: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  row: { flexDirection: 'row', height: BROWSING_TOOLBAR_HEIGHT },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
