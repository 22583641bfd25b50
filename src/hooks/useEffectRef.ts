import { useEffect, useRef } from 'react';

/** The value of the last committed render, for callbacks that outlive the render they were made in. */
export function useEffectRef<Value>(value: Value) {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  }, [value]);
  return latest;
}
