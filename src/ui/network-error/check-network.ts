import NetInfo from '@react-native-community/netinfo';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';

export interface OfflineWarnings {
  showDisconnectedModal?: boolean;
  /** Comes before the dialog. */
  showDisconnectedToast?: boolean;
}

/** Whether the phone is connected at this moment: for what a press does. */
export async function checkNetwork({ showDisconnectedModal, showDisconnectedToast }: OfflineWarnings = {}): Promise<boolean> {
  const { isConnected } = await NetInfo.fetch();
  if (!isConnected && showDisconnectedToast) ToastHandler.showToast(ToastType.DisconnectNetwork);
  else if (!isConnected && showDisconnectedModal) ModalHandler.showModal(ModalType.Offline);
  return Boolean(isConnected);
}

/** Tells that what was pressed didn't come about, and whether the network is to blame. */
export async function tellFailure(): Promise<void> {
  if (await checkNetwork({ showDisconnectedToast: true })) ToastHandler.showToast(ToastType.InterestContentsError);
}
