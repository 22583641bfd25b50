import { useIsFocused } from '@react-navigation/native';
import { useEffect, useId, useLayoutEffect, useRef } from 'react';
import { useUserIdx } from '#/models/account/useUserIdx';
import type { SelectableProductState } from '#/store/selectable-product-state';
import { useSlice } from '#/store/useQuerySelector';
import { expire, forgetTotals } from './selection-state';

/**
 * The app has one selection, and a link can open the list of another series over this one. The screen in front owns the
 * selection: it starts with nothing, neither ticks nor totals, and finds its own ticks again when the user comes back to it.
 * Returns the name under which it is the owner.
 */
export function useSelectionOwner(): string {
  const owner = useId();
  const isFocused = useIsFocused();
  const userIdx = useUserIdx();
  const { read, write } = useSlice('SelectableProduct');
  const kept = useRef<SelectableProductState>(undefined);

  // Before the old prices are seen again.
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

  // The next reader owns other episodes.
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
