import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** What a worklet reads of an animation, for what is drawn by it: drawn anew only when the answer changes. */
export function useFollowedState<Value extends boolean | number>(initial: Value, read: () => Value): Value {
  const [state, setState] = useState(initial);
  useAnimatedReaction(read, (next, previous) => {
    if (next !== previous) scheduleOnRN(setState, next);
  });
  return state;
}
