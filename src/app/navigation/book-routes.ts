import { AuthorVerticalBookList } from '#/screens/book-detail/book-lists/AuthorVerticalBookList';
import { ContentsHomeSetBookList } from '#/screens/book-detail/book-lists/ContentsHomeSetBookList';
import { ContentsHomeVerticalBookList } from '#/screens/book-detail/book-lists/ContentsHomeVerticalBookList';
import { ContentsHome } from '#/screens/book-detail/ContentsHome';
import { EpisodeListScreen } from '#/screens/book-detail/episode-list/EpisodeListScreen';
import { SelectableProductListScreen } from '#/screens/book-detail/selectable-list/SelectableProductListScreen';
import { CouponSheet } from '#/screens/book-detail/sheets/coupon/CouponSheet';
import { ContentsHomeDetail } from '#/screens/book-detail/sheets/information/ContentsHomeDetail';
import { ContentsHomeShareSheet } from '#/screens/book-detail/sheets/share/ContentsHomeShareSheet';
import { SerialBookComments } from '#/screens/comments/list/SerialBookComments';
import { SerialEpisodeComments } from '#/screens/comments/list/SerialEpisodeComments';
import { CommentReplies } from '#/screens/comments/replies/CommentReplies';
import type { RouteTable } from './route-table';
import { ScreenOptionFadeInOut } from './screen-options';

/** One book's stack opens on the first of these routes. */
export const CONTENTS_HOME_ROUTES: RouteTable = {
  ContentsHome: { component: ContentsHome },
  ContentsHomeProductList: { component: EpisodeListScreen },
  ContentsHomeDetail: { component: ContentsHomeDetail, options: ScreenOptionFadeInOut },
  ContentsHomeSelectableProductList: { component: SelectableProductListScreen, options: { gestureEnabled: false } },
  ContentsHomeVerticalBookList: { component: ContentsHomeVerticalBookList },
  ContentsHomeAuthorBookList: { component: AuthorVerticalBookList },
  ContentsHomeSetBookList: { component: ContentsHomeSetBookList },
  CouponSheet: { component: CouponSheet, options: ScreenOptionFadeInOut },
  ContentsHomeShareSheet: { component: ContentsHomeShareSheet, options: ScreenOptionFadeInOut },
};

export const COMMENTS_ROUTES: RouteTable = {
  SerialBookComments: { component: SerialBookComments },
  SerialEpisodeComments: { component: SerialEpisodeComments },
  CommentReplies: { component: CommentReplies },
};
