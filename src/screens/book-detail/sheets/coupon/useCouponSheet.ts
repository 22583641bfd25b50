import { useEffect, useRef, useState } from 'react';
import { BENEFIT_MARKER, EVENT_RETURN_URL } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { Logger } from '#/base/Logger';
import { NETWORK_MS } from '#/base/timing';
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

/** Returns a book's coupons, updated whenever the book is loaded again. */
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
 * Issues coupons through the store's own page, after a login if needed. The page reports its result by an alert, and
 * has finished once its address no longer contains `BENEFIT_MARKER`. The app takes no touches until either happens, or
 * until the page fails, takes too long or is closed.
 */
export function useCouponSheet({ screenName, coupons: atFirst, bookId, delegateId }: Options) {
  const { coupons, refetchBook } = useCoupons(bookId, atFirst);
  /** The open coupon page. Each press opens a new one, since the same address must load again. */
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
    // A coupon address that arrives later is ignored.
    press.end();
    if (latest.current.isRefreshDue) void refetchBook();
    latest.current.isRefreshDue = false;
  };

  const finish = () => {
    end();
    setPage(undefined);
  };

  const fail = () => {
    // An error on the way back, after the page has reported its result, is ignored.
    if (!latest.current.hasAnswered) showFailure(CouponAlertMessage.FAIL);
    finish();
  };

  const leave = useStableCallback(end);
  useEffect(() => () => leave(), [leave]);

  const onPressDownloadCoupon = useStableCallback(async ({ isDownloaded, link, message, title }: Coupon) => {
    if (isDownloaded) return ToastHandler.showToast(ToastType.CouponDownloadComplete);
    if (!link) return Logger.error('쿠폰 링크가 없습니다.');
    Analytics.logEvent(screenName, 'select', 'download', { bookId: delegateId, link, message, title });

    // The previous coupon's page may still be returning, and must not report on this coupon.
    setPage(undefined);
    clearTimeout(timer.current);
    latest.current.hasAnswered = false;
    const isLatest = press.begin();

    const wasSignedIn = await isSignedIn();
    if (!(await signIn()) || !isLatest()) return;
    // A user who has just signed in may already have some of the coupons.
    if (!wasSignedIn) latest.current.isRefreshDue = true;
    latest.current.isBlocking = true;
    InteractionBlockHandler.show({ type: 'spinner' });

    const address = await getSignedInUrl(link.split('return_url=')[0]!).catch(() => null);
    if (!isLatest()) return;
    if (!address) return fail();
    // From here on the store may issue the coupon, even if its page can't report it.
    latest.current.isRefreshDue = true;
    timer.current = setTimeout(fail, NETWORK_MS);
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
