import { ScrollView as ToolkitScrollView, type ScrollViewProps } from 'react-native';
import { withMemoRef } from './withMemoRef';

export const ScrollView = withMemoRef<ToolkitScrollView, ScrollViewProps>(function ScrollView(props, ref) {
  return <ToolkitScrollView showsHorizontalScrollIndicator={false} showsVerticalScrollIndicator={false} {...props} ref={ref} />;
});
