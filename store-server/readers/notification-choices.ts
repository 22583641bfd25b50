import type { Reader } from './reader.ts';

/** Marketing messages that a user accepts, with the field names of the app's API. */
export interface MarketingAgreement {
  isAppPushEnabled: boolean;
  isNightAppPushEnabled: boolean;
  isEmailEnabled: boolean;
  deviceCode: string | null;
}

export const FIRST_AGREEMENT: MarketingAgreement = {
  isAppPushEnabled: true,
  isNightAppPushEnabled: false,
  isEmailEnabled: false,
  deviceCode: null,
};

interface Kind {
  id: number;
  name: string;
  /** Id of the section or kind above this one; `null` for a section. */
  parentId: number | null;
}

/** Sections and the kinds below them, in the order of the settings. */
export const NOTIFICATION_KINDS: Kind[] = [
  { id: 100, name: '관심 작품', parentId: null },
  { id: 101, name: '새 회차와 신간', parentId: 100 },
  { id: 102, name: '할인 시작', parentId: 100 },
  { id: 103, name: '기다리면 무료 충전', parentId: 100 },
  { id: 200, name: '혜택', parentId: null },
  { id: 201, name: '이벤트 소식', parentId: 200 },
  { id: 202, name: '출석 선물', parentId: 201 },
  { id: 203, name: '시간 한정 무료', parentId: 201 },
  { id: 204, name: '쿠폰 도착과 만료', parentId: 200 },
  { id: 300, name: '내 활동', parentId: null },
  { id: 301, name: '내 댓글의 답글', parentId: 300 },
  { id: 302, name: '대여 종료 하루 전', parentId: 300 },
];

/** Opts out of a kind of notification and those below it, or in again. Returns false if the id isn't a kind. */
export function setOptedOut({ optOuts }: Reader, id: number, isOptedOut: boolean): boolean {
  if (!NOTIFICATION_KINDS.some(kind => kind.id === id && kind.parentId !== null)) return false;
  for (const kind of NOTIFICATION_KINDS) {
    if (kind.id === id || kind.parentId === id) optOuts[isOptedOut ? 'add' : 'delete'](kind.id);
  }
  return true;
}
