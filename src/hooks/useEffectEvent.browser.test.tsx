/*
 * Checks that an event called from an effect reads the state of the render that started the
 * effect, even inside `memo`.
 */
import { memo, useEffect, useState } from 'react';
import { expect, test } from 'vitest';
import { render } from '#host/testing/render';
import { useEffectEvent } from './useEffectEvent';

test("a memoised component's event sees its latest state", async () => {
  const seen: number[] = [];
  const Counter = memo(function Counter() {
    const [count, setCount] = useState(1);
    const report = useEffectEvent(() => void seen.push(count));
    useEffect(() => {
      report();
      // Setting 2 a second time changes nothing, so the effect runs twice.
      setCount(2);
    }, [count]);
    return null;
  });
  render(<Counter />);
  await expect.poll(() => seen).toEqual([1, 2]);
});
