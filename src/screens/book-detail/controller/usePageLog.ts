/*
 * Reports that a book was viewed and supplies the functions that log what the reader does on the
 * page. The two reports follow different rules: the store's list of recently viewed books is told
 * again when a new `book` object arrives, while analytics gets one event when the page mounts. The
 * returned functions add the screen name and the book's id to what the layouts pass in.
 */
import { useEffect } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { ServiceType } from '#/analytics/names';
import { useAddRecentlyViewedBooksMutation } from '#/api/graphql/recently-read';
import { getSnakeCase } from '#/base/name-case';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { ContentsHomeData } from '#/models/book/contents-home-data';
import type { PreviewPageProps } from '../page-props';

/**
 * Sent to analytics as the value of `tab`, so other wording here would change the logged data and
 * not just a label.
 */
const PREVIEW_TAB = '미리보기';

interface Options {
  bookData: ContentsHomeData;
  /** Screen (`from`) and element (`target`) that opened the page. */
  from: string;
  target: string;
  screenName: string;
}

type Logs = Pick<
  PreviewPageProps,
  'logAnchorTabOpenEvent' | 'logAnchorTabSelectEvent' | 'logPreviewButtonEvent' | 'logPreviewIntroToggleEvent' | 'logSwipeEvent'
>;

/** Reports the view of the book to the store and analytics, and returns the layouts' log functions. */
export function usePageLog({ bookData, from, target, screenName }: Options): Logs {
  const { book, keywordInfo } = bookData;
  const { delegateId: itemId, isOpened } = book;
  const { mutate: addRecentlyViewed } = useAddRecentlyViewedBooksMutation();

  useEffect(() => {
    // A book that isn't opened is left out of the recently viewed list, though its view still goes
    // to analytics.
    if (isOpened) addRecentlyViewed({ bookIds: [itemId] });
    // A reloaded book counts as another view.
  }, [addRecentlyViewed, book, isOpened, itemId]);

  // The stable identity limits the effect below to the mount, although this function reads values
  // that change later.
  const logView = useStableCallback(() => {
    const { analyticParams, category } = book;
    // For an episode the item is its series, and the episode itself goes into the `itemEpisode`
    // fields. Without a series id or title, the book's own are used in both places.
    Analytics.logViewItem({
      author: book.authors.map(({ name }) => name),
      from: getSnakeCase(from),
      hasImage: Boolean(book.serial?.headerImage),
      isAdultsOnly: book.isAdultsOnly,
      itemCategoryId: category.id,
      itemCategoryName: category.name,
      itemEpisodeId: analyticParams.bookId,
      itemEpisodeName: analyticParams.title,
      itemGenre: category.genre,
      itemId: analyticParams.serialId || analyticParams.bookId,
      itemName: analyticParams.serialTitle || analyticParams.title,
      itemParentCategoryId: category.parent.id,
      itemParentCategoryName: category.parent.name,
      keywordTag: keywordInfo?.tags.map(({ name }) => name) ?? [],
      serviceType: ServiceType.BOOKS,
      target: getSnakeCase(target),
    });
  });
  useEffect(() => logView(), [logView]);

  return {
    logAnchorTabOpenEvent: tab => Analytics.logEvent(screenName, 'open', 'tab', { itemId, tab }),
    logAnchorTabSelectEvent: press => Analytics.logEvent(screenName, 'select', 'tab', { itemId, ...press }),
    // `tab` follows the spread, so `params` can't replace it, whereas an `itemId` in `params`
    // would win over the book's.
    logPreviewButtonEvent: params => Analytics.logEvent(screenName, 'select', 'button', { itemId, ...params, tab: PREVIEW_TAB }),
    logPreviewIntroToggleEvent: isOpened =>
      Analytics.logEvent(screenName, 'select', 'info_toggle', { itemId, tab: PREVIEW_TAB, toggle: isOpened ? 'open' : 'close' }),
    logSwipeEvent: (swiped, params) => Analytics.logEvent(screenName, 'swipe', swiped, { itemId, ...params }),
  };
}
