/*
 * Gathers the data and the press handlers of a book's page into one props object and hands it to
 * one of two layouts. The episodes come first, because the buttons, the presses and the
 * introduction use their prices, items or set volumes. Reviews and linked contents are fetched
 * from an effect tied to the screen's focus. Goods and shelves are held back until the linked
 * contents have settled, so that the page fills from the top down.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { ContentsHomeData } from '#/models/book/contents-home-data';
import { useDiscountSection } from '#/purchase/useDiscountSection';
import { useDownloadCoupon } from '#/purchase/useDownloadCoupon';
import { useEBookButtons } from '#/purchase/useEBookButtons';
import { useLinkedContents } from '../data/actions/useLinkedContents';
import { usePressCover } from '../data/actions/usePressCover';
import { usePressKeywordTag } from '../data/actions/usePressKeywordTag';
import { usePressReadSerial } from '../data/actions/usePressReadSerial';
import { usePressWaitForFree } from '../data/actions/usePressWaitForFree';
import { useShareButton } from '../data/actions/useShareButton';
import { useContentsIntro } from '../data/introduction/useContentsIntro';
import { useContentsNotice } from '../data/notices/useContentsNotice';
import { useLazyLoadReviews } from '../data/reviews/useLazyLoadReviews';
import { usePressReview } from '../data/reviews/usePressReview';
import { usePressReviewLike } from '../data/reviews/usePressReviewLike';
import { useGoods } from '../data/shelves/useGoods';
import { useHorizontalBookSection } from '../data/shelves/useHorizontalBookSection';
import { useLazyLoadLinkedContents } from '../data/shelves/useLazyLoadLinkedContents';
import { ContentsHomeLayout } from '../layout/ContentsHomeLayout';
import { ContentsHomeOrigin } from '../layout/ContentsHomeOrigin';
import type { BookPageProps } from '../page-props';
import { refreshButton } from '../purchase-bar/refresh-button';
import { usePreviewLayoutFlag } from '../usePreviewLayoutFlag';
import { useBookPresses } from './useBookPresses';
import { useCartAndWish } from './useCartAndWish';
import { useEpisodes } from './useEpisodes';
import { useFollow } from './useFollow';
import { usePageLog } from './usePageLog';

interface Props {
  activeKey?: string;
  bookData: ContentsHomeData;
  from: string;
  target: string;
  screenName: string;
}

/** Loads everything but the book's record, and passes it to the layout that is switched on. */
export function ContentsHomeController({ activeKey, bookData, from, target, screenName }: Props) {
  const { book, collections, contentsNotice, couponCategories, interestCount, keywordInfo } = bookData;
  const { delegateId } = book;
  const isFocused = useIsFocused();
  const hasPreviewLayout = usePreviewLayoutFlag();

  const episodes = useEpisodes({ book, screenName });
  const { arePricesOld, getRenewed, loadRecord, pricePolicy, productItems, readingRecord, setsPagination } = episodes;
  const { hasProductsFailed, onPressRefreshList, setBooks } = episodes.props;
  const buttons = useEBookButtons({ book, getRenewed, productItems, screenName, setBooks });
  // A book counts as an offer if it can be bought or rented and its first button doesn't say that
  // it is owned. With no buttons at all, the comparison is still true, so the purchase and rental
  // data decide.
  const isOffer = Boolean(book.purchase || book.rental) && buttons[0]?.buttonType !== 'ownership';
  // Outdated prices matter only where something is for sale. In that case the buttons show as
  // loading, or, if the products failed to load, give way to a single refresh button. For an owned
  // book the usual buttons stay in both cases.
  const isOfferOld = arePricesOld && isOffer;

  const { data: reviews, fetchReviews, isPending: areReviewsLoading } = useLazyLoadReviews(delegateId);
  const linked = useLazyLoadLinkedContents(book);
  // Goods and shelves wait for the linked contents, which would push them down. Once shown, they stay.
  const [isLinkedSettled, setIsLinkedSettled] = useState(false);
  // Setting state during render makes React render again at once, before the children see the old
  // value. The first condition stops this from looping. Nothing sets the flag back, so a later
  // pending state can't hide goods that are already shown.
  if (!isLinkedSettled && !linked.isPending) setIsLinkedSettled(true);
  const { goods, isPending: areGoodsLoading } = useGoods(delegateId);
  // A ref, because marking the first load needs no render.
  const isLoaded = useRef(false);
  // Reviews are fetched on each call, the linked contents only on the first. The flag must be set
  // after the check, or they would never be fetched.
  const load = useStableCallback(() => {
    fetchReviews();
    if (!isLoaded.current) linked.fetchLinkedContents();
    isLoaded.current = true;
  });
  // The first load happens even if the screen mounts without the focus. After that, only regaining
  // the focus loads again: losing it also runs the effect, but the condition is then false.
  useEffect(() => {
    if (isFocused || !isLoaded.current) load();
  }, [isFocused, load]);

  // `logSwipeEvent` goes to both layouts by way of `props`. The other logs are kept apart for the
  // layout that takes them.
  const { logSwipeEvent, ...previewLogs } = usePageLog({ bookData, from, screenName, target });
  const { onPressContinueOnViewer, ...presses } = useBookPresses({ bookData, screenName, setBooks, setsPagination });

  // Where keys coincide, the later entry wins, so the order of the spreads matters. Many values
  // are hook calls made inside the object, so an entry must not become conditional: React needs
  // the same hooks in the same order on each render.
  const props: BookPageProps = {
    activeKey,
    bookData,
    screenName,
    ...episodes.props,
    ...presses,
    ...useCartAndWish({ book, isFocused, screenName }),
    ...useFollow({ book, interestCount, screenName }),
    ...useContentsIntro({ book, contentsNotice, keywordInfo, pricePolicy, screenName }),
    ...useLinkedContents({ book, screenName }),
    areReviewsLoading,
    areButtonsLoading: isOfferOld && !hasProductsFailed,
    buttons: hasProductsFailed && isOfferOld ? [refreshButton(onPressRefreshList)] : buttons,
    discountSectionContext: useDiscountSection({ book, pricePolicy, screenName }),
    downloadCouponContext: useDownloadCoupon({ book, contentsNotice, couponCategories, screenName }),
    goods: isLinkedSettled ? goods : null,
    handlePressReview: usePressReview(delegateId, screenName),
    handleReviewLike: usePressReviewLike(delegateId),
    horizontalBookSectionContext: useHorizontalBookSection({
      book,
      collections,
      isHeldBack: !isLinkedSettled || areGoodsLoading,
      screenName,
    }),
    linkedContentsList: linked.data,
    logSwipeEvent,
    noticeContext: useContentsNotice({ contentsNotice, delegateId, screenName }),
    onPressCover: useStableCallback(usePressCover({ book, screenName })),
    onPressKeywordTag: usePressKeywordTag({ book, screenName }),
    onPressReadSerial: usePressReadSerial({ book, screenName, loadRecord, ...readingRecord }),
    onPressShare: useShareButton(book),
    onPressWaitForFree: useStableCallback(usePressWaitForFree({ book, screenName })),
    reviews,
  };

  // The choice of layout comes after the last hook, so a change of the flag can't alter the order
  // of hooks.
  if (!hasPreviewLayout) return <ContentsHomeOrigin {...props} />;
  return <ContentsHomeLayout {...props} {...previewLogs} onPressContinueOnViewer={onPressContinueOnViewer} />;
}
