import type { Account } from '../accounts.ts';
import type { Answer, Call } from '../exchange.ts';
import type { Handler } from '../routes.ts';

/** Refuses guests, with the same message on the web site and the account server. */
export const signedIn =
  (answer: (call: Call & { account: Account }) => Answer): Handler =>
  call =>
    call.account ? answer({ ...call, account: call.account }) : { status: 401, body: { message: '로그인이 필요합니다.' } };
