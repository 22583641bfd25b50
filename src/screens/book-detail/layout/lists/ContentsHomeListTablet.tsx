import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { HAIRLINE } from '#/ui/layout/hairline';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { usePurchaseBarHeight } from '../usePurchaseBarHeight';
import type { PageListsProps } from './page-lists';
import { PageList } from './PageList';

/** The header beside the sections, each in a list of its own. */
export function ContentsHomeListTablet({ children, scrollViewRef, ...page }: PageListsProps) {
  const { bottom, top } = useSafeAreaInsets();
  const barHeight = usePurchaseBarHeight();
  const [width] = useContentsHomeScreenSize();
  const borderLeftColor = useThemeColor(VizeDezoz.grey300);
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.columns}>
      <View style={{ width }}>
        {page.NavigationBarComponent}
        <PageList
          testID="bookPageHeaderList"
          activeKey={page.activeKey}
          overScrollMode="auto"
          paddingBottom={page.hasPurchaseBar ? barHeight : bottom}
          scrollEnabled={page.scrollEnabled}
          onScroll={page.onScroll}
        >
          {page.HeaderComponent}
        </PageList>
        {page.ButtonComponent}
      </View>
      <View style={[styles.sections, { borderLeftColor }]}>
        {page.FixedAnchorTab}
        <PageList
          ref={scrollViewRef}
          testID="bookPageList"
          activeKey={page.activeKey}
          minHeight={page.scrollViewMinHeight}
          paddingTop={top}
          scrollEnabled={page.scrollEnabled}
          onScroll={page.onScrollTablet}
        >
          {children}
          {page.ContinueOnViewerComponent}
        </PageList>
      </View>
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  sections: { flex: 1, borderLeftWidth: HAIRLINE },
});
