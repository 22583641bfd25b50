/** The highest age decade that an age filter names. */
const MAX_AGE_FILTER = 50;

export const getNumberWithComma = (value: number) => String(value).replace(/\B(?=(\d{3})+$)/g, ',');

export const won = (price: number) => `${getNumberWithComma(price)}원`;

/** The discount rate in whole percent. The order of the operations decides the rounding that users see. */
export const getFloorPercent = (salePrice = 0, fullPrice = 0) => Math.floor(((fullPrice - salePrice) / (fullPrice || 1)) * 100);

const priceText = (price: number, unit = '') => (price === 0 ? '무료' : `${getNumberWithComma(price)}${unit}`);

export function getPriceRangeText(a = 0, b = 0) {
  if (a === b) return priceText(a, '원');
  return `${priceText(Math.min(a, b))} ~ ${priceText(Math.max(a, b), '원')}`;
}

export function getRentalDayRangeText(a = 0, b = 0) {
  return a === b ? `${a}일` : `${Math.min(a, b)}~${Math.max(a, b)}일`;
}

export function getCharacterCount(count: number) {
  if (count >= 10_000) return `${(count / 10_000).toFixed(1)}만`;
  if (count >= 1_000) return `${(count / 1_000).toFixed(1)}천`;
  return String(count);
}

/** The age decade; the year of birth counts as age 1. */
export const buildAgeRange = (birthYear: number, currentYear: number) => Math.floor(Math.max(0, currentYear - birthYear + 1) / 10) * 10;

export function buildAgeFilter(decade?: number | null, gender?: string | null) {
  if (!decade || !gender) return '전체';
  return `${Math.min(decade, MAX_AGE_FILTER)}대 ${gender === 'FEMALE' ? '여성' : '남성'}`;
}
