import { memo } from 'react';
import { View } from 'react-native';
import type { MagicBook } from '#/models/book/magic-book';
import { BookCover } from '#/ui/book/BookCover';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { Pressable } from '#/ui/primitives/Pressable';
import { getBookDescription } from '../book-description';
import { getOwnershipLabel } from '../ownership';
import { ProductDescription } from '../row/ProductDescription';
import { ProductOwnershipInfo } from '../row/ProductOwnershipInfo';
import { ProductTitle } from '../row/ProductTitle';
import { rowStyles } from '../row/row-styles';

interface Props {
  book: MagicBook;
  needsAdultsOnlyBadge: boolean;
  onPressBook(book: MagicBook): void;
}

/** A volume of a set, sold on a page of its own. */
export const SetBook = memo(function SetBook({ book, needsAdultsOnlyBadge, onPressBook }: Props) {
  const { bookId, coverUrls, displayTitle, downloadedItem, isAdultsOnly, isDavavezizi, isFree, isNotForSale, ownership } = book;
  const restriction = useGetProductRestrictionType({ item: book });
  return (
    <View testID="setBook" style={rowStyles.row}>
      <Pressable style={[rowStyles.body, isNotForSale && rowStyles.wide]} onPress={() => onPressBook(book)}>
        <BookCover
          borderRadius={4}
          coverUrl={coverUrls.xxlarge}
          isAdultsOnly={needsAdultsOnlyBadge && isAdultsOnly}
          productRestrictionType={restriction}
          size={ThumbnailTypeSize.Ranking}
        />
        <View style={rowStyles.texts}>
          <ProductTitle
            isVisibleOnlyAdultsOnlyBadge
            title={displayTitle}
            registrationDate={book.registrationDate}
            isFree={isFree}
            isNotForSale={isNotForSale}
          />
          <ProductDescription bookDescription={getBookDescription(book)} />
        </View>
      </Pressable>
      {!isNotForSale && (
        <ProductOwnershipInfo
          isEbookGenre
          downloadedItem={downloadedItem}
          isDavavezizi={isDavavezizi}
          ownershipLabel={getOwnershipLabel(book)}
          requestBookId={ownership?.bookId || bookId}
        />
      )}
    </View>
  );
});
