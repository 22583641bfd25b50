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
  /** What the screen shows; another one begins a new turn. Empty when there is nothing to show. */
  subject: string;
  /** Empties the slice. */
  reset: () => void;
  /** Fills the emptied slice. */
  begin: () => void;
}

/**
 * Screens that lie above each other share a slice: whichever comes to the front takes it, and begins anew when another
 * had it since. So it does once the user has signed out, whose likes and blocks the slice holds. Tells whether the
 * slice is this screen's now.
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
