/*
 * Logs the press, then lets a health check decide between asking the host to open the station and
 * showing an error dialog.
 */
import { Analytics } from '#/analytics/Analytics';
import { healthCheck, ServiceUnavailableError } from '#/api/health';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';

/** Opens the host's free charging station, unless the store is down. */
export async function openFreeChargingStation(screenName: string): Promise<void> {
  Analytics.logEvent(screenName, 'select', 'free_charging');
  try {
    await healthCheck();
    ScreenBridge.tryOpenFreeChargingStation();
  } catch (error) {
    // Any failure other than a `ServiceUnavailableError` shows the network error dialog.
    ModalHandler.showModal(error instanceof ServiceUnavailableError ? ModalType.ServiceUnavailable : ModalType.NetworkError);
  }
}
