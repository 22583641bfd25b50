import { isSeries } from '../catalogue/books.ts';
import { weekdayOf } from '../catalogue/lists.ts';
import type { Work } from '../catalogue/works.ts';

export const WEEKDAYS = ['일', '월', '화', '수', '목', '금', '토'];

/** How often new episodes or volumes come out. */
export function frequencyOf(work: Work) {
  if (!isSeries(work)) return '지금 바로 읽기';
  if (work.isComplete) return `완결 · 전 ${work.total}${work.unit}`;
  if (work.genre === 'webtoon') return `매주 ${WEEKDAYS[weekdayOf(work)]}요일 연재`;
  return work.unit === '화' ? '매일 밤 10시 연재' : `${work.total}권까지 출간`;
}

/** Returns the weekday in Korea; Sunday is 0. */
export const today = () => new Date(Date.now() + 9 * 3_600_000).getUTCDay();
