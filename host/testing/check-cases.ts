import { expect, test } from 'vitest';

export const checkCases = (name: string, cases: [actual: unknown, expected: unknown][]) =>
  test(name, () => expect(cases.map(([actual]) => actual)).toEqual(cases.map(([, expected]) => expected)));
