/*
 * Draws one episode of a selection tab as a checkbox row, from the check image and cover to the
 * title, price or notice, and ownership info. The row holds no selection of its own: it looks up
 * its tick in the `SelectableProduct` state by `bookId` and hands a press to `onPress`, so the
 * tick changes only once that state does. Whether the row can be pressed is decided separately,
 * from the episode itself, by `validateSelectableItem`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { MagicBook } from '#/models/book/magic-book';
import { SelectableProductType } from '#/store/selectable-product-state';
import { useQuerySelector } from '#/store/useQuerySelector';
import { BookCover } from '#/ui/book/BookCover';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { getBookDescription } from '../../episodes/book-description';
import { getOwnershipLabel } from '../../episodes/ownership';
import { ProductDescription } from '../../episodes/row/ProductDescription';
import { ProductOwnershipInfo } from '../../episodes/row/ProductOwnershipInfo';
import { ProductPriceDescription } from '../../episodes/row/ProductPriceDescription';
import { ProductTitle } from '../../episodes/row/ProductTitle';
import { priceOf, validateSelectableItem } from '../selection/selectable-item';
import { isItemSelected } from '../selection/selection-state';
import { selectableRowStyles } from './row-styles';

interface Props {
  /**
   * Serves both as the key of the tab's state and as the word printed before "불가", so changing its
   * values changes the text on screen.
   */
  productType: SelectableProductType;
  productItem: MagicBook;
  /** Layout of the book that the episodes belong to. */
  layout: MagicBook['layout'];
  needsAdultsOnlyBadge: boolean;
  /**
   * Gets the whole item, since the state stores it next to the flag to add up prices later.
   * Passing a new function on each render would defeat `memo`.
   */
  onPress(productItem: MagicBook): void;
}

/** An episode with a check mark, or with the reason why it can't be selected. */
export const SelectableProduct = memo(function SelectableProduct({ productType, productItem, layout, ...props }: Props) {
  const { bookId, coverUrls, downloadedItem, isAdultsOnly, isNotForSale, purchase, rental, thumbnail } = productItem;
  // While everything is selected, flags mean exclusion: an episode without a flag gives `true !==
  // false`, so it is marked.
  const [isMarked] = useQuerySelector('SelectableProduct', state => isItemSelected(state[productType], bookId));
  const restriction = useGetProductRestrictionType({ item: productItem });
  const canBeSelected = validateSelectableItem(productType, productItem);
  // Selecting everything also marks owned, trial and unsellable episodes, because they carry no
  // flag. Without the second condition their disabled rows would be announced as checked.
  const isSelected = isMarked && canBeSelected;
  const isRental = productType === SelectableProductType.RENTAL;
  // Affects only the title and the price text. A free episode can still be ticked if it has a
  // numeric sale price.
  const isFree = isRental ? productItem.isFreeRental : productItem.isFreePurchase;
  // Looser than `canBeSelected`: an owned episode with a price can't be ticked, yet gets no "불가"
  // notice. A sale price of 0 counts as sold.
  const isSoldThisWay = priceOf(productType, productItem)?.salePrice !== undefined;
  return (
    <Pressable
      aria-checked={isSelected}
      disabled={!canBeSelected}
      role="checkbox"
      testID="selectableProduct"
      onPress={() => props.onPress(productItem)}
    >
      <ThemedView themeColor={isSelected ? VizeDezoz.grey100 : VizeDezoz.bgBase} style={selectableRowStyles.row}>
        <View style={selectableRowStyles.check}>
          <ThemedImage asset={!canBeSelected ? Images.buttonCheckDisable : isSelected ? Images.buttonCheckOn22 : Images.buttonCheckOff22} />
        </View>
        <BookCover
          borderRadius={4}
          coverUrl={thumbnail || coverUrls.xxlarge}
          isAdultsOnly={props.needsAdultsOnlyBadge && isAdultsOnly}
          productRestrictionType={restriction}
          size={ThumbnailTypeSize.Ranking}
        />
        <View style={selectableRowStyles.texts}>
          <ProductTitle
            title={productItem.displayTitle}
            registrationDate={productItem.registrationDate}
            isFree={isFree}
            isNotForSale={isNotForSale}
            isWaitFree={isRental && productItem.isWaitFree}
          />
          <ProductDescription bookDescription={getBookDescription(productItem)} />
          {!isSoldThisWay ? (
            <ThemedText themeColor={VizeDezoz.grey500} style={{ marginTop: 4, fontSize: 12, lineHeight: 15 }}>
              {`${productType} 불가`}
            </ThemedText>
          ) : (
            layout === ContentsLayoutStyle.EBookGenre && <ProductPriceDescription {...{ isFree, purchase, rental }} />
          )}
        </View>
        <ProductOwnershipInfo
          downloadedItem={downloadedItem}
          isEbookGenre={layout === ContentsLayoutStyle.EBookGenre}
          ownershipLabel={getOwnershipLabel(productItem)}
          requestBookId={bookId}
        />
      </ThemedView>
    </Pressable>
  );
});
