import { passcode, settings } from '../modules/settings-manager';
import { watchDevice } from '../phone/device';
import { state } from '../phone/memory';
import { screen } from './screen';

const isWanted = () => passcode.get() !== null && settings.get().isAppLockEnabledOnPasscodeLock;

/** The app opens locked, and is locked again whenever the user leaves it. */
export const isLocked = state(isWanted());

watchDevice(({ activity }, before) => {
  // Behind the host's own screens the user hasn't left.
  if (activity === 'background' && before.activity === 'active' && !screen.get().isCovered && isWanted()) isLocked.set(true);
});
