/*
 * Assembles the page of an opened book and links its measured heights to scrolling, tabs and
 * logging. Layout callbacks fill the heights, from which the start of the sections, the anchor
 * tabs and the preview banner are worked out. Scroll offsets go the other way, through the
 * handlers to the view log and the focused tab. Content comes in stages: the book list or its
 * skeleton first, then the information, reviews, recommendations and shelves once the list is
 * settled.
 */
import { memo, type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { SectionEventEnum } from '#/analytics/names';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { ANCHOR_TAB_HEIGHT, COMMON_SECTION_SEPARATOR, NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { useNotifyRenderFinishedCallback } from '#/ui/screen/render-time';
import { AnchorTab } from '../anchor-tabs/AnchorTab';
import { FixedAnchorTab } from '../anchor-tabs/FixedAnchorTab';
import { useAnchorTab } from '../anchor-tabs/useAnchorTab';
import type { PreviewPageProps } from '../page-props';
import { BookListSkeleton } from '../placeholders/BookListSkeleton';
import { NotForSaleBook } from '../placeholders/NotForSaleBook';
import { PreviewContentSkeleton } from '../placeholders/PreviewContentSkeleton';
import { PreviewContent } from '../sections/preview/PreviewContent';
import { usePreviewState } from '../sections/preview/usePreviewState';
import { SectionLayoutWrapper } from '../sections/SectionLayoutWrapper';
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
import { PreviewBanner } from './PreviewBanner';
import { onPage, type PageSectionType } from './sections';
import { useLogViewSection } from './useLogViewSection';
import { holdBelow, usePageScroll, usePageScrollHandlers } from './usePageScroll';
import { usePreviewDecision } from './usePreviewDecision';

/**
 * These groups follow the order of the page from top to bottom. Both the rendering and the view
 * log use them, so a section moved within a group moves in both.
 */
const BOOK_LIST: PageSectionType[] = ['product_list', 'all_discounted', 'set_book'];
const BOOK_INFO: PageSectionType[] = ['related_set_book', 'book_introduction'];
const REVIEW: PageSectionType[] = ['review'];
const RECOMMENDATION: PageSectionType[] = ['linked_contents', 'goods'];

/**
 * Heights stay 0 until the first layout. The keys also define Part, so a newly measured part
 * starts here. Recommendations are not measured, and their tab is given a height of 0.
 */
const NO_HEIGHTS = { header: 0, preview: 0, previewIntro: 0, bookList: 0, bookInfo: 0, review: 0 };
type Part = keyof typeof NO_HEIGHTS;

/**
 * Kept apart from ContentsHomeLayout so that these hooks run only for an opened book.
 */
function OpenPage(page: PreviewPageProps) {
  const { activeKey, bookData, isPageReady, screenName } = page;
  const { book, previewInfo } = bookData;
  const isSplit = useIsSplitLayout();
  const { top } = useSafeAreaInsets();
  // Carries two offsets: the header and navigation bar follow headerOffset, while tabs, logging
  // and the preview banner follow sectionsOffset.
  const scroll = usePageScroll();

  const [heights, setHeights] = useState(NO_HEIGHTS);
  // Makes the layout handler for one part. An unchanged height returns the known object and so
  // causes no render, and the update from the known state keeps several parts measured together
  // from overwriting each other.
  const measure =
    (part: Part) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setHeights(known => (known[part] === layout.height ? known : { ...known, [part]: layout.height }));

  // Any falsy value hides the preview, but the preview button in the header requires exactly
  // false. A value that is still undefined therefore shows neither.
  const isPreviewVisible = usePreviewDecision(page);
  const preview = usePreviewState();
  // Shared by the preview and its banner. As a ref it can change without rendering the page again.
  const previewPageRef = useRef(0);
  const headerRef = useRef<View>(null);
  const [isContinueOnViewerVisible, setIsContinueOnViewerVisible] = useState(false);

  // A preview ends with a space of its own.
  const space = isPreviewVisible ? 0 : COMMON_SECTION_SEPARATOR;
  const isListLoading = isBookListLoading(page);
  // A loading list counts as present, so its tab and the space above it are there before the books
  // are.
  const isListFirst = isListLoading || hasBookList(page);
  // Where the first section begins in the scrolled content. In one column with a header of 600 and
  // no preview it is 600 + ANCHOR_TAB_HEIGHT + COMMON_SECTION_SEPARATOR; a preview drops the last
  // term. In the split layout the top inset takes the place of the header's height.
  const sectionStartOffset = (isSplit ? top : heights.header) + ANCHOR_TAB_HEIGHT + space;
  // The sections are listed as they appear on the page, with the preview first and the shelves
  // last. The covered height leaves out the navigation bar in the split layout.
  const { isFullyLoaded, logViewEventByScrollOffset, onSectionLayout } = useLogViewSection({
    coveredHeight: ANCHOR_TAB_HEIGHT + top + (isSplit ? 0 : NAVBAR_HEIGHT),
    isPageReady,
    itemId: book.delegateId,
    screenName,
    scrollOffset: scroll.sectionsOffset,
    sections: [
      ...(isPreviewVisible ? [SectionEventEnum.Preview] : []),
      ...onPage(page, [...BOOK_LIST, ...BOOK_INFO, ...REVIEW, ...RECOMMENDATION]),
      ...getShelfTypes(page),
    ],
    sectionStartOffset,
  });
  // The parts stand in page order, and one without content passes an undefined title. What is left
  // in tabs goes to both the anchor tab in the content and the fixed one, so the two share their
  // state.
  const { scrollViewMinHeight, setFocusedTabByOffset, ...tabs } = useAnchorTab({
    headerHeight: heights.header,
    headerRef,
    isFullyLoaded,
    isPreviewVisible: Boolean(isPreviewVisible),
    parts: [
      { height: heights.preview, title: isPreviewVisible ? '미리보기' : undefined },
      { height: heights.bookList, title: isListFirst ? (isEBookPage(page) ? '세트 구성' : '회차') : undefined },
      { height: heights.bookInfo, title: onPage(page, BOOK_INFO).length > 0 ? '정보' : undefined },
      { height: heights.review, title: '리뷰' },
      { height: 0, title: '추천' },
    ],
    scrollOffset: scroll.sectionsOffset,
    scrollViewRef: scroll.scrollViewRef,
    logAnchorTabOpenEvent: page.logAnchorTabOpenEvent,
    logAnchorTabSelectEvent: page.logAnchorTabSelectEvent,
  });
  // One scroll offset serves both the log and the tabs, so they cannot disagree about the
  // position.
  const handlers = usePageScrollHandlers(scroll, isSplit, offset => {
    logViewEventByScrollOffset(offset);
    setFocusedTabByOffset(offset);
  });
  // Attached to an empty view after the book list that is mounted only when the page is ready, so
  // its first layout marks that moment.
  const notifyRenderFinished = useNotifyRenderFinishedCallback({ key: screenName });

  // The space lies inside the measured view and thus counts towards the height of its part. The
  // book list takes it when it comes first, otherwise the book information does, so it never
  // appears twice.
  const sectionsOf = (part: Part, sections: PageSectionType[], isFirst = false, above?: ReactNode) => (
    <View onLayout={measure(part)}>
      {isFirst && space > 0 && <EmptyBlock height={space} />}
      {above}
      <BookPageSections page={page} sections={sections} onSectionLayout={onSectionLayout} />
    </View>
  );
  // The two lists are different component types, so a switch between them mounts their children
  // anew, while the state held in OpenPage survives.
  const List = isSplit ? ContentsHomeListTablet : ContentsHomeList;
  // Scrolling stays off until isFullyLoaded, and the banner waits for that as well. When the
  // preview settles, holdBelow gets the old bottom edge of the preview and its growth: with a
  // start of 700 and a height going from 400 to 1000, these are 1100 and 600.
  return (
    <List
      {...handlers}
      activeKey={activeKey}
      ButtonComponent={<PagePurchaseBar page={page} />}
      ContinueOnViewerComponent={
        isPreviewVisible &&
        isContinueOnViewerVisible &&
        isFullyLoaded && (
          <PreviewBanner
            headerHeight={heights.header}
            introHeight={heights.previewIntro}
            page={page}
            previewHeight={heights.preview}
            previewPageRef={previewPageRef}
            scrollOffset={scroll.sectionsOffset}
          />
        )
      }
      FixedAnchorTab={
        isPageReady && <FixedAnchorTab {...tabs} headerHeight={heights.header} isPageReady listScrollAnimation={scroll.sectionsOffset} />
      }
      hasPurchaseBar={isEBookPage(page)}
      HeaderComponent={
        <PageHeader
          headerRef={headerRef}
          isPreviewButtonAvailable={isPreviewVisible === false && previewInfo.isPreviewButtonAvailable}
          listScrollAnimation={scroll.headerOffset}
          page={page}
          onHeaderLayout={measure('header')}
        />
      }
      NavigationBarComponent={<PageNavigationBar listScrollAnimation={scroll.headerOffset} page={page} />}
      scrollEnabled={isFullyLoaded}
      scrollViewMinHeight={scrollViewMinHeight}
      scrollViewRef={scroll.scrollViewRef}
    >
      <AnchorTab {...tabs} isPageReady={isPageReady} />
      {!isPageReady && <PreviewContentSkeleton />}
      {isPreviewVisible && (
        <SectionLayoutWrapper title="미리보기" type={SectionEventEnum.Preview} onSectionLayout={onSectionLayout}>
          <PreviewContent
            bookId={previewInfo.previewBookId}
            file={book.file}
            intro={page.contentsIntro.content}
            preview={preview}
            previewPageRef={previewPageRef}
            setIsContinueOnViewerVisible={setIsContinueOnViewerVisible}
            logPreviewButtonEvent={page.logPreviewButtonEvent}
            logPreviewIntroToggleEvent={page.logPreviewIntroToggleEvent}
            onIntroLayout={measure('previewIntro')}
            onLayout={measure('preview')}
            onSettled={(heightBefore, height) => holdBelow(scroll, sectionStartOffset + heightBefore, height - heightBefore)}
          />
        </SectionLayoutWrapper>
      )}
      {sectionsOf('bookList', BOOK_LIST, isListFirst, isListLoading && <BookListSkeleton />)}
      {isPageReady && <View onLayout={notifyRenderFinished} />}
      {page.isListSettled && (
        <>
          {sectionsOf('bookInfo', BOOK_INFO, !isListFirst)}
          {sectionsOf('review', REVIEW)}
          <BookPageSections page={page} sections={RECOMMENDATION} onSectionLayout={onSectionLayout} />
          <PageShelves page={page} onSectionLayout={onSectionLayout} />
        </>
      )}
      <PageFooter isEBook={isEBookPage(page)} />
    </List>
  );
}

/** The newer layout of the book page, with anchor tabs and a preview. */
export const ContentsHomeLayout = memo(function ContentsHomeLayout(page: PreviewPageProps) {
  // The props are spread so that OpenPage receives the page itself as its props. A book that is
  // not opened gets the placeholder without any measuring or logging from here.
  return page.bookData.book.isOpened ? <OpenPage {...page} /> : <NotForSaleBook />;
});
