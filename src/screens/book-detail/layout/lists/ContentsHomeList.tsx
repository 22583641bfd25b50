import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { DynamicInactive } from './DynamicInactive';
import { LIST_PROPS, type PageListProps } from './page-list';

/** The page in one column. */
export const ContentsHomeList = ({ children, ...page }: PageListProps) => (
  <ThemedView themeColor={VizeDezoz.bgBase} style={styles.page}>
    {page.NavigationBarComponent}
    {page.FixedAnchorTab}
    <Animated.ScrollView
      {...LIST_PROPS}
      ref={page.scrollViewRef}
      testID="bookPageList"
      contentContainerStyle={{ minHeight: page.scrollViewMinHeight }}
      scrollEnabled={page.scrollEnabled}
      onScroll={page.onScroll}
    >
      <DynamicInactive activeKey={page.activeKey}>
        {page.HeaderComponent}
        {children}
      </DynamicInactive>
      {page.ContinueOnViewerComponent}
    </Animated.ScrollView>
    {page.ButtonComponent}
  </ThemedView>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
});
