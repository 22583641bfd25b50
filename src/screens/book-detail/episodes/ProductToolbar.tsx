import { Fragment, memo } from 'react';
import { StyleSheet } from 'react-native';
import { ProductsSortType } from '#/api/product-list-params';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { Dot } from '#/ui/primitives/Dot';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { SortType } from './SortType';

interface Props {
  sortType: ProductsSortType;
  isShowLastReadType: boolean;
  onChangeSortTypeForLastRead(): void;
  onChangeSortTypeForFirst(): void;
  onChangeSortTypeForLatest(): void;
  onPressSelectableProductList(): void;
}

/** Over a list of episodes: the way to buying several, and the list's orders. */
export const ProductToolbar = memo(function ProductToolbar({ sortType, isShowLastReadType, ...props }: Props) {
  const orders = [
    { type: ProductsSortType.LAST_READ, text: '보던순', onPress: props.onChangeSortTypeForLastRead },
    { type: ProductsSortType.FIRST, text: '회차순', onPress: props.onChangeSortTypeForFirst },
    { type: ProductsSortType.LATEST, text: '최신순', onPress: props.onChangeSortTypeForLatest },
  ].slice(isShowLastReadType ? 0 : 1);
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.bar}>
      <Pressable hitSlop={HIT_SLOP} style={styles.select} onPress={() => props.onPressSelectableProductList()}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
          선택 구매
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.grey400} style={styles.text}>
          {' / '}
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
          카트 담기
        </ThemedText>
        <ThemedImage asset={Images.iconArrowRightBold14} themeColor={VizeDezoz.fillPrimary} />
      </Pressable>
      <ScrollView horizontal bounces={false} contentContainerStyle={styles.orders}>
        {orders.map(({ type, text, onPress }, index) => (
          <Fragment key={type}>
            {index > 0 && <Dot themeColor={VizeDezoz.fillSecondary} style={styles.dot} />}
            <SortType text={text} isActive={sortType === type} onPress={onPress} />
          </Fragment>
        ))}
      </ScrollView>
    </ThemedView>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: TOOLBAR_HEIGHT, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  select: { flexDirection: 'row', alignItems: 'center', marginRight: 16 },
  text: { fontSize: 14, fontWeight: FontWeight.SemiBold, lineHeight: 17 },
  orders: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end' },
  dot: { width: 1.5, height: 1.5, marginHorizontal: 6 },
});
