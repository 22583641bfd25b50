import { useEffect, useState } from 'react';

/** Follows the value once it has stayed unchanged for the delay. */
export function useDebounceValue<Value>(value: Value, delay: number) {
  const [settled, setSettled] = useState(() => value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
}
