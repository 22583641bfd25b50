import { StyleSheet, View } from 'react-native';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_SEPARATOR, SWIPE_TAB_HEIGHT } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';

export const NotificationTabSkeleton = () => (
  <View style={styles.tabs}>
    {Array.from({ length: 6 }, (_, tab) => (
      <Block key={tab} width={35} height={18} style={styles.tab} />
    ))}
  </View>
);

/** The height of a notification with a cover. */
const USUAL_HEIGHT = 119;

/** Placeholder for a notification that is loading or far out of view. */
export const NotificationSkeleton = ({ height = USUAL_HEIGHT }: { height?: number }) => (
  <View style={[styles.item, { height }]}>
    <Block {...ThumbnailTypeSize.Ranking} />
    <View style={styles.texts}>
      <Block width={160} height={16} />
      <Block width={220} height={16} style={styles.message} />
      <Block width={45} height={16} />
    </View>
  </View>
);

export const NotificationListSkeleton = () => (
  <View testID="notificationListSkeleton" style={styles.list}>
    {Array.from({ length: 20 }, (_, item) => (
      <NotificationSkeleton key={item} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', alignItems: 'center', height: SWIPE_TAB_HEIGHT, overflow: 'hidden' },
  tab: { marginLeft: COMMON_SECTION_SEPARATOR },
  list: { flex: 1, overflow: 'hidden' },
  item: { flexDirection: 'row', alignItems: 'center', paddingLeft: COMMON_SECTION_SEPARATOR, overflow: 'hidden' },
  texts: { marginLeft: 20 },
  message: { marginVertical: 6 },
});
