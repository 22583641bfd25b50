import { passcode, settings } from '../modules/settings-manager';
import { watchDevice } from '../phone/device';
import { state } from '../phone/memory';
import { screen } from './screen';

const isWanted = () => passcode.get() !== null && settings.get().isAppLockEnabledOnPasscodeLock;

/** With the passcode lock on, the app locks at its start and whenever the user leaves it. */
export const isLocked = state(isWanted());

watchDevice(({ activity }, before) => {
  // The user hasn't left the app while a host screen covers it.
  if (activity === 'background' && before.activity === 'active' && !screen.get().isCovered && isWanted()) isLocked.set(true);
});
