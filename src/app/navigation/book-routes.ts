import { RouteName } from '#/base/route-names';
import { AuthorVerticalBookList } from '#/screens/book-detail/author-list/AuthorVerticalBookList';
import { EMPTY_SCREENS } from './empty-screens';
import type { RouteEntry } from './route-entry';
import { ScreenOptionFadeInOut } from './screen-options';

/** The stack of one book, which opens on its first route. */
export const CONTENTS_HOME_ROUTES: readonly RouteEntry[] = [
  { name: RouteName.ContentsHome, component: EMPTY_SCREENS.ContentsHome },
  { name: RouteName.ContentsHomeDetail, component: EMPTY_SCREENS.ContentsHomeDetail, options: ScreenOptionFadeInOut },
  { name: RouteName.ContentsHomeProductList, component: EMPTY_SCREENS.ContentsHomeProductList },
  {
    name: RouteName.ContentsHomeSelectableProductList,
    component: EMPTY_SCREENS.ContentsHomeSelectableProductList,
    options: { gestureEnabled: false },
  },
  { name: RouteName.ContentsHomeVerticalBookList, component: EMPTY_SCREENS.ContentsHomeVerticalBookList },
  { name: RouteName.ContentsHomeAuthorBookList, component: AuthorVerticalBookList },
  { name: RouteName.ContentsHomeSetBookList, component: EMPTY_SCREENS.ContentsHomeSetBookList },
  { name: RouteName.CouponSheet, component: EMPTY_SCREENS.CouponSheet, options: ScreenOptionFadeInOut },
  { name: RouteName.ContentsHomeShareSheet, component: EMPTY_SCREENS.ContentsHomeShareSheet, options: ScreenOptionFadeInOut },
];
