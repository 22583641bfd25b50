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

/** What comes late above the part that is being looked at doesn't move it. */
const STEADY = { minIndexForVisible: 0 };

/** A column of the page. Its direct children are the page's parts, so that it can hold on to one of them. */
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
      {/* Never goes, so that a blank list has something to hold on to, and keeps its offset. */}
      <View style={styles.hold} />
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  hold: { position: 'absolute', top: 0 },
});
