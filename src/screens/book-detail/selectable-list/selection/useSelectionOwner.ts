import { useIsFocused } from '@react-navigation/native';
import { useEffect, useId, useLayoutEffect, useRef } from 'react';
import { useUserIdx } from '#/models/account/useUserIdx';
import type { SelectableProductState } from '#/store/selectable-product-state';
import { useSlice } from '#/store/useQuerySelector';
import { expire, forgetTotals } from './selection-state';

/**
 * Makes the screen in front the owner of the app's only selection, since a link can open another series' list over this
 * one. A new owner starts without ticks and totals, and gets its own ticks back when the user returns. Returns the
 * owner's id.
 */
export function useSelectionOwner(): string {
  const owner = useId();
  const isFocused = useIsFocused();
  const userIdx = useUserIdx();
  const { read, write } = useSlice('SelectableProduct');
  const kept = useRef<SelectableProductState>(undefined);

  // A layout effect runs before the old prices become visible again.
  useLayoutEffect(() => {
    if (!isFocused) return;
    write(state => {
      const own = state.owner === owner ? state : kept.current;
      return own ? expire(own) : { ...forgetTotals(state), owner };
    });
    return () => {
      if (read().owner === owner) kept.current = read();
    };
  }, [isFocused, owner, read, write]);

  // Another user owns other episodes, so the selection is cleared.
  const lastUserIdx = useRef(userIdx);
  useLayoutEffect(() => {
    if (lastUserIdx.current === userIdx) return;
    lastUserIdx.current = userIdx;
    kept.current = undefined;
    if (read().owner === owner) write(forgetTotals);
  }, [owner, read, userIdx, write]);

  useEffect(
    () => () => {
      if (read().owner === owner) write(state => ({ ...forgetTotals(state), owner: undefined }));
    },
    [owner, read, write],
  );
  return owner;
}
