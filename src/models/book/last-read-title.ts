import type { LastReadRecord } from '#/api/reading-records';

function readShare({ readPage, totalPage }: LastReadRecord): string {
  if (readPage == null || !totalPage || totalPage < 0) return '';
  return `(${Math.round((readPage / totalPage) * 100)}% 읽음)`;
}

/** Returns the title of the sheet that offers an expired episode and the next one. */
export const getLastReadSerialSheetTitle = (entry?: { lastReadRecord?: LastReadRecord | null } | null): string =>
  `보던 편${readShare(entry?.lastReadRecord ?? {})}의 대여 기간이 만료되었습니다.\n이어볼 편을 선택해주세요.`;
