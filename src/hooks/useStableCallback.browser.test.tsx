/*
 * Checks both promises of the hook inside `memo`: the callback reads the latest state, and its
 * identity survives a new render.
 */
import { memo, useEffect, useState } from 'react';
import { expect, test } from 'vitest';
import { render } from '#host/testing/render';
import { useStableCallback } from './useStableCallback';

test("a memoised component's callback sees its latest state and triggers no effects", async () => {
  const seen: number[] = [];
  const starts: unknown[] = [];
  const Counter = memo(function Counter() {
    const [count, setCount] = useState(1);
    const report = useStableCallback(() => void seen.push(count));
    useEffect(() => {
      report();
      setCount(2);
    }, [count, report]);
    // Runs again if `report` changes, so a single entry after two renders shows that it kept its
    // identity.
    useEffect(() => void starts.push(report), [report]);
    return null;
  });
  render(<Counter />);
  await expect.poll(() => seen).toEqual([1, 2]);
  expect(starts).toHaveLength(1);
});
