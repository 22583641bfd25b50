/*
 * Reports a signed-in reader's cash, points, coupons and automatic charges, plus a fixed event
 * flag that needs no sign-in.
 */
import { dateText } from '../catalogue/books.ts';
import { autoChargeOf } from '../readers/orders.ts';
import type { Routes } from '../routes.ts';
import { signedIn } from './signed-in.ts';

export const walletRoutes: Routes = {
  'GET /api/users/me/wallet': signedIn(({ reader }) => ({
    body: { cash_balance: reader.cash, point_balance: reader.points, coupon_count: reader.coupons.size },
  })),
  'GET /api/subscription/cash': signedIn(({ reader }) => {
    const amount = autoChargeOf(reader, 'period');
    // Without an amount, `subscription` is the empty value itself and not an object around it.
    return { body: { subscription: amount && { amount } } };
  }),
  'GET /api/subscriptions/cash-charges/balance-based': signedIn(({ reader }) => {
    const known = reader.autoCharges.get('balance');
    if (!known) return { status: 404, body: { message: '자동충전을 이용하고 있지 않습니다.' } };
    // `canceled_at` is formatted only if there is a cancellation date; otherwise the empty value
    // passes through.
    return { body: { amount: known.won, canceled_at: known.canceledAt && dateText(known.canceledAt) } };
  }),
  'GET /api/schedule/events': () => ({ body: { double_point: true } }),
};
