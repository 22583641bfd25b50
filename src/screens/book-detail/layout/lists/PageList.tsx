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

/** Makes phones keep the visible part in place when content loads above it. */
const STEADY = { minIndexForVisible: 1 };
/** Makes phones keep the offset. An iPhone reuses removed views at once, and would follow a removed part to its new place. */
const FIXED = { minIndexForVisible: 0 };

/** A column of the page. The page's parts are its direct children, so that it can keep one of them in place. */
export function PageList({ activeKey, children, minHeight, paddingBottom, paddingTop, ...props }: Props) {
  const { blankHeight, isFixed, onContentSizeChange } = useDynamicInactive(activeKey);
  return (
    <Animated.ScrollView
      maintainVisibleContentPosition={isFixed ? FIXED : STEADY}
      overScrollMode="never"
      scrollEventThrottle={1}
      showsVerticalScrollIndicator={false}
      {...props}
      contentContainerStyle={{ minHeight: blankHeight ?? minHeight, paddingBottom, paddingTop }}
      onContentSizeChange={onContentSizeChange}
    >
      {/* Phones keep this view in place while the offset is fixed. It never goes, and is always visible. */}
      <View style={styles.hold} />
      {blankHeight === undefined && children}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  hold: { position: 'absolute', top: 0, bottom: 0 },
});
