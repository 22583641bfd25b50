import { Analytics } from '#/analytics/Analytics';
import { healthCheck, ServiceUnavailableError } from '#/api/health';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { followScreen, followUser } from '#/store/late-answers';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';

/** Opens the host's free charging station, unless the store is down, or the user has gone on to another screen by then. */
export function useFreeChargingStation(screenName: string) {
  const once = useOnceAtATime();

  const open = async () => {
    const isSameUser = followUser();
    const isSameScreen = followScreen();
    const failure = await healthCheck().then(
      () => undefined,
      (error: unknown) => (error instanceof ServiceUnavailableError ? ModalType.ServiceUnavailable : ModalType.NetworkError),
    );
    if (!isSameUser() || !isSameScreen()) return;
    if (failure) ModalHandler.showModal(failure);
    else ScreenBridge.tryOpenFreeChargingStation();
  };
  return () => {
    Analytics.logEvent(screenName, 'select', 'free_charging');
    return once('open', open);
  };
}
