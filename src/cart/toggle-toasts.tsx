import { isAxiosError } from 'axios';
import { NetworkWarning } from '#/ui/network-error/network-warning';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { ToastRightButton } from './ToastRightButton';

type ToggleToastType = 'Cart' | 'Wish';

const HIDE_TIME_MS = 4000;

/** With `onView`, the toast has a button that opens the list. */
export function showToggleToast(type: ToggleToastType, text: string, onView?: () => void): void {
  const view = () => {
    onView?.();
    ToastHandler.hideToast();
  };
  ToastHandler.showToast(type, {
    hideTime: HIDE_TIME_MS,
    icon: onView && <ToastRightButton text="보기" onPress={view} />,
    text,
  });
}

/** Shows the server's reason for a refusal. If the list is full, a button opens it, so that the user can make room. */
export function showRefusal(type: ToggleToastType, error: unknown, fullListCode: string, onView: () => void): void {
  if (!isAxiosError<{ error?: { code?: string; message?: string } } | null>(error)) return;
  const { status = 500, data } = error.response ?? {};
  const refusal = data?.error;
  const text = (status < 500 && refusal?.message) || NetworkWarning.serviceError.title;
  showToggleToast(type, text, refusal?.code === fullListCode ? onView : undefined);
}
