import { ZeDareUrl } from '#/addresses/web-urls';
import { type ImageAsset, Images } from '#/ui/images';

export interface Info {
  asset: ImageAsset;
  /** Event name for analytics. */
  event: string;
  title: string;
  url: string;
}

/** Balances and item counts of the user, each with its store page. */
export const MyInfo = {
  Cash: { asset: Images.iconMyCash, event: 'cash', title: '쿠보캐시', url: ZeDareUrl.CashHistory },
  Point: { asset: Images.iconMyPoint, event: 'point', title: '쿠보포인트', url: ZeDareUrl.PointHistory },
  Coupon: { asset: Images.iconMyCoupon, event: 'coupon', title: '쿠폰', url: ZeDareUrl.Coupon },
  Cart: { asset: Images.iconMyCart, event: 'cart', title: '카트', url: ZeDareUrl.Cart },
  Wish: { asset: Images.iconMyWishlist, event: 'wish', title: '위시리스트', url: ZeDareUrl.Wish },
} satisfies Record<string, Info>;
