import { PixelRatio, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { usePurchaseBarHeight } from '../usePurchaseBarHeight';
import { DynamicInactive } from './DynamicInactive';
import { LIST_PROPS, type PageListProps } from './page-list';

/** The header beside the sections, each in a list of its own. */
export function ContentsHomeListTablet({ children, ...page }: PageListProps) {
  const { bottom, top } = useSafeAreaInsets();
  const barHeight = usePurchaseBarHeight();
  const [width] = useContentsHomeScreenSize();
  const borderLeftColor = useThemeColor(VizeDezoz.grey300);
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.columns}>
      <View style={{ width }}>
        {page.NavigationBarComponent}
        <Animated.ScrollView
          {...LIST_PROPS}
          overScrollMode="auto"
          testID="bookPageHeaderList"
          contentContainerStyle={{ paddingBottom: page.hasPurchaseBar ? barHeight : bottom }}
          scrollEnabled={page.scrollEnabled}
          onScroll={page.onScroll}
        >
          <DynamicInactive activeKey={page.activeKey}>{page.HeaderComponent}</DynamicInactive>
        </Animated.ScrollView>
        {page.ButtonComponent}
      </View>
      <View style={[styles.sections, { borderLeftColor }]}>
        {page.FixedAnchorTab}
        <Animated.ScrollView
          {...LIST_PROPS}
          ref={page.scrollViewRef}
          testID="bookPageList"
          contentContainerStyle={{ minHeight: page.scrollViewMinHeight, paddingTop: top }}
          scrollEnabled={page.scrollEnabled}
          onScroll={page.onScrollTablet}
        >
          <DynamicInactive activeKey={page.activeKey}>{children}</DynamicInactive>
          {page.ContinueOnViewerComponent}
        </Animated.ScrollView>
      </View>
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  sections: { flex: 1, borderLeftWidth: PixelRatio.roundToNearestPixel(0.5) },
});
