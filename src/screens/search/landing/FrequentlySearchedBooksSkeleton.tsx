import { StyleSheet, View } from 'react-native';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { VizeDezoz } from '#/ui/theme/colours';
import { FIELD_HEIGHT } from '../search-sizes';
import { rankingStyles } from './ThumbnailItem';

const LINES = 10;
const GENRES = 4;
const themeColor = VizeDezoz.fillSkeletonElevated;

export const FrequentlySearchedBooksSkeleton = () =>
  Array.from({ length: LINES }, (_, index) => (
    <View key={index} style={rankingStyles.line}>
      <Block {...ThumbnailTypeSize.Product} themeColor={themeColor} />
      <Block height={24} themeColor={themeColor} style={rankingStyles.ranking} />
      <View>
        <Block width={217} height={18} below={4} themeColor={themeColor} />
        <Block width={132} height={16} themeColor={themeColor} />
      </View>
    </View>
  ));

export const FrequentlySearchedBooksSectionSkeleton = () => (
  <>
    <View style={styles.title}>
      <Block width={120} height={20} themeColor={themeColor} />
    </View>
    <View style={styles.genres}>
      {Array.from({ length: GENRES }, (_, index) => (
        <Block key={index} width={40} height={24} radius={12} themeColor={themeColor} />
      ))}
    </View>
    <FrequentlySearchedBooksSkeleton />
  </>
);

const styles = StyleSheet.create({
  title: { height: FIELD_HEIGHT, justifyContent: 'center', paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  genres: { alignItems: 'center', flexDirection: 'row', gap: 8, height: 48, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
});
