import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useDynamicInactive } from './useDynamicInactive';

interface Props extends Omit<ComponentProps<typeof Animated.ScrollView>, 'children'> {
  children: ReactNode;
  activeKey?: string;
  paddingBottom?: number;
  paddingTop?: number;
  minHeight?: number;
}

/** Keeps the visible part in place when content loads above it. */
const STEADY = { minIndexForVisible: 0 };

/** A column of the page. The page's parts are its direct children, so that it can keep one of them in place. */
export function PageList({ activeKey, children, minHeight, paddingBottom, paddingTop, ...props }: Props) {
  const { blankHeight, onContentSizeChange } = useDynamicInactive(activeKey);
  return (
    <Animated.ScrollView
      maintainVisibleContentPosition={STEADY}
      overScrollMode="never"
      scrollEventThrottle={1}
      showsVerticalScrollIndicator={false}
      {...props}
      contentContainerStyle={{ minHeight: blankHeight ?? minHeight, paddingBottom, paddingTop }}
      onContentSizeChange={onContentSizeChange}
    >
      {blankHeight === undefined && children}
      {/* This view always stays, since an emptied list needs a child to keep its scroll offset. */}
      <View style={styles.hold} />
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  hold: { position: 'absolute', top: 0 },
});
