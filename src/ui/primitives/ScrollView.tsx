import { ScrollView as ToolkitScrollView, type ScrollViewProps } from 'react-native';
import { withMemoRef } from './withMemoRef';

export const ScrollView = withMemoRef<ToolkitScrollView, ScrollViewProps>(function ScrollView(props, ref) {
  return (
    <ToolkitScrollView
      // iOS scrolls up at a press on the status bar, but only if a single scroll view on screen wants that.
      scrollsToTop={!props.horizontal}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      {...props}
      ref={ref}
    />
  );
});
