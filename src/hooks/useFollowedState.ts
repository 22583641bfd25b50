import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Returns a value that a worklet reads from an animation, and renders again only when it changes. */
export function useFollowedState<Value extends boolean | number>(initial: Value, read: () => Value): Value {
  const [state, setState] = useState(initial);
  useAnimatedReaction(read, (next, previous) => {
    if (next !== previous) scheduleOnRN(setState, next);
  });
  return state;
}
