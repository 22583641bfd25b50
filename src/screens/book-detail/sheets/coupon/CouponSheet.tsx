/*
 * Shows a book's coupons in a bottom sheet and issues the pressed one through an invisible web
 * page. `useCouponSheet` holds the coupons and the open page. A press in the list goes to the
 * hook, which sets `page`; this mounts `DownloadWebView`, whose events go back to the hook until
 * it clears `page`. The list then shows the reloaded coupons, while the sheet keeps the size it
 * opened with.
 */
import { View } from 'react-native';
import { useRouteParams, useScreenName } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import type { Coupon } from '#/models/book/coupons';
import type { AnimationOptions } from '#/ui/bottom-sheet/animation-options';
import type { SheetContentsProps } from '#/ui/bottom-sheet/frame';
import { Sheet } from '#/ui/bottom-sheet/Sheet';
import { ScreenState } from '#/ui/bottom-sheet/sheet-gestures';
import { BACKGROUND_OPACITY } from '#/ui/bottom-sheet/sheet-size';
import { TabViewWrapper } from '#/ui/bottom-sheet/TabViewWrapper';
import { useCloseWithUser } from '#/ui/screen/useCloseWithUser';
import { useRootView } from '#/ui/screen/useRootView';
import { useToastPosition } from '#/ui/screen/useToastPosition';
import { VizeDezoz } from '#/ui/theme/colours';
import { getCouponSheetSize } from './coupon-sheet-size';
import { CouponBox } from './CouponBox';
import { DownloadWebView } from './DownloadWebView';
import { useCouponSheet } from './useCouponSheet';

/**
 * Defined outside the component, so each render passes the same object.
 */
const animationOptions = {
  bottomSheetAnimationDuration: { [ScreenState.NONE]: 200, [ScreenState.FULL]: 250 },
} satisfies Partial<AnimationOptions>;

export function CouponSheet() {
  const params = useRouteParams('CouponSheet');
  const screenName = useScreenName();
  const window = useWindowInfo();
  // The sheet keeps its size if other coupons load later.
  const { height, width, tabViewHeight, minimumTabViewHeight } = getCouponSheetSize(params.coupons.length, window);
  // The rest, `pageEvents`, is what the web view reports: errors, messages and address changes.
  const { coupons, page, onPressDownloadCoupon, ...pageEvents } = useCouponSheet({ ...params, screenName });
  useRootView({ alpha: BACKGROUND_OPACITY, backgroundTheme: VizeDezoz.black });
  useToastPosition();
  useCloseWithUser();

  // The web view sits beside the sheet, not in its list, so scrolling or redrawing the list
  // doesn't touch it. Its key changes with each opened page, which mounts a fresh web view even
  // for the same link.
  return (
    <>
      <Sheet<CouponListProps>
        bottomSheetHeight={height}
        bottomSheetWidth={width}
        screenName={screenName}
        animationOptions={animationOptions}
        contentsViewProps={{ component: CouponList, props: { coupons, minimumTabViewHeight, tabViewHeight, onPressDownloadCoupon } }}
      />
      {page && <DownloadWebView key={page.openedAt} link={page.link} {...pageEvents} />}
    </>
  );
}

/**
 * The props this screen passes through `contentsViewProps`; the sheet itself adds
 * `onScrollEndDragContents`.
 */
interface CouponListProps {
  coupons: readonly Coupon[];
  minimumTabViewHeight: number;
  tabViewHeight: number;
  onPressDownloadCoupon: (coupon: Coupon) => void;
}

function CouponList({
  coupons,
  minimumTabViewHeight,
  tabViewHeight,
  onPressDownloadCoupon,
  onScrollEndDragContents,
}: CouponListProps & SheetContentsProps) {
  const { isCompactLayout } = useWindowInfo();
  // The outer height is fixed, so coupons beyond it have to scroll. Titles can repeat within a
  // book, so the key of each box also contains its index.
  return (
    <View style={{ height: tabViewHeight }}>
      <TabViewWrapper
        tabHidden
        minHeight={minimumTabViewHeight}
        minContentsHeight={isCompactLayout ? undefined : minimumTabViewHeight}
        onScrollEndDragContents={onScrollEndDragContents}
      >
        {coupons.map((coupon, index) => (
          <CouponBox
            key={`${coupon.title}_${index}`}
            coupon={coupon}
            isLastItem={index === coupons.length - 1}
            onPress={onPressDownloadCoupon}
          />
        ))}
      </TabViewWrapper>
    </View>
  );
}
