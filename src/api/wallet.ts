import { anything, flag, number, optional, record, text } from '#/api/readers';
import { acceptMissing } from '#/api/response-validation';
import { DavoziradIda } from '#/api/services';

export interface Wallet {
  /** Cash balance in won, like the points. */
  cashBalance?: number;
  pointBalance?: number;
  /** Number of coupons that can still be used. */
  couponCount?: number;
}

export const getUserWallet = () =>
  DavoziradIda.get({
    url: '/users/me/wallet',
    read: record<Wallet>({ cashBalance: optional(number), couponCount: optional(number), pointBalance: optional(number) }),
  });

/** Returns the subscription that charges cash on a fixed day. */
export const getPeriodChargeSubscription = () =>
  DavoziradIda.get({
    url: '/subscription/cash',
    read: record<{ subscription?: unknown }>({ subscription: optional(anything) }),
  });

/** Returns the subscription that charges cash at a low balance, or null if there never was one. */
export const getBalanceBasedChargeSubscription = () =>
  DavoziradIda.get({
    url: '/subscriptions/cash-charges/balance-based',
    validation: acceptMissing,
    read: record<{ canceledAt?: string | null }>({ canceledAt: optional(text) }),
  });

/** The promotions of the store that run now. */
export const getEventsSchedule = () =>
  DavoziradIda.get({ url: '/schedule/events', read: record<{ doublePoint?: boolean }>({ doublePoint: optional(flag) }) });
