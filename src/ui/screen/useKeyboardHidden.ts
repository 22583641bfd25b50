import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { isAndroid } from '#/bridges/platform';
import { useStableCallback } from '#/hooks/useStableCallback';

/** Some phones have a second keyboard, such as one for the voice. While it replaces the first, none is there. */
const CHANGE_MS = 500;

/**
 * Calls back when the keyboard was hidden, unless `isIgnored` returns true then. Only Android hides it while the text field
 * keeps the focus.
 */
export function useKeyboardHidden(onHidden: () => void, isIgnored = () => false): void {
  const notify = useStableCallback(onHidden);
  const ignores = useStableCallback(isIgnored);
  useEffect(() => {
    if (!isAndroid()) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscription = Keyboard.addListener('keyboardDidHide', () => {
      clearTimeout(timer);
      if (ignores()) return;
      timer = setTimeout(() => {
        if (!Keyboard.isVisible() && !ignores()) notify();
      }, CHANGE_MS);
    });
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [ignores, notify]);
}
