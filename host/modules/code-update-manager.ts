/*
 * Offers the app a code update until it has been downloaded once; the download is only a wait of
 * 1500 ms that ends by setting a remembered flag.
 */
import { defineModule } from '../native/modules';
import { remembered } from '../phone/memory';

const isCurrent = remembered('code-is-current', false);
const DOWNLOAD_MS = 1500;

defineModule('RNCodeUpdateManager', {
  ask: {
    checkForUpdate: () => (isCurrent.get() ? { isAvailable: false, reason: 'NO_UPDATE' } : { isAvailable: true }),
    async downloadUpdate() {
      await new Promise(resolve => setTimeout(resolve, DOWNLOAD_MS));
      // Set after the wait, so a check made during the download still finds the update.
      isCurrent.set(true);
    },
  },
});
