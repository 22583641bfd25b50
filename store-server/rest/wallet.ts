import { dateText } from '../catalogue/books.ts';
import type { Call } from '../exchange.ts';
import { autoChargeOf } from '../readers/orders.ts';
import type { Handler, Routes } from '../routes.ts';

const own =
  (answer: Handler): Handler =>
  (call: Call) =>
    call.account ? answer(call) : { status: 401, body: { message: '로그인이 필요합니다.' } };

export const walletRoutes: Routes = {
  'GET /api/users/me/wallet': own(({ reader }) => ({
    body: { cash_balance: reader.cash, point_balance: reader.points, coupon_count: reader.coupons.size },
  })),
  'GET /api/subscription/cash': own(({ reader }) => {
    const amount = autoChargeOf(reader, 'period');
    return { body: { subscription: amount && { amount } } };
  }),
  'GET /api/subscriptions/cash-charges/balance-based': own(({ reader }) => {
    const known = reader.autoCharges.get('balance');
    if (!known) return { status: 404, body: { message: '자동충전을 이용하고 있지 않습니다.' } };
    return { body: { amount: known.won, canceled_at: known.canceledAt && dateText(known.canceledAt) } };
  }),
  'GET /api/schedule/events': () => ({ body: { double_point: true } }),
};
