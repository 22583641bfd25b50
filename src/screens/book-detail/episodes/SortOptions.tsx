/*
 * Lists the sort orders with a dot between neighbours and reports the type of a pressed one.
 */
import { Fragment, memo } from 'react';
import { StyleSheet } from 'react-native';
import { ProductsSortType } from '#/api/product-list-params';
import { Dot } from '#/ui/primitives/Dot';
import { VizeDezoz } from '#/ui/theme/colours';
import { SortOption } from './SortOption';

interface Props {
  sortType: ProductsSortType;
  /** Whether the user has read part of the series. */
  isShowLastReadType: boolean;
  onChange(sortType: ProductsSortType): void;
}

/**
 * LAST_READ has to stay first, since `slice(1)` is what hides it from users without a last read
 * episode.
 */
const ORDERS = [
  { type: ProductsSortType.LAST_READ, text: '보던순' },
  { type: ProductsSortType.FIRST, text: '회차순' },
  { type: ProductsSortType.LATEST, text: '최신순' },
];

/**
 * The index counts after the slice, so the first visible option never gets a dot before it: three
 * options have two dots, two options have one.
 */
export const SortOptions = memo(function SortOptions({ sortType, isShowLastReadType, onChange }: Props) {
  return ORDERS.slice(isShowLastReadType ? 0 : 1).map(({ type, text }, index) => (
    <Fragment key={type}>
      {index > 0 && <Dot themeColor={VizeDezoz.fillSecondary} style={styles.dot} />}
      <SortOption text={text} isActive={sortType === type} onPress={() => onChange(type)} />
    </Fragment>
  ));
});

const styles = StyleSheet.create({
  dot: { width: 1.5, height: 1.5, marginHorizontal: 6 },
});
