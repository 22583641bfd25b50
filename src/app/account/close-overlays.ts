import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { TooltipHandler } from '#/ui/tooltip/TooltipHandler';

/** What they tell is true for the next user too, and some of them are the only way out of a page without contents. */
const NOBODYS: (ModalType | undefined)[] = [
  ModalType.NetworkError,
  ModalType.Offline,
  ModalType.ServiceError,
  ModalType.ServiceUnavailable,
];

/** Closes what lies over the screens for a user who is no longer signed in. */
export function closeOverlays(): void {
  ActionSheetHandler.hideActionSheet();
  ToastHandler.hideToast();
  TooltipHandler.hideTooltip();
  if (!NOBODYS.includes(ModalHandler.getType())) ModalHandler.hideModal();
}
