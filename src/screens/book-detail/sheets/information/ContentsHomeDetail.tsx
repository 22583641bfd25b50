/*
 * Opens a bottom sheet over a book's page and fills it with tabs for the trailer picture, the
 * introduction and the details. The route's params travel through the sheet frame as the props of
 * `Tabs`, which builds the list of pages from what the book has. That one list feeds both the tab
 * view and the logging of tab changes, so indices mean the same in both.
 */
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { useRouteParams, useScreenName } from '#/context/route';
import type { RouteParams } from '#/context/route-params';
import { useWindowInfo } from '#/context/WindowInfo';
import type { SheetContentsProps } from '#/ui/bottom-sheet/frame';
import { Sheet } from '#/ui/bottom-sheet/Sheet';
import { BACKGROUND_OPACITY, TabViewWrapperMargin, useBottomSheetSize } from '#/ui/bottom-sheet/sheet-size';
import { TabViewWrapper } from '#/ui/bottom-sheet/TabViewWrapper';
import { IMAGE_HEADER_HEIGHT_RATIO } from '#/ui/layout/sizes';
import { useRootView } from '#/ui/screen/useRootView';
import { SwipeTabView, type TabPage } from '#/ui/tabs/SwipeTabView';
import { VizeDezoz } from '#/ui/theme/colours';
import { usePressKeywordTag } from '../../data/actions/usePressKeywordTag';
import { HEADER_IMAGE_INFO_TOP_HEIGHT } from '../../header/header-sizes';
import { BookTrailerImage } from '../../sections/introduction/BookTrailerImage';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { Information } from './Information';
import { Introduction } from './Introduction';

type Params = RouteParams['ContentsHomeDetail'];

/** Sheet with the full introduction and details of a book. */
export function ContentsHomeDetail() {
  const params = useRouteParams(RouteName.ContentsHomeDetail);
  const screenName = useScreenName();
  const { height } = useWindowInfo();
  // The smaller of page width and window height sets the height of the picture: a page 400 wide in
  // a window 800 high counts as 400, and so does a page 800 wide in a window 400 high.
  const [pageWidth] = useContentsHomeScreenSize();
  useRootView({ alpha: BACKGROUND_OPACITY, backgroundTheme: VizeDezoz.black });
  return (
    <Sheet<Params>
      // The sheet opens where the texts of the book's page begin, below its picture.
      initialPositionY={Math.min(pageWidth, height) * IMAGE_HEADER_HEIGHT_RATIO - HEADER_IMAGE_INFO_TOP_HEIGHT}
      screenName={screenName}
      contentsViewProps={{ component: Tabs, props: params }}
    />
  );
}

function Tabs({ book, contentsNotice, gestureDirection, keywordInfo, onScrollEndDragContents, pricePolicy }: Params & SheetContentsProps) {
  const screenName = useScreenName();
  const { tabViewHeight, width } = useBottomSheetSize();
  const onPressKeywordTag = usePressKeywordTag({ book, screenName });
  const { introduction } = book;

  // The introduction is the one page that needs no condition, so the list is never empty.
  const pages: TabPage[] = [{ component: Introduction, tabTitle: '작품 소개', props: { introduction, keywordInfo, onPressKeywordTag } }];
  // Putting the picture in front moves the introduction from index 0 to 1. The log therefore
  // carries the tab's title along with its index.
  if (introduction.trailerImage) {
    pages.unshift({ component: ContentsTrailerImage, tabTitle: '이미지 소개', props: { url: introduction.trailerImage } });
  }
  // The details need a price policy to work out the prices, so without one the whole tab is left
  // out.
  if (pricePolicy) {
    pages.push({ component: Information, tabTitle: '작품 정보', props: { book, pricePolicy, schedule: contentsNotice.schedule } });
  }

  // A change without an action type is logged as 'open', one with an action type as 'select'.
  return (
    <SwipeTabView
      contentsViewPropsList={pages}
      edgeGestureEnabled={false}
      gestureDirection={gestureDirection}
      tabViewHeight={tabViewHeight}
      tabViewWidth={width}
      onScrollEndDragContents={onScrollEndDragContents}
      onTabViewChanged={(index, actionType) =>
        Analytics.logEvent(screenName, actionType ? 'select' : 'open', 'tab', {
          actionType,
          index,
          itemId: book.delegateId,
          title: pages[index]!.tabTitle,
        })
      }
    />
  );
}

/**
 * The margin is taken off both sides: a sheet 400 wide with a margin of 20 leaves 360. Using the
 * width as key mounts the picture anew when the sheet's width changes, which drops any state it
 * held for the old one.
 */
function ContentsTrailerImage({ onScrollEndDragContents, url }: Pick<SheetContentsProps, 'onScrollEndDragContents'> & { url: string }) {
  const sheet = useBottomSheetSize();
  const width = sheet.width - 2 * TabViewWrapperMargin.HORIZONTAL;
  return (
    <TabViewWrapper onScrollEndDragContents={onScrollEndDragContents}>
      <BookTrailerImage key={width} url={url} width={width} minimumViewHeight={sheet.minimumTabViewHeight} />
    </TabViewWrapper>
  );
}
