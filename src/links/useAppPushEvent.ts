import axios from 'axios';
import { useEffect, useRef } from 'react';
import { isDeeplink } from '#/addresses/deeplinks';
import { readPageUrl } from '#/addresses/urls';
import { PUSH_LANDING_PAGE_URL } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { UserProperty } from '#/analytics/user-property';
import { getShortDateString } from '#/base/date';
import { Logger } from '#/base/Logger';
import type { AppPush } from '#/bridges/app-push';
import { AppPushBridge } from '#/bridges/AppPushBridge';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useStableCallback } from '#/hooks/useStableCallback';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { useLinkOpenQuvo } from './useLinkOpenQuvo';
import { useOpenMessaging } from './useOpenMessaging';

const SOURCE = 'app_push';

/** Ids of opened launch pushes. The host may return the same push again after a remount. */
const handledLaunchPushes = new Set<string | undefined>();

/** Reports an opened push to the store. The response is ignored. */
function reportLanding(pushId: string): void {
  const params = { device_id: ConstantsBridge.getDeviceId(), push_id: pushId };
  axios.get(PUSH_LANDING_PAGE_URL, { params }).catch(() => {});
}

function noteReceived({ isLocalPush }: AppPush): void {
  if (!isLocalPush) void Analytics.setUserProperty(UserProperty.LAST_PUSH_RECEIVED_DATE, getShortDateString());
}

function useReportPermission(): void {
  const reported = useRef<boolean>(undefined);
  const isBack = useIsAppBecomeActiveState();
  useEffect(() => {
    AppPushBridge.hasAppPushPermission()
      .then(isPermitted => {
        if (isPermitted === reported.current) return;
        reported.current = isPermitted;
        void Analytics.setUserProperty(UserProperty.PUSH_SYSYM_OPT_IN, isPermitted);
      })
      .catch(Logger.warn);
  }, [isBack]);
}

/** Opens the links of pressed pushes, including the one that started the app. */
export function useAppPushEvent(): void {
  const openLink = useLinkOpenQuvo(SOURCE);
  const openMessaging = useOpenMessaging(SOURCE);
  useReportPermission();

  const open = useStableCallback(({ isLocalPush, pushCategory, pushId, pushUrl, title }: AppPush) => {
    if (!pushUrl) return;
    // An open modal would cover the page that the push opens.
    ModalHandler.hideModal();
    if (!isLocalPush) {
      Analytics.dangerouslyLogEvent('select', SOURCE, { pushCategory, pushId, pushUrl, title });
      void Analytics.setUserProperty(UserProperty.LAST_PUSH_OPENED_DATE, getShortDateString());
    }
    const url = isDeeplink(pushUrl) ? pushUrl : readPageUrl(pushUrl)?.href;
    const opened = pushCategory ? openMessaging(pushUrl) : openLink({ url });
    opened.catch(Logger.warn);
    if (pushId) reportLanding(pushId);
  });

  useEffect(() => {
    const subscriptions = [
      AppPushBridge.addPushListener('pushReceived', noteReceived),
      AppPushBridge.addPushListener('pushTouched', push => open(push)),
    ];
    AppPushBridge.getInitialAppPush()
      .then(push => {
        if (!push || handledLaunchPushes.has(push.id)) return;
        handledLaunchPushes.add(push.id);
        push.debug('Initial');
        open(push);
      })
      .catch(Logger.warn);
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [open]);
}
