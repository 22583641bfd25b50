import { TimeFormat } from '#/base/date';
import { AppPushBridge } from '#/bridges/AppPushBridge';
import { followScreen } from '#/store/late-answers';
import { Storage } from '#/store/Storage';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { VizeDezoz } from '#/ui/theme/colours';

/** Storage key of the earliest time, in milliseconds, to suggest notifications again. */
const NEXT_SUGGESTION = 'NEXT_APP_PUSH_PERMISSION_SUGGESTION_TIMESTAMP';
const POSTPONED_DAYS = 30;

/** Suggests allowing notifications when the user turns one on but the phone blocks them. */
export async function checkPermissionModalIfNeeded(): Promise<void> {
  const isSameScreen = followScreen();
  if (await AppPushBridge.hasAppPushPermission()) return;
  if (((await Storage.getItem<number>(NEXT_SUGGESTION)) ?? 0) > Date.now() || !isSameScreen()) return;
  const postpone = () => Storage.setItem(NEXT_SUGGESTION, Date.now() + POSTPONED_DAYS * TimeFormat.dayInMilliseconds);
  ModalHandler.addActionButton({ text: '다음에', onPress: postpone })
    .addActionButton({ text: '좋아요', textTheme: VizeDezoz.fillPrimary, onPress: AppPushBridge.openAppPushPermissionSettings })
    .showModal(ModalType.AppPushPermissionRequired);
}
