import { useScreenName } from '#/context/route';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { useCloseWithUser } from '#/ui/screen/useCloseWithUser';
import { AccountSettingsBody } from './AccountSettingsBody';

/** Who the user is to the store, and with which other accounts they sign in. */
export function AccountSettings() {
  // The next user has a password of their own.
  useCloseWithUser();
  return (
    <ScreenFrame>
      <NavigationBar title="내 정보 관리" />
      <AccountSettingsBody screenName={useScreenName()} />
    </ScreenFrame>
  );
}
