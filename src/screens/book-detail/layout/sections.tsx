import type { ComponentType } from 'react';
import type { SectionEventEnum } from '#/analytics/names';
import { isVerifiedAdult } from '#/models/account/is-verified-adult';
import { useQuerySelector } from '#/store/useQuerySelector';
import { ListRefresh } from '#/ui/network-error/ListRefresh';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { DiscountSection } from '../episodes/discount/DiscountSection';
import { ProductList } from '../episodes/ProductList';
import { ProductToolbar } from '../episodes/ProductToolbar';
import { Product } from '../episodes/row/Product';
import { SetBookList } from '../episodes/set/SetBookList';
import type { BookPageProps } from '../page-props';
import { ProductListSkeleton } from '../placeholders/ProductListSkeleton';
import { GoodsSection } from '../sections/goods/GoodsSection';
import { ContentsIntro } from '../sections/introduction/ContentsIntro';
import { LinkedContentsSection } from '../sections/linked-contents/LinkedContentsSection';
import { RelatedSetBookSection } from '../sections/related-sets/RelatedSetBookSection';
import { ReviewSection } from '../sections/reviews/ReviewSection';
import { isBookListLoading, isEBookPage, isSetPage } from './page-rules';

const SET_BOOKS_ON_PAGE = 5;

function Episodes({ bookData, hasProductsFailed, productListContext, sortType, ...page }: BookPageProps) {
  const { isShowLastReadType, onChangeSortType, onPressMoreProducts, onPressSelectableProductList, productItems } = productListContext;
  return (
    <>
      <ProductToolbar
        isShowLastReadType={isShowLastReadType}
        sortType={sortType}
        onChangeSortType={onChangeSortType}
        onPressSelectableProductList={onPressSelectableProductList}
      />
      {productItems.length > 0 || hasProductsFailed ? (
        // After a failed load, the section still leads to the whole list, which loads its episodes itself.
        <ProductList
          ProductItemsComponent={
            productItems.length > 0 ? (
              productItems.map(productItem => (
                <Product
                  key={productItem.bookId}
                  lastReadContents={page.lastReadContents}
                  needsAdultsOnlyBadge={!bookData.book.isAdultsOnly}
                  productItem={productItem}
                  sortType={sortType}
                  updateProductItem={page.updateProductItem}
                  handleClickBook={page.handleClickBook}
                  onPressCover={page.onPressCover}
                />
              ))
            ) : (
              <ListRefresh onRefresh={page.onPressRefreshList} />
            )
          }
          totalCountUnitText={page.totalCountUnitText}
          onPressMoreProducts={onPressMoreProducts}
        />
      ) : (
        <>
          <EmptyBlock height={8} />
          <ProductListSkeleton />
        </>
      )}
    </>
  );
}

const Discount = ({ discountSectionContext: { onPurchaseDiscountSection, purchaseAll, rentalAll } }: BookPageProps) => (
  <DiscountSection
    purchaseAll={purchaseAll}
    rentalAll={rentalAll}
    onPurchaseAll={() => onPurchaseDiscountSection('purchase')}
    onRentalAll={() => onPurchaseDiscountSection('rental')}
  />
);

const SetBooks = ({ bookData, onPressRefreshList, setBooks, ...page }: BookPageProps) =>
  setBooks.length > 0 ? (
    <SetBookList
      needsAdultsOnlyBadge={!bookData.book.isAdultsOnly}
      setBooks={setBooks.slice(0, SET_BOOKS_ON_PAGE)}
      totalCountUnitText={page.totalCountUnitText}
      onPressBook={page.onPressSetBook}
      onPressMoreSetBook={page.onPressMoreSetBook}
    />
  ) : (
    <ListRefresh onRefresh={onPressRefreshList} />
  );

const RelatedSets = ({ bookData, onPressRelatedSetBook }: BookPageProps) => (
  <RelatedSetBookSection relatedSetBooks={bookData.relatedSetBooks} onPress={onPressRelatedSetBook} />
);

const Introduction = ({ contentsIntro, onPressIntro }: BookPageProps) => (
  <ContentsIntro {...contentsIntro} onPressIntro={() => onPressIntro('info_more')} />
);

const Reviews = ({ areReviewsLoading, bookData, handlePressReview, handleReviewLike, logSwipeEvent, reviews }: BookPageProps) => (
  <ReviewSection
    rating={bookData.book.rating}
    isLoading={areReviewsLoading}
    reviews={reviews}
    handlePressReview={handlePressReview}
    handleReviewLike={handleReviewLike}
    logSwipeEvent={logSwipeEvent}
  />
);

function LinkedContents({ linkedContentsList, onPressLinkedContentsItem }: BookPageProps) {
  const [isVerified] = useQuerySelector('Account', isVerifiedAdult);
  return <LinkedContentsSection isVerifiedAdult={isVerified} linkedContentsList={linkedContentsList} onPress={onPressLinkedContentsItem} />;
}

const Goods = ({ goods, onPressGoodsHeader, onPressGoodsItem }: BookPageProps) =>
  goods && <GoodsSection goods={goods} onPressGoodsHeader={onPressGoodsHeader} onPressGoodsItem={onPressGoodsItem} />;

interface PageSection {
  /** Title for the log. On the page, the section renders its own. */
  title: string;
  isOnPage(page: BookPageProps): boolean;
  /** Component that picks what it needs from the page's props, so that other changes don't re-render its content. */
  Section: ComponentType<BookPageProps>;
}

export const PAGE_SECTIONS = {
  product_list: { title: '회차 목록', isOnPage: page => !isEBookPage(page) && !isBookListLoading(page), Section: Episodes },
  all_discounted: { title: '전권 할인 구매', isOnPage: page => page.discountSectionContext.showDiscountSection, Section: Discount },
  set_book: { title: '세트 구성', isOnPage: page => isSetPage(page) && !isBookListLoading(page), Section: SetBooks },
  related_set_book: { title: '이 작품이 포함된 세트', isOnPage: page => page.bookData.relatedSetBooks.length > 0, Section: RelatedSets },
  book_introduction: {
    title: '작품 소개',
    isOnPage: ({ contentsIntro }) => Boolean(contentsIntro.trailerImage || contentsIntro.content),
    Section: Introduction,
  },
  review: { title: '리뷰', isOnPage: () => true, Section: Reviews },
  linked_contents: { title: '이 작품 다양하게 즐기기', isOnPage: page => page.linkedContentsList.length > 0, Section: LinkedContents },
  goods: { title: '공식 굿즈', isOnPage: ({ goods }) => Boolean(goods?.products.length), Section: Goods },
} satisfies Partial<Record<SectionEventEnum, PageSection>>;

export type PageSectionType = keyof typeof PAGE_SECTIONS;

export const onPage = (page: BookPageProps, sections: readonly PageSectionType[]) =>
  sections.filter(type => PAGE_SECTIONS[type].isOnPage(page));
