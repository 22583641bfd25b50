/*
 * Shows a book's episodes on a screen of their own, starting from the rows that came with the
 * route. `useEpisodePages` holds the loaded pages and the sort order, `useEpisodePresses` supplies
 * the handlers for the rows, and `EpisodeRows` draws the list. The toolbar changes the order, or
 * opens the selectable list with a copy of the rows loaded so far, in the same order and with the
 * same pagination.
 */
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { NAVBAR_HEIGHT, PRODUCT_LIST_MARGIN_BOTTOM, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { getTotalCountUnitText } from '../controller/total-count-text';
import { usePressSelectableList } from '../data/products/usePressSelectableList';
import { ProductToolbar } from '../episodes/ProductToolbar';
import { EpisodeRow } from './EpisodeRow';
import { EpisodeSkeleton } from './EpisodeSkeleton';
import { EpisodeRows } from './paging/EpisodeRows';
import { useEpisodePages } from './paging/useEpisodePages';
import { useEpisodePresses } from './useEpisodePresses';

const OPENING_SLIDE_MS = 1200;

export function EpisodeListScreen() {
  const { book, ...opened } = useRouteParams('ContentsHomeProductList');
  const screenName = useScreenName();
  const { height } = useWindowInfo();
  const { bottom, top } = useSafeAreaInsets();
  // The height left for rows, without the safe areas, the two bars and the margin. Anything added
  // above or below the list must be subtracted here too.
  const viewHeight = height - (top + NAVBAR_HEIGHT + TOOLBAR_HEIGHT + PRODUCT_LIST_MARGIN_BOTTOM + bottom);
  // Whatever is not picked out by name here goes on to `useEpisodePresses` through `list`, so
  // taking out another field also takes it away from there.
  const { changeSortType, hasLastRead, load, onScroll, pages, sortType, ...list } = useEpisodePages({
    book,
    opened,
    screenName,
    viewHeight,
  });
  const presses = useEpisodePresses({ book, screenName, ...list });
  const pressSelectableList = usePressSelectableList(screenName);
  const isLoggedIn = useIsLoggedIn();
  const { selectorKey } = book;
  const needsAdultsOnlyBadge = !book.isAdultsOnly;

  return (
    <ScreenFrame>
      <NavigationBar title={`${book.displayTitle} ${getTotalCountUnitText(book, opened.productItems.length)}`} />
      <ProductToolbar
        isShowLastReadType={isLoggedIn && hasLastRead}
        sortType={sortType}
        onChangeSortType={changeSortType}
        onPressSelectableProductList={() =>
          pressSelectableList({ book, pagination: pages.pagination, productItems: [...pages.items], sortType })
        }
      />
      <EpisodeRows
        footerHeight={bottom}
        pages={pages}
        renderItem={item => <EpisodeRow {...presses} {...{ needsAdultsOnlyBadge, selectorKey, sortType }} productItem={item} />}
        Skeleton={EpisodeSkeleton}
        slideMs={OPENING_SLIDE_MS}
        onRefresh={load}
        onScroll={onScroll}
      />
    </ScreenFrame>
  );
}
