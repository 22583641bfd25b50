/**
 * Describes the fixed accounts of the store server as plain data. Each entry stands for a
 * different situation of a reader, and a login picks it by its short name. The entries vary in
 * adult verification, ticket, password and linked services, so that pages and tests can meet these
 * cases.
 */
export interface Account {
  /** Short name for the control panel and the tests. */
  name: string;
  /**
   * A nickname, a middle dot and a short description of the reader's situation.
   */
  label: string;
  idx: number;
  id: string;
  fullName: string;
  email: string;
  birthYear: number;
  gender: 'FEMALE' | 'MALE';
  /**
   * Set by hand and not derived from birthYear: "unverified" was born in 1997 and is still
   * NOT_VERIFIED, while "returning" has EXPIRED.
   */
  adult: 'VERIFIED' | 'NOT_VERIFIED' | 'EXPIRED';
  hasTicket: boolean;
  /** False for accounts that only ever signed in through another service. */
  hasPassword: boolean;
  /**
   * Empty for "newcomer", who has only a password. "unverified" is the reverse, with one service
   * and no password.
   */
  socials: { provider: 'APPLE' | 'GOOGLE' | 'KAKAO' | 'NAVER'; email: string }[];
}

/**
 * The book page tests log in as "reader" and "newcomer", so those names can't change alone.
 */
export const ACCOUNTS: Account[] = [
  {
    name: 'reader',
    label: '책갈피 · 오래 쓴 독자, 성인 인증 완료',
    idx: 1024071,
    id: 'bookmark_ham',
    fullName: '함지율',
    email: 'bookmark@mail.example',
    birthYear: 1991,
    gender: 'FEMALE',
    adult: 'VERIFIED',
    hasTicket: true,
    hasPassword: true,
    socials: [
      { provider: 'KAKAO', email: 'jiyul@kakao.example' },
      { provider: 'GOOGLE', email: 'jiyul@google.example' },
    ],
  },
  {
    name: 'newcomer',
    label: '첫눈 · 웹툰만 조금 본 새 독자',
    idx: 2087340,
    id: 'firstsnow',
    fullName: '도해솔',
    email: 'firstsnow@mail.example',
    birthYear: 2001,
    gender: 'MALE',
    adult: 'VERIFIED',
    hasTicket: false,
    hasPassword: true,
    socials: [],
  },
  {
    name: 'unverified',
    label: '새벽달 · 성인 인증을 하지 않은 독자',
    idx: 3150926,
    id: 'dawnmoon',
    fullName: '온서린',
    email: 'dawnmoon@mail.example',
    birthYear: 1997,
    gender: 'FEMALE',
    adult: 'NOT_VERIFIED',
    hasTicket: false,
    hasPassword: false,
    socials: [{ provider: 'NAVER', email: 'dawnmoon@naver.example' }],
  },
  {
    name: 'returning',
    label: '겨울잠 · 오랜만에 돌아온 독자, 읽던 책이 저마다 달라졌다',
    idx: 4208315,
    id: 'wintersleep',
    fullName: '동이든',
    email: 'wintersleep@mail.example',
    birthYear: 1988,
    gender: 'MALE',
    adult: 'EXPIRED',
    hasTicket: false,
    hasPassword: true,
    socials: [
      { provider: 'KAKAO', email: 'wintersleep@kakao.example' },
      { provider: 'NAVER', email: 'wintersleep@naver.example' },
      { provider: 'GOOGLE', email: 'wintersleep@google.example' },
      { provider: 'APPLE', email: 'wintersleep@apple.example' },
    ],
  },
];
