import { PixelRatio, StyleSheet, View } from 'react-native';
import { CommentSortType } from '#/api/comment-records';
import { Dot } from '#/ui/primitives/Dot';
import { FontWeight } from '#/ui/primitives/font-style';
import { DOUBLE_TAP_MS, Pressable } from '#/ui/primitives/Pressable';
import { ThemedIcon } from '#/ui/primitives/ThemedIcon';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { SortType } from '../state/texts';
import { CommentHeaderText } from './CommentHeaderText';
import { LeftArrow } from './LeftArrow';
import { NavigationBarWrapper } from './NavigationBarWrapper';

interface Props {
  title: string;
  /** The number of comments or replies. */
  subtitle: string;
  /** `undefined` hides the sort orders. */
  sortType?: CommentSortType;
  onPressSortType?: (sortType: CommentSortType) => void;
  onPressBack: () => void;
}

export function CommentNavigationBar({ title, subtitle, sortType, onPressSortType, onPressBack }: Props) {
  const choice = (type: CommentSortType) => (
    <CommentHeaderText text={SortType[type]} isActive={type === sortType} onPress={() => onPressSortType?.(type)} />
  );
  return (
    <NavigationBarWrapper>
      <Pressable
        accessibilityLabel="뒤로 가기"
        hitSlop={HIT_SLOP}
        pressEventThrottle={DOUBLE_TAP_MS}
        style={styles.back}
        onPress={onPressBack}
      >
        <ThemedIcon accessible={false} width={9} height={16} themeColor={VizeDezoz.fillPrimary}>
          <LeftArrow />
        </ThemedIcon>
      </Pressable>
      <View style={styles.titles}>
        <ThemedText accessibilityRole="header" themeColor={VizeDezoz.fillPrimary} style={styles.title}>
          {title}
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.grey500} style={styles.subtitle}>
          {subtitle}
        </ThemedText>
      </View>
      {sortType && (
        <View style={styles.order}>
          {choice(CommentSortType.MostLiked)}
          <Dot themeColor={VizeDezoz.grey500} style={styles.dot} />
          {choice(CommentSortType.RecentFirst)}
        </View>
      )}
    </NavigationBarWrapper>
  );
}

const styles = StyleSheet.create({
  back: { height: '100%', justifyContent: 'center', paddingLeft: 14, width: 32 },
  titles: { alignItems: 'baseline', flexDirection: 'row' },
  title: { fontSize: 17, fontWeight: FontWeight.SemiBold, lineHeight: 20, marginRight: 6 },
  subtitle: { fontSize: 15, fontWeight: FontWeight.SemiBold, lineHeight: 16 },
  order: { alignItems: 'center', flexDirection: 'row', marginLeft: 'auto', marginRight: PixelRatio.roundToNearestPixel(13.5) },
  dot: { marginHorizontal: 6 },
});
