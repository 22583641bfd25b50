import { useScreenName } from '#/context/route';
import { SettingsFrame } from '../SettingsFrame';
import { LockRangeSettings } from './LockRangeSettings';
import { PasscodeSettings } from './PasscodeSettings';

/** Settings of the passcode lock. The host asks for the passcode before this screen opens. */
export function PasscodeLockSettings() {
  const screenName = useScreenName();
  return (
    <SettingsFrame title="잠금 설정">
      <LockRangeSettings screenName={screenName} />
      <PasscodeSettings screenName={screenName} />
    </SettingsFrame>
  );
}
