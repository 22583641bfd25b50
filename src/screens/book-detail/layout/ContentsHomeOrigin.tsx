import { memo, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { useNotifyRenderFinishedCallback } from '#/ui/screen/render-time';
import type { BookPageProps } from '../page-props';
import { BookListSkeleton } from '../placeholders/BookListSkeleton';
import { NotForSaleBook } from '../placeholders/NotForSaleBook';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';
import { BookPageSections } from './BookPageSections';
import { ContentsHomeList } from './lists/ContentsHomeList';
import { ContentsHomeListTablet } from './lists/ContentsHomeListTablet';
import { getShelfTypes, hasBookList, isBookListLoading, isEBookPage } from './page-rules';
import { PageFooter } from './PageFooter';
import { PageHeader } from './PageHeader';
import { PageNavigationBar } from './PageNavigationBar';
import { PagePurchaseBar } from './PagePurchaseBar';
import { PageShelves } from './PageShelves';
import { onPage, type PageSectionType } from './sections';
import { useLogViewSection } from './useLogViewSection';
import { usePageScroll, usePageScrollHandlers } from './usePageScroll';

/** Returns the sections below the header: volumes or episodes, or a single book's introduction. */
function getProductSections(page: BookPageProps): PageSectionType[] {
  if (isBookListLoading(page)) return [];
  return hasBookList(page) ? ['product_list', 'set_book'] : ['book_introduction'];
}

const BODY: PageSectionType[] = ['all_discounted', 'related_set_book', 'review', 'linked_contents', 'goods'];

function OpenPage(page: BookPageProps) {
  const { activeKey, bookData, isPageReady, screenName } = page;
  const isSplit = useIsSplitLayout();
  const { top } = useSafeAreaInsets();
  const [headerHeight, setHeaderHeight] = useState(0);
  const productSections = getProductSections(page);
  const scroll = usePageScroll();
  const { logViewEventByScrollOffset, onSectionLayout } = useLogViewSection({
    coveredHeight: isSplit ? 0 : NAVBAR_HEIGHT + top,
    isPageReady,
    itemId: bookData.book.delegateId,
    screenName,
    scrollOffset: scroll.sectionsOffset,
    sections: [...onPage(page, [...productSections, ...BODY]), ...getShelfTypes(page)],
    sectionStartOffset: isSplit ? top : headerHeight,
  });
  const handlers = usePageScrollHandlers(scroll, isSplit, logViewEventByScrollOffset);
  const notifyRenderFinished = useNotifyRenderFinishedCallback({ key: screenName });

  const List = isSplit ? ContentsHomeListTablet : ContentsHomeList;
  return (
    <List
      {...handlers}
      activeKey={activeKey}
      ButtonComponent={<PagePurchaseBar page={page} />}
      hasPurchaseBar={isEBookPage(page)}
      HeaderComponent={
        <PageHeader
          isPreviewButtonAvailable={bookData.previewInfo.isPreviewButtonAvailable}
          listScrollAnimation={scroll.headerOffset}
          page={page}
          onHeaderLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
        />
      }
      NavigationBarComponent={<PageNavigationBar listScrollAnimation={scroll.headerOffset} page={page} />}
      scrollViewRef={scroll.scrollViewRef}
    >
      {/* The skeleton and the sections share a view: the list loses its place if the child in sight is replaced. */}
      <View>
        {isBookListLoading(page) && <BookListSkeleton />}
        <BookPageSections page={page} sections={productSections} onSectionLayout={onSectionLayout} />
      </View>
      {isPageReady && <View onLayout={notifyRenderFinished} />}
      {page.isListSettled && (
        <>
          <BookPageSections page={page} sections={BODY} onSectionLayout={onSectionLayout} />
          <PageShelves page={page} onSectionLayout={onSectionLayout} />
        </>
      )}
      <PageFooter isEBook={isEBookPage(page)} />
    </List>
  );
}

/** The earlier layout of the book page. */
export const ContentsHomeOrigin = memo(function ContentsHomeOrigin(page: BookPageProps) {
  return page.bookData.book.isOpened ? <OpenPage {...page} /> : <NotForSaleBook />;
});
