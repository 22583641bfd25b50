import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { RANK_WIDTH } from './VerticalRankingBook';

/** Space between two rows of ranked books. */
export const SEPARATOR_HEIGHT = 33;
const COVER = ThumbnailTypeSize.List;

interface Props {
  isRankVisible: boolean;
}

const VerticalRankingBookSkeleton = ({ isRankVisible }: Props) => (
  <View style={styles.line}>
    <View style={isRankVisible ? styles.rank : styles.margin}>{isRankVisible && <Block height={21} width={21} />}</View>
    <Block height={COVER.height} width={COVER.width} />
    <View style={styles.texts}>
      <Block below={4} height={18} width={150} />
      <Block below={4} height={16} width={70} />
      <Block below={4} height={16} width={90} />
      <Block height={14} width={30} />
    </View>
  </View>
);

export const VerticalRankingBookSectionSkeleton = memo(function VerticalRankingBookSectionSkeleton({ isRankVisible }: Props) {
  const { isCompactLayout } = useWindowInfo();
  return Array.from({ length: isCompactLayout ? 5 : 9 }, (_, row) => (
    <View key={row} style={styles.row}>
      <VerticalRankingBookSkeleton isRankVisible={isRankVisible} />
      {!isCompactLayout && <VerticalRankingBookSkeleton isRankVisible={isRankVisible} />}
    </View>
  ));
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: SEPARATOR_HEIGHT },
  line: { flex: 1, flexDirection: 'row', height: COVER.height },
  rank: { width: RANK_WIDTH, alignItems: 'center', justifyContent: 'center' },
  margin: { width: COMMON_SECTION_HORIZONTAL_SPACING },
  texts: { flex: 1, justifyContent: 'center', paddingLeft: 16 },
});
