/*
 * Calls onReload when the tab navigator returns to the library with the followed list in front.
 * Each state event is compared with the one before it, which is kept in a ref because nothing on
 * screen depends on it.
 */
import { type EventArg, type TabNavigationState, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';

type StateEvent = EventArg<'state', false, { state: TabNavigationState<Record<string, object | undefined>> }>;

interface Options {
  isFocusedTab: boolean;
  onReload: () => void;
}

const LIBRARY = 0;

/** Reloads the list when the user comes back to it from another of the app's tabs. */
export function useRefetchInterestContents({ isFocusedTab, onReload }: Options) {
  const navigation = useNavigation();
  const last = useRef({ isFocusedTab, index: LIBRARY });

  const changeTab = useStableCallback(({ data: { state } }: StateEvent) => {
    const isBack = state.index === LIBRARY && last.current.index !== LIBRARY;
    // Tab indexes 0, 2, 0 reload at the last step. The list must also have been in front at the
    // previous event.
    if (isBack && isFocusedTab && last.current.isFocusedTab) onReload();
    last.current = { isFocusedTab, index: state.index };
  });
  useEffect(() => navigation.addListener('state' as never, changeTab as never), [navigation, changeTab]);
}
