import { useScreenName } from '#/context/route';
import { SettingsFrame } from '../SettingsFrame';
import { LockRangeSettings } from './LockRangeSettings';
import { PasscodeSettings } from './PasscodeSettings';

/** What the passcode locks. Whoever opens this screen has the host ask for the passcode first. */
export function PasscodeLockSettings() {
  const screenName = useScreenName();
  return (
    <SettingsFrame title="잠금 설정">
      <LockRangeSettings screenName={screenName} />
      <PasscodeSettings screenName={screenName} />
    </SettingsFrame>
  );
}
