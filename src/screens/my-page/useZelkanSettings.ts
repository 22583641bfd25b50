/*
 * Flips the full-edition mode after a network check, and gives its caller the current mode, a
 * disabled state and a handler that resolves to the resulting mode.
 */
import { Analytics } from '#/analytics/Analytics';
import { UserProperty } from '#/analytics/user-property';
import { useApp, useAppDispatch } from '#/context/AppContext';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useNetworkConnected } from '#/ui/network-error/useNetworkConnected';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';

/** The switch of the full-edition mode. It only works online, where the store can follow. */
export function useZelkanSettings() {
  const { isZelkan } = useApp();
  const { updateIsZelkan } = useAppDispatch();
  const { isNetworkConnected, retryNetworkCheck } = useNetworkConnected();
  const once = useOnceAtATime();

  const toggle = async () => {
    // Without a connection the toast, the state and the user property stay untouched, and the
    // caller gets the present mode back.
    if (!(await retryNetworkCheck({ showDisconnectedModal: true }))) return isZelkan;
    // Kept in a constant because `isZelkan` holds this render's value even after `updateIsZelkan`,
    // so returning it at the end would report the old mode.
    const next = !isZelkan;
    ToastHandler.showToast(ToastType.Zelkan, { text: next ? '완전판 모드가 적용되었습니다.' : '완전판 모드가 해제되었습니다.' });
    updateIsZelkan(next);
    void Analytics.setUserProperty(UserProperty.IS_ZELKAN, next);
    return next;
  };

  return {
    disabled: !isNetworkConnected,
    isZelkan,
    /** Returns the mode after the change. */
    onToggleZelkan: async () => (await once('toggle', toggle)) ?? isZelkan,
  };
}
