import { useEffect, useRef, useState } from 'react';
import { BENEFIT_MARKER, EVENT_RETURN_URL } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { Logger } from '#/base/Logger';
import { useStableCallback } from '#/hooks/useStableCallback';
import { getSignedInUrl } from '#/links/store-session';
import { isSignedIn, signIn } from '#/models/account/sign-in';
import { buildCouponContext, type Coupon } from '#/models/book/coupons';
import { CouponAlertMessage } from '#/purchase/coupon-messages';
import { useVisit } from '#/store/late-answers';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { InteractionBlockHandler } from '#/ui/touch-block/InteractionBlockHandler';
import { useLazyLoadBook } from '../../data/loading/useLazyLoadBook';

/** A page that has said nothing for so long won't. */
const PATIENCE_MS = 10_000;

const FAILURES: readonly string[] = [
  CouponAlertMessage.ERROR_COUPON_URL,
  CouponAlertMessage.ERROR_REQUEST,
  CouponAlertMessage.FAIL,
  CouponAlertMessage.PROCESSING,
];

const showFailure = (text: string) => ToastHandler.showToast(ToastType.CouponDownloadFail, { text });

interface Options {
  screenName: string;
  coupons: readonly Coupon[];
  bookId: string;
  delegateId: string;
}

/** The coupons of a book as they are now. */
function useCoupons(bookId: string, atFirst: readonly Coupon[]) {
  const { data, refetchBook } = useLazyLoadBook(bookId);
  const [coupons, setCoupons] = useState(atFirst);
  const [lastData, setLastData] = useState(data);
  if (lastData !== data) {
    setLastData(data);
    const benefits = data?.contentsNotice.benefits ?? [];
    if (data && benefits.length > 0) setCoupons(buildCouponContext(benefits, data.couponCategories).coupons);
  }
  return { coupons, refetchBook };
}

/**
 * Gives the user a coupon, after a login where one is needed, by way of the store's own page for it. The page says by
 * an alert how it went, and is done once its address has lost the marker. Nothing can be touched until the first of
 * them, or until the page fails, takes too long or is left.
 */
export function useCouponSheet({ screenName, coupons: atFirst, bookId, delegateId }: Options) {
  const { coupons, refetchBook } = useCoupons(bookId, atFirst);
  /** Each press has a page of its own: the same address again must load again. */
  const [page, setPage] = useState<{ link: string; openedAt: number }>();
  const press = useVisit();
  const latest = useRef({ isBlocking: false, hasAnswered: false, isRefreshDue: false });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const unblock = () => {
    if (latest.current.isBlocking) InteractionBlockHandler.hide();
    latest.current.isBlocking = false;
  };

  const end = () => {
    clearTimeout(timer.current);
    unblock();
    // An address that is still on its way comes too late.
    press.end();
    if (latest.current.isRefreshDue) void refetchBook();
    latest.current.isRefreshDue = false;
  };

  const finish = () => {
    end();
    setPage(undefined);
  };

  const fail = () => {
    // What goes wrong after the outcome, on the way back, changes nothing about it.
    if (!latest.current.hasAnswered) showFailure(CouponAlertMessage.FAIL);
    finish();
  };

  const leave = useStableCallback(end);
  useEffect(() => () => leave(), [leave]);

  const onPressDownloadCoupon = useStableCallback(async ({ isDownloaded, link, message, title }: Coupon) => {
    if (isDownloaded) return ToastHandler.showToast(ToastType.CouponDownloadComplete);
    if (!link) return Logger.error('쿠폰 링크가 없습니다.');
    Analytics.logEvent(screenName, 'select', 'download', { bookId: delegateId, link, message, title });

    // The page of the last coupon, which may still be on its way back, has nothing to say about this one.
    setPage(undefined);
    clearTimeout(timer.current);
    latest.current.hasAnswered = false;
    const isLatest = press.begin();

    const wasSignedIn = await isSignedIn();
    if (!(await signIn()) || !isLatest()) return;
    // Whoever has just signed in may have some of the coupons.
    if (!wasSignedIn) latest.current.isRefreshDue = true;
    latest.current.isBlocking = true;
    InteractionBlockHandler.show({ type: 'spinner' });
    timer.current = setTimeout(fail, PATIENCE_MS);

    const address = await getSignedInUrl(link.split('return_url=')[0]!).catch(() => null);
    if (!isLatest()) return;
    if (!address) return fail();
    // From here on the store may give the coupon, whether its page can still tell or not.
    latest.current.isRefreshDue = true;
    setPage({ link: `${address}return_url=${EVENT_RETURN_URL}`, openedAt: Date.now() });
  });

  return {
    coupons,
    page,
    onPressDownloadCoupon,
    onError: fail,
    onMessage: (text: string) => {
      unblock();
      latest.current.hasAnswered = true;
      if (text === CouponAlertMessage.COMPLETED) ToastHandler.showToast(ToastType.CouponDownloadComplete);
      else if (FAILURES.includes(text)) showFailure(text);
    },
    onNavigationStateChange: ({ url }: { url?: string }) => {
      if (!url?.includes(BENEFIT_MARKER)) finish();
    },
  };
}
