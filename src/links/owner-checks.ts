import { meAnswer, MeDocument } from '#/api/graphql/account';
import { fetcher } from '#/api/GraphQLApi';
import { RouteName } from '#/base/route-names';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { isSignedIn } from '#/models/account/sign-in';
import { followScreen, followUser } from '#/store/late-answers';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';

/** Returns true if the user has entered the account's password, or if there is none to enter. */
export async function confirmPassword(): Promise<boolean> {
  const isSameScreen = followScreen();
  if (!(await isSignedIn())) return true;
  const isSameUser = followUser();
  const isWaitedFor = () => isSameUser() && isSameScreen();
  try {
    const { me } = await fetcher(MeDocument, undefined, meAnswer)();
    const hasPassword = me?.modifyRecord?.setPassword !== false;
    return isWaitedFor() && (!hasPassword || (await ScreenBridge.tryConfirmPassword())) && isWaitedFor();
  } catch {
    if (isWaitedFor()) ModalHandler.showModal(ModalType.ServiceError);
    return false;
  }
}

/**
 * Checks to pass before a link opens these screens. Anybody with the unlocked phone could take over the account or the
 * lock there.
 */
export const OWNER_CHECKS = {
  [RouteName.AccountSettings]: confirmPassword,
  [RouteName.PasscodeLockSettings]: SettingsBridge.tryVerifyOrSetupPasscode,
};
