/*
 * Waits until the screen has focus and the store holds a message, then shows it once the running
 * interactions are over and resets it, so that a later focus doesn't repeat it.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { InteractionManager } from 'react-native';
import { useQuerySelector } from '#/store/useQuerySelector';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';

/** Shows the result of a removal once the edit screen has closed. */
export function useRemovalToast(slice: 'RemoveInterestContentsMessage' | 'RemoveRecentReadsMessage') {
  const isFocused = useIsFocused();
  const [message, setMessage] = useQuerySelector(slice);
  useEffect(() => {
    if (!isFocused || !message) return;
    const task = InteractionManager.runAfterInteractions(() => {
      ToastHandler.showToast(ToastType.RemoveRecentReads, { text: message });
      setMessage('');
    });
    // A blur before that point cancels the toast but leaves the message stored for the next focus.
    return () => task.cancel();
  }, [isFocused, message, setMessage]);
}
