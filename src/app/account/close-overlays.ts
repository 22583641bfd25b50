import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { TooltipHandler } from '#/ui/tooltip/TooltipHandler';

/** Error modals that stay open: they also apply to the next user, and some are the only way out of an empty page. */
const NOBODYS: (ModalType | undefined)[] = [
  ModalType.NetworkError,
  ModalType.Offline,
  ModalType.ServiceError,
  ModalType.ServiceUnavailable,
];

/** Closes a signed-out user's sheets, toasts, tooltips and modals. */
export function closeOverlays(): void {
  ActionSheetHandler.hideActionSheet();
  ToastHandler.hideToast();
  TooltipHandler.hideTooltip();
  if (!NOBODYS.includes(ModalHandler.getType())) ModalHandler.hideModal();
}
