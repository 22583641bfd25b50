/*
 * Frames one category's screen and fills it with swipeable tabs chosen by genre. The outer
 * component reports the start of rendering and sets up the error boundary, while the inner one
 * builds the tab list and gives SwipeTabView a CategoryPage for each entry. Opening a tab logs it
 * and then activates its index, and the flag in tabStatus tells the page at that index whether it
 * may load. The end of rendering is reported from inside CategoryPage under the same screen name.
 */
import { Analytics } from '#/analytics/Analytics';
import { Sentry } from '#/analytics/Sentry';
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { CATEGORY_TABS, getRankingTabKeys } from '#/models/store-home/category-tables';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { NoBooks } from '#/ui/lists/NoBooks';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderStarted } from '#/ui/screen/render-time';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { SwipeTabView } from '#/ui/tabs/SwipeTabView';
import { useAliveTab } from '#/ui/tabs/useAliveTab';
import { CategoryPage } from './CategoryPage';

/** Screen of one category, with tabs for bestsellers, new books, updates and all books. */
export function CategoryDetail() {
  const screenName = useScreenName();
  const { categoryId, genre, subCategoryTitle } = useRouteParams('CategoryDetail');
  useNotifyRenderStarted(screenName);
  return (
    <ScreenFrame>
      <NavigationBar title={subCategoryTitle} />
      <FatalErrorBoundary screenName={screenName}>
        {/* A link to another category opens on this screen, and genres differ in their tabs. */}
        <CategoryTabs key={`${genre}-${categoryId}`} />
      </FatalErrorBoundary>
    </ScreenFrame>
  );
}

/**
 * A new key from the parent remounts this component, so the alive flags start afresh with the size
 * of the new genre's tab list.
 */
function CategoryTabs() {
  const screenName = useScreenName();
  const category = useRouteParams('CategoryDetail');
  const { categoryTitle, genre, subCategoryTitle } = category;
  const { height } = useWindowInfo();
  const { top = 0 } = useSafeAreaInsets();
  // A position in this array identifies a tab everywhere below: tabStatus, openTab and the views
  // share it, so they must keep the same order.
  const tabs = getRankingTabKeys(genre).map(key => CATEGORY_TABS[key]);
  const { activateTab, tabStatus } = useAliveTab({ tabSize: tabs.length });

  // An index without a tab is reported to Sentry and logged under the title 'Unknown'; it doesn't
  // throw.
  const openTab = (index: number, actionType?: string) => {
    const title = tabs[index]?.tabTitle;
    if (!title) Sentry.error(new Error(`카테고리 상세: 요청된 인덱스의 탭이 존재하지 않습니다 (${genre}, ${index})`));
    const tab = { category: categoryTitle, genre, subCategory: subCategoryTitle, title: title ?? 'Unknown' };
    if (actionType) Analytics.logEvent(screenName, 'select', 'tab', { actionType, ...tab });
    else Analytics.logEvent(screenName, 'open', 'tab', tab);
    activateTab(index);
  };

  // Without tabs the height is 0 and NoBooks is shown. Otherwise the pages get what the window
  // leaves: a height of 800 with a top inset of 40 gives 760 minus NAVBAR_HEIGHT.
  return (
    <>
      <SwipeTabView
        contentsViewPropsList={tabs.map((tab, index) => ({
          component: CategoryPage,
          props: { category, isAlive: tabStatus[index], tab },
          tabTitle: tab.tabTitle,
        }))}
        tabComponentProps={TAB_BAR}
        tabHidden={!tabs.length}
        tabViewHeight={tabs.length && height - top - NAVBAR_HEIGHT}
        onTabViewChanged={openTab}
      />
      {!tabs.length && <NoBooks />}
    </>
  );
}

const TAB_BAR = { tabStyle: { paddingHorizontal: 0 } };
