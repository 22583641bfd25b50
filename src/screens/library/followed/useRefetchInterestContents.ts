import { type EventArg, type TabNavigationState, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';

type StateEvent = EventArg<'state', false, { state: TabNavigationState<Record<string, object | undefined>> }>;

interface Options {
  /** Whether the list loads anew already: a press on the tab drops it. */
  isEmptied: () => boolean;
  isFocusedTab: boolean;
  onRefetchInterestContents: () => Promise<void>;
}

const LIBRARY = 0;

/** Reloads the list when the user comes back to it from another of the app's tabs. */
export function useRefetchInterestContents({ isEmptied, isFocusedTab, onRefetchInterestContents }: Options) {
  const navigation = useNavigation();
  const last = useRef({ isFocusedTab, index: LIBRARY });

  const changeTab = useStableCallback(({ data: { state } }: StateEvent) => {
    const isBack = state.index === LIBRARY && last.current.index !== LIBRARY;
    if (isBack && isFocusedTab && last.current.isFocusedTab && !isEmptied()) void onRefetchInterestContents();
    last.current = { isFocusedTab, index: state.index };
  });
  useEffect(() => navigation.addListener('state' as never, changeTab as never), [navigation, changeTab]);
}
