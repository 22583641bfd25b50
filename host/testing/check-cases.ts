import { expect, test } from 'vitest';

/** For tests: what plain functions answered, beside what they should have. */
export const checkCases = (name: string, cases: [actual: unknown, expected: unknown][]) =>
  test(name, () => expect(cases.map(([actual]) => actual)).toEqual(cases.map(([, expected]) => expected)));
