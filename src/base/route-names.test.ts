import { expect, test } from 'vitest';
import * as groups from './route-names';

test('no two groups of routes share a name', () => {
  const { RouteName, ...others } = groups;
  const names = Object.values(others).flatMap(group => Object.keys(group));
  expect(names.filter((name, index) => names.indexOf(name) < index)).toEqual([]);
  expect(Object.keys(RouteName).sort()).toEqual(names.sort());
  expect(Object.values(groups.TabBarRouteName).indexOf('GenreHome')).toBe(2);
});
