import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { ProductsSortType } from '#/api/product-list-params';
import type { DownloadedItem } from '#/bridges/host-contract';
import type { MagicBook, MagicContent } from '#/models/book/magic-book';
import { BookCover } from '#/ui/book/BookCover';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { ProductRestrictionType, useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { Pressable } from '#/ui/primitives/Pressable';
import { PressableBackground } from '#/ui/primitives/PressableBackground';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { getBookDescription } from '../book-description';
import { getOwnershipLabel } from '../ownership';
import { Fold } from './Fold';
import { ProductDescription } from './ProductDescription';
import { ProductOwnershipInfo } from './ProductOwnershipInfo';
import { ProductPriceDescription } from './ProductPriceDescription';
import { ProductTitle } from './ProductTitle';
import { rowStyles } from './row-styles';

interface Props {
  productItem: MagicBook;
  sortType: ProductsSortType;
  needsAdultsOnlyBadge: boolean;
  lastReadContents?: Pick<MagicContent, 'bookId'>;
  /** A press on the row opens the book; one on its button downloads or buys it. */
  handleClickBook(press: { productItem: MagicBook; isClickDownloadButton: boolean }): void;
  onPressCover(productItem: MagicBook): void;
  /** Updates the list with the phone's record of a book. */
  updateProductItem?(record: DownloadedItem): void;
}

/** An episode or a volume in a list. All rows are equally high. */
export const Product = memo(function Product({ productItem, sortType, lastReadContents, updateProductItem, ...props }: Props) {
  const { bookId, coverUrls, downloadedItem, isNotForSale, layout, ownership, thumbnail } = productItem;
  const restriction = useGetProductRestrictionType({ item: productItem });
  const isCoverRefused = restriction === ProductRestrictionType.ADULTS_ONLY;
  const isEbookGenre = layout === ContentsLayoutStyle.EBookGenre;
  const wasOpened = Boolean(downloadedItem?.lastOpenDate);
  const press = (isClickDownloadButton: boolean) => props.handleClickBook({ productItem, isClickDownloadButton });
  return (
    <ThemedView
      testID="product"
      themeColor={wasOpened ? VizeDezoz.grey100 : VizeDezoz.bgBase}
      style={[rowStyles.row, isNotForSale && styles.withdrawn]}
    >
      <PressableBackground style={[rowStyles.body, isNotForSale && rowStyles.wide]} onPress={() => press(false)}>
        <Pressable
          accessibilityLabel={isCoverRefused ? undefined : '표지 크게 보기'}
          // A disabled button would swallow the press instead of leaving it to the row.
          accessibilityRole={isCoverRefused ? 'none' : 'button'}
          disabled={isCoverRefused}
          onPress={() => props.onPressCover(productItem)}
        >
          <BookCover
            borderRadius={4}
            coverUrl={thumbnail || coverUrls.xxlarge}
            isAdultsOnly={props.needsAdultsOnlyBadge && productItem.isAdultsOnly}
            productRestrictionType={restriction}
            size={ThumbnailTypeSize.Ranking}
          />
        </Pressable>
        <Pressable style={rowStyles.texts} onPress={() => press(false)}>
          <ProductTitle
            title={productItem.displayTitle}
            registrationDate={productItem.registrationDate}
            isFree={productItem.isFree}
            isNotForSale={isNotForSale}
            isWaitFree={productItem.isWaitFree}
          />
          <ProductDescription bookDescription={getBookDescription(productItem)} />
          {isEbookGenre && (
            <ProductPriceDescription isFree={productItem.isFree} purchase={productItem.purchase} rental={productItem.rental} />
          )}
        </Pressable>
      </PressableBackground>
      {!isNotForSale && (
        <ProductOwnershipInfo
          downloadedItem={downloadedItem}
          handleClickBook={() => press(true)}
          isEbookGenre={isEbookGenre}
          ownershipLabel={getOwnershipLabel(productItem)}
          requestBookId={ownership?.bookId || bookId}
          updateProductItem={updateProductItem}
        />
      )}
      {wasOpened && bookId === lastReadContents?.bookId && <Fold sortType={sortType} />}
    </ThemedView>
  );
});

const styles = StyleSheet.create({
  withdrawn: { opacity: 0.2 },
});
