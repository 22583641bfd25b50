import { anything, flag, number, optional, record, text } from '#/api/readers';
import { acceptMissing } from '#/api/response-validation';
import { DavoziradIda } from '#/api/services';

export interface Wallet {
  /** In won, as the points are. */
  cashBalance?: number;
  pointBalance?: number;
  /** Of the coupons that can still be used. */
  couponCount?: number;
}

export const getUserWallet = () =>
  DavoziradIda.get({
    url: '/users/me/wallet',
    read: record<Wallet>({ cashBalance: optional(number), couponCount: optional(number), pointBalance: optional(number) }),
  });

/** Charges on a fixed day. */
export const getPeriodChargeSubscription = () =>
  DavoziradIda.get({
    url: '/subscription/cash',
    read: record<{ subscription?: unknown }>({ subscription: optional(anything) }),
  });

/** Charges when the balance runs low; null where there never was such a subscription. */
export const getBalanceBasedChargeSubscription = () =>
  DavoziradIda.get({
    url: '/subscriptions/cash-charges/balance-based',
    validation: acceptMissing,
    read: record<{ canceledAt?: string | null }>({ canceledAt: optional(text) }),
  });

/** The promotions of the store that run now. */
export const getEventsSchedule = () =>
  DavoziradIda.get({ url: '/schedule/events', read: record<{ doublePoint?: boolean }>({ doublePoint: optional(flag) }) });
