import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { ThemedScrollView } from '#/ui/primitives/ThemedScrollView';
import { VizeDezoz } from '#/ui/theme/colours';
import type { ScrollHandler } from './frame';
import { getTabPageMinHeight, TabViewWrapperMargin } from './sheet-size';

interface Props {
  onScrollEndDragContents: ScrollHandler;
  /** Minimum height, but never more than fits the sheet. */
  minHeight?: number;
  minContentsHeight?: number;
  tabHidden?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The scrolling page of one tab of a sheet. */
export function TabViewWrapper({
  children,
  onScrollEndDragContents,
  minHeight,
  minContentsHeight = 0,
  tabHidden,
  style,
}: PropsWithChildren<Props>) {
  const window = useWindowInfo();
  const [contentsHeight, setContentsHeight] = useState(0);
  const room = {
    marginBottom: window.isCompactLayout ? window.insets.bottom : 0,
    minHeight: getTabPageMinHeight(window, { tabHidden, minHeight }),
  };
  return (
    <ThemedScrollView
      themeColor={VizeDezoz.bgElevated}
      style={styles.page}
      bounces={contentsHeight > minContentsHeight + TabViewWrapperMargin.BOTTOM}
      onScrollEndDrag={onScrollEndDragContents}
    >
      <View style={[styles.contents, room, style]} onLayout={event => setContentsHeight(event.nativeEvent.layout.height)}>
        {children}
      </View>
    </ThemedScrollView>
  );
}

const styles = StyleSheet.create({
  page: { height: '100%' },
  contents: {
    flex: 1,
    marginTop: TabViewWrapperMargin.TOP,
    marginHorizontal: TabViewWrapperMargin.HORIZONTAL,
    paddingBottom: TabViewWrapperMargin.BOTTOM,
  },
});
