import { useCallback, useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { isAndroid } from '#/bridges/platform';
import { useStableCallback } from '#/hooks/useStableCallback';

/** Some phones have a second keyboard, such as one for the voice. While it replaces the first, none is there. */
const CHANGE_MS = 500;

/**
 * Calls back when the keyboard was hidden, unless `isIgnored` returns true then. Only Android hides it while the text field
 * keeps the focus. The returned function prevents the call if the user begins to write again meanwhile, since the next
 * keyboard may take longer to open.
 */
export function useKeyboardHidden(onHidden: () => void, isIgnored = () => false): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const keepWriting = useCallback(() => clearTimeout(timer.current), []);
  const notify = useStableCallback(onHidden);
  const ignores = useStableCallback(isIgnored);
  useEffect(() => {
    if (!isAndroid()) return;
    const subscription = Keyboard.addListener('keyboardDidHide', () => {
      keepWriting();
      if (ignores()) return;
      timer.current = setTimeout(() => {
        if (!Keyboard.isVisible() && !ignores()) notify();
      }, CHANGE_MS);
    });
    return () => {
      keepWriting();
      subscription.remove();
    };
  }, [ignores, notify, keepWriting]);
  return keepWriting;
}
