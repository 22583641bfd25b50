/*
 * Lists a book's categories, authors, publication facts and prices, followed by the longer texts
 * and the author profiles. The price lists are worked out first from the book and the price policy
 * and then handed on for drawing. Parts without data are left out together with their titles, so a
 * sparse book gives a shorter tab and no empty headings.
 */
import { StyleSheet, View } from 'react-native';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { PricePolicy } from '#/api/products';
import { getDisplayShortDateString } from '#/base/date';
import type { MagicBook } from '#/models/book/magic-book';
import type { SheetContentsProps } from '#/ui/bottom-sheet/frame';
import { TabViewWrapper } from '#/ui/bottom-sheet/TabViewWrapper';
import { IntroTitle } from '../../sections/introduction/IntroTitle';
import { IntroAuthor, ProfileSection } from './authors';
import { IntroCategory } from './IntroCategory';
import { IntroPrices } from './IntroPrices';
import { ContentsSection, IntroBlocks, IntroItem, IntroText } from './lines';
import { getPriceLists } from './price-lists';

interface Props extends Pick<SheetContentsProps, 'onScrollEndDragContents'> {
  book: MagicBook;
  pricePolicy: PricePolicy;
  /** When new episodes appear. */
  schedule?: string;
}

/** Tab with a book's details, prices and authors. */
export function Information({ book, onScrollEndDragContents, pricePolicy, schedule }: Props) {
  const { authors, introduction } = book;
  // Worked out before the layout because the price heading depends on both lists: it appears as
  // soon as one of them has an entry.
  const prices = getPriceLists(book, pricePolicy);
  // The rows appear in this order, and a row whose value is undefined is skipped. A completed book
  // gets no 연재주기 row even if a schedule was passed. The titles double as React keys, so they must
  // differ from each other.
  const details = [
    ['연재주기', book.isComplete ? undefined : schedule],
    ['출판사', book.publisherName],
    ['출간일', book.publicationDate && getDisplayShortDateString(book.publicationDate)],
    ['ISBN', book.isbn],
    ['ECN', book.ecn],
  ] as const;
  // An empty author list removes two parts, the 작가 row here and the profiles at the end.
  return (
    <TabViewWrapper onScrollEndDragContents={onScrollEndDragContents}>
      <IntroBlocks>
        <View>
          <IntroTitle title="상세정보" />
          <View style={styles.details}>
            <IntroItem title="카테고리">
              <IntroCategory groupedCategory={book.category.grouped} />
            </IntroItem>
            {authors.length > 0 && (
              <IntroItem title="작가">
                <IntroAuthor authors={authors} />
              </IntroItem>
            )}
            {details.map(
              ([title, value]) =>
                value && (
                  <IntroItem key={title} title={title}>
                    <IntroText>{value}</IntroText>
                  </IntroItem>
                ),
            )}
          </View>
        </View>
        {(prices.purchaseList.length > 0 || prices.rentList.length > 0) && (
          <View>
            <IntroTitle title="가격" />
            <IntroPrices {...prices} isInLine={book.layout === ContentsLayoutStyle.WebtoonWebnovel} />
          </View>
        )}
        <ContentsSection title="분량 안내" value={introduction.relatedSerialInfo} />
        <ContentsSection title="작가 소개" value={introduction.authorBio} />
        {authors.length > 0 && <ProfileSection authors={authors} />}
      </IntroBlocks>
    </TabViewWrapper>
  );
}

const styles = StyleSheet.create({
  details: { gap: 10 },
});
