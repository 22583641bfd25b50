import { useScreenName } from '#/context/route';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { useCloseWithUser } from '#/ui/screen/useCloseWithUser';
import { AccountSettingsBody } from './AccountSettingsBody';

export function AccountSettings() {
  // The screen closes when its user signs out, as the next one has a different password.
  useCloseWithUser();
  return (
    <ScreenFrame>
      <NavigationBar title="내 정보 관리" />
      <AccountSettingsBody screenName={useScreenName()} />
    </ScreenFrame>
  );
}
