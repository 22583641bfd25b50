import { StyleSheet } from 'react-native';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import type { PageListsProps } from './page-lists';
import { PageList } from './PageList';

/** The page in one column. */
export const ContentsHomeList = ({ children, scrollViewRef, ...page }: PageListsProps) => (
  <ThemedView themeColor={VizeDezoz.bgBase} style={styles.page}>
    {page.NavigationBarComponent}
    {page.FixedAnchorTab}
    <PageList
      ref={scrollViewRef}
      testID="bookPageList"
      activeKey={page.activeKey}
      minHeight={page.scrollViewMinHeight}
      scrollEnabled={page.scrollEnabled}
      onScroll={page.onScroll}
    >
      {page.HeaderComponent}
      {children}
      {page.ContinueOnViewerComponent}
    </PageList>
    {page.ButtonComponent}
  </ThemedView>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
});
