import { checkCases } from '#host/testing/check-cases';
import * as text from './price-and-count-text';

checkCases('numbers and prices', [
  [[1234567, 999, -1234, -123456].map(text.getNumberWithComma), ['1,234,567', '999', '-1,234', '-123,456']],
  [text.getPriceRangeText(), '무료'],
  [text.getPriceRangeText(1000, 1000), '1,000원'],
  [text.getPriceRangeText(0, 3000), '무료 ~ 3,000원'],
  [text.getPriceRangeText(12000, 500), '500 ~ 12,000원'],
  [text.getRentalDayRangeText(7, 3), '3~7일'],
  [text.getRentalDayRangeText(3, 3), '3일'],
  [text.getFloorPercent(700, 1000), 30],
  [text.getFloorPercent(710, 1000), 28],
  [text.getFloorPercent(0, 0), 0],
  [[999, 1000, 1250, 9999, 10000, 123456].map(text.getCharacterCount), ['999', '1.0천', '1.3천', '10.0천', '1.0만', '12.3만']],
]);

checkCases('ages', [
  [text.buildAgeFilter(20, 'MALE'), '20대 남성'],
  [text.buildAgeFilter(60, 'FEMALE'), '50대 여성'],
  [text.buildAgeFilter(0, 'MALE'), '전체'],
  [text.buildAgeFilter(30), '전체'],
  [text.buildAgeRange(2026, 2026), 0],
  [text.buildAgeRange(1997, 2026), 30],
]);
