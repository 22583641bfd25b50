import { Share } from 'react-native';
import { Logger } from '#/base/Logger';
import { isIos } from '#/bridges/platform';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';

/** Opens the system's share sheet. Android only takes a text. */
export function shareLink(url: string): void {
  if (!url) return ToastHandler.showToast(ToastType.RetryShare);
  Share.share(isIos() ? { url } : { message: url }).catch(Logger.warn);
}
