import { useEffectEvent } from './useEffectEvent';

/** A function that keeps its identity and does what the latest drawing would: for memoised children and for objects that outlive a drawing. */
export const useStableCallback = useEffectEvent;
