import { useEffect, useState } from 'react';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useUserIdx } from '#/models/account/useUserIdx';
import type { Visit } from '#/store/late-answers';
import { useQuerySelector } from '#/store/useQuerySelector';

class Turn {
  #isWanted = () => false;

  isOn = () => this.#isWanted();

  begin(visit: Visit) {
    this.#isWanted = visit.follow();
  }
}

interface Options {
  slice: 'Comment' | 'CommentReplies';
  visit: Visit;
  /** Id of what the screen shows. Another id reloads the slice, an empty one loads nothing. */
  subject: string;
  /** Empties the slice. */
  reset: () => void;
  /** Fills the emptied slice. */
  begin: () => void;
}

/**
 * Shares a slice among stacked screens. The front screen takes the slice, and reloads it if another screen had it
 * since, or if the user has signed out, as the slice holds the user's likes and blocks. Returns whether the slice is
 * this screen's now.
 */
export function useTurn({ slice, visit, subject, reset, begin }: Options): boolean {
  const [turn] = useState(() => new Turn());
  const [isOn] = useQuerySelector(slice, turn.isOn);
  const isFocused = useSafeIsFocused();
  const userIdx = useUserIdx();

  const end = useStableCallback(() => {
    if (turn.isOn()) reset();
  });
  const take = useStableCallback(() => {
    if (!isFocused || !subject || turn.isOn()) return;
    reset();
    begin();
    turn.begin(visit);
  });
  useEffect(() => end, [end, subject]);
  useEffect(() => (userIdx === undefined ? undefined : end), [end, userIdx]);
  useEffect(take, [take, isFocused, subject, userIdx]);
  return isOn;
}
