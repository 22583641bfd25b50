import type { Call } from '../exchange.ts';

const ADULT_MESSAGES = {
  VERIFIED: '성인 인증이 완료된 계정입니다.',
  NOT_VERIFIED: '성인 인증이 필요합니다.',
  EXPIRED: '성인 인증 유효기간이 지났습니다.',
};

const createMe = ({ account }: Call) =>
  account && {
    ...account,
    name: account.fullName,
    adultVerification: { status: account.adult, message: ADULT_MESSAGES[account.adult] },
    modifyRecord: { changeId: false, setPassword: true },
    davavezizi: { hasTicket: account.hasTicket },
  };

/** One member for each root field of the schema. */
export const createRoot = (call: Call) => ({
  me: () => createMe(call),
});
