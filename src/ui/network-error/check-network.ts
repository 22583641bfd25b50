import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';

export interface OfflineWarnings {
  showDisconnectedModal?: boolean;
  /** The toast is shown instead of the modal if both are set. */
  showDisconnectedToast?: boolean;
}

/** Android calls the network unknown at the start, and some networks always. Their `isConnected` is false too. */
export const isOffline = ({ type }: NetInfoState): boolean => type === 'none';

/** Whether the phone is connected at the moment of a press. */
export async function checkNetwork({ showDisconnectedModal, showDisconnectedToast }: OfflineWarnings = {}): Promise<boolean> {
  const isConnected = !isOffline(await NetInfo.fetch());
  if (!isConnected && showDisconnectedToast) ToastHandler.showToast(ToastType.DisconnectNetwork);
  else if (!isConnected && showDisconnectedModal) ModalHandler.showModal(ModalType.Offline);
  return isConnected;
}

/** Shows a toast that an action failed, or that the phone is offline. */
export async function tellFailure(): Promise<void> {
  if (await checkNetwork({ showDisconnectedToast: true })) ToastHandler.showToast(ToastType.InterestContentsError);
}
