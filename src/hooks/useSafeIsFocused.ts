import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether the screen around the component is the focused one; false outside of screens, where `useIsFocused` throws. */
export function useSafeIsFocused(): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const removers = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => removers.forEach(remove => remove?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? false);
}
