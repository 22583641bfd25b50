/*
 * Shows up to two offers for a whole series, renting above buying, each with its own press
 * handler. An offer is drawn only if it has a discount, and the line between them needs both.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Discount } from '#/purchase/useDiscountSection';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { SectionBox } from '../../sections/SectionBox';
import { DiscountInfo } from './DiscountInfo';

interface Props {
  purchaseAll?: Discount;
  rentalAll?: Discount;
  onPurchaseAll(): void;
  onRentalAll(): void;
}

/** Discounts for buying or renting all volumes at once. */
export const DiscountSection = memo(function DiscountSection({ purchaseAll, rentalAll, onPurchaseAll, onRentalAll }: Props) {
  // A missing offer and one with a rate of 0 both become undefined. With a rental rate of 10 and a
  // purchase rate of 0, only the rental is drawn, without a separator. If both drop out, the title
  // and an empty box remain.
  const rental = rentalAll?.discountRate ? rentalAll : undefined;
  const purchase = purchaseAll?.discountRate ? purchaseAll : undefined;
  return (
    <View style={styles.section}>
      <SectionNavigationBar title="전권 할인 구매" />
      <SectionBox>
        {rental && <DiscountInfo title="전권 대여" {...rental} onPress={onRentalAll} />}
        {rental && purchase && <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />}
        {purchase && <DiscountInfo title="전권 소장" {...purchase} onPress={onPurchaseAll} />}
      </SectionBox>
    </View>
  );
});

const styles = StyleSheet.create({
  section: { paddingBottom: COMMON_SECTION_VERTICAL_SPACING + COMMON_SECTION_SEPARATOR },
});
