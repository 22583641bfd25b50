import { expect, test } from 'vitest';

/** Defines a test that compares all results with their expected values at once. */
export const checkCases = (name: string, cases: [actual: unknown, expected: unknown][]) =>
  test(name, () => expect(cases.map(([actual]) => actual)).toEqual(cases.map(([, expected]) => expected)));
