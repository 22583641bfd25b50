/*
 * Replays sequences of filter presses through `changeFilterOptions`, starting from no selection,
 * and then checks which query variables `toFilterVariables` derives with its flag on and off.
 */
import { expect, test } from 'vitest';
import { changeFilterOptions, type FilterOption, toFilterVariables } from './filter-options';

test('filters keep the order of selection, and adult titles can be excluded or listed alone', () => {
  const press = (...presses: [FilterOption, boolean][]) =>
    presses.reduce<readonly FilterOption[]>((selected, press) => changeFilterOptions(selected, ...press), []);

  expect(press(['대여', true], ['완결', true], ['성인제외', true], ['대여', false])).toEqual(['완결', '성인제외']);
  // Pressing 성인 removes its opposite 성인제외 from the front and appends itself, so 완결 moves up to
  // first place.
  const adults = press(['성인제외', true], ['완결', true], ['성인', true]);
  expect(adults).toEqual(['완결', '성인']);
  expect(toFilterVariables(adults, true)).toEqual({ adultOption: 'ONLY_ADULT', onlyRentAvailable: false, seriesCompleted: true });
  expect(toFilterVariables(['성인제외'], true).adultOption).toBe('EXCLUDE_ADULT');
  expect(toFilterVariables([], true).adultOption).toBe('NONE');
  expect(toFilterVariables([], false).adultOption).toBe('EXCLUDE_ADULT');
});
