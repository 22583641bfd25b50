import { acceptMissing } from '#/api/response-validation';
import { DavoziradIda } from '#/api/services';

export interface Wallet {
  /** In won, as the points are. */
  cashBalance?: number;
  pointBalance?: number;
  /** Of the coupons that can still be used. */
  couponCount?: number;
}

export const getUserWallet = () => DavoziradIda.get<Wallet>({ url: '/users/me/wallet' });

/** Charges on a fixed day. */
export const getPeriodChargeSubscription = () => DavoziradIda.get<{ subscription?: object | null }>({ url: '/subscription/cash' });

/** Charges when the balance runs low; null where there never was such a subscription. */
export const getBalanceBasedChargeSubscription = () =>
  DavoziradIda.get<{ canceledAt?: string | null }>({
    url: '/subscriptions/cash-charges/balance-based',
    validation: acceptMissing,
  });

/** The promotions of the store that run now. */
export const getEventsSchedule = () => DavoziradIda.get<{ doublePoint?: boolean }>({ url: '/schedule/events' });
